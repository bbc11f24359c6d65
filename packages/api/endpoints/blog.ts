import { filledText, textsOf } from '@korvanta/utils/texts';

import type { ApiClient } from '../client';
import { pathSegment } from '../query';
import { isPlainRecord } from '../records';
import type { QueryParams } from '../types';

export interface BlogPost {
  /** Also the id of the article's page at the content service. */
  id: string;
  slug: string;
  title: string;
  description?: string | null;
  tags?: string[];
  /** A short word of the editors about the article. */
  badge?: string | null;
  author?: string | null;
  author_slug?: string | null;
  author_avatar_url?: string | null;
  page_cover?: string | null;
  /** Dates begin with YYYY-MM-DD and may have a time. */
  publish_date?: string | null;
  deal_live_date?: string | null;
  deal_end_date?: string | null;
  video_url?: string | null;
  content?: unknown;
}

export interface BlogCategory {
  name: string;
  slug: string;
  icon_url?: string | null;
  post_count?: number;
}

export interface BlogAuthor {
  id: string;
  slug: string;
  name: string;
  title?: string | null;
  location?: string | null;
  bio?: string | null;
  avatar_url?: string | null;
  post_count: number;
  /** By service: a handle, a web address or an e-mail address. */
  socials?: Record<string, string | null | undefined>;
}

export interface BlogPage {
  posts: BlogPost[];
  page?: number;
  has_next?: boolean;
  categories?: BlogCategory[];
}

/** The content service's replies for one article, fetched ahead of time. */
export interface NotionPageBundle {
  responses?: Record<string, unknown>;
}

const isPost = (entry: unknown): entry is BlogPost => isPlainRecord(entry) && !!filledText(entry.slug);

/** The posts that can be read and opened, so that an odd one costs neither the others nor the article beside them. */
function withSoundPosts(answer: BlogPage): BlogPage {
  if (!isPlainRecord(answer) || !Array.isArray(answer.posts)) return answer;
  const posts = answer.posts.filter(isPost);
  return {
    ...answer,
    posts: posts.map((post) => (post.tags ? { ...post, tags: textsOf(post.tags) } : post)),
  };
}

export const blogEndpoints = {
  list:
    (client: ApiClient) =>
    async (query: QueryParams = {}): Promise<BlogPage> =>
      withSoundPosts(await client.get('/blog', query)),

  categories: (client: ApiClient) => (): Promise<{ categories?: BlogCategory[] }> =>
    client.get('/blog/categories'),

  taxonomy: (client: ApiClient) => (): Promise<unknown> => client.get('/blog/taxonomy', {}, { retries: 1 }),

  getBySlug:
    (client: ApiClient) =>
    async (slug: string): Promise<BlogPost> =>
      client.get(`/blog/${pathSegment(slug)}`),

  getBySlugWithContent:
    (client: ApiClient) =>
    async (slug: string): Promise<BlogPost & { blocks?: NotionPageBundle | null }> =>
      client.get(`/blog/${pathSegment(slug)}`, { include_content: 'true' }),

  search:
    (client: ApiClient) =>
    (query: QueryParams): Promise<BlogPage> =>
      client.get('/blog/search', query),

  listAuthors: (client: ApiClient) => (): Promise<{ authors?: BlogAuthor[] }> => client.get('/blog/authors'),

  getAuthorBySlug:
    (client: ApiClient) =>
    async (slug: string): Promise<{ author: BlogAuthor; posts?: BlogPost[] }> =>
      client.get(`/blog/authors/${pathSegment(slug)}`),

  getPageBundle:
    (client: ApiClient) =>
    async (pageId: string): Promise<NotionPageBundle> =>
      client.get(`/notion/pages/${pathSegment(pageId)}/bundle`),
};
