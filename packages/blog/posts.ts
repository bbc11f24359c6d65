import type { BlogPost } from '@korvanta/api';
import { WEB_API_BASE_URL } from '@korvanta/constants';

const RELATED_POSTS = 6;

type Tagged = Pick<BlogPost, 'tags'>;

const hasTag = (post: Tagged, tag: string) => !!post.tags?.some((own) => own.toLowerCase() === tag);

export const isResearchPost = (post: Tagged): boolean => hasTag(post, 'research');
export const isPressPost = (post: Tagged): boolean => hasTag(post, 'press');

export const excludeResearchAndPressPosts = <Post extends Tagged>(posts?: readonly Post[] | null): Post[] =>
  posts?.filter((post) => !isResearchPost(post) && !isPressPost(post)) ?? [];

export const blogPostKey = (post: Pick<BlogPost, 'id' | 'slug'>): string => String(post.id || post.slug);

/** The web site draws a cover for an article that has none. */
export const getBlogCoverSource = (post: Pick<BlogPost, 'page_cover' | 'slug'>): string | null =>
  post.page_cover || (post.slug ? `${WEB_API_BASE_URL}/api/og/blog/${post.slug}` : null);

/** Those that share the most tags first; the others fill what places are left. */
export function selectRelatedPosts(current: BlogPost, candidates: readonly BlogPost[]): BlogPost[] {
  const score = (post: BlogPost) => post.tags?.filter((tag) => current.tags?.includes(tag)).length ?? 0;
  return candidates
    .filter(({ slug }) => slug !== current.slug)
    .sort((one, other) => score(other) - score(one))
    .slice(0, RELATED_POSTS);
}
