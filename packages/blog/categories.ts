import type { BlogCategory, BlogPost } from '@korvanta/api';
import { IMAGE_URLS } from '@korvanta/constants';

export interface BlogCategoryConfig {
  name: string;
  slug: string;
  iconSource?: string;
  letter?: string;
  letterBgColor?: string;
}

export type BlogCategoryPresentation = BlogCategoryConfig & { letterBgColor: string };

/** In the order in which they are offered. */
export const FALLBACK_BLOG_CATEGORY_CONFIGS: readonly BlogCategoryConfig[] = [
  { name: 'Kroger', slug: 'kroger', iconSource: IMAGE_URLS.blogIconKroger },
  { name: 'Amazon', slug: 'amazon', iconSource: IMAGE_URLS.blogIconAmazon },
  { name: 'Walmart', slug: 'walmart', letter: 'W', letterBgColor: '#0071CE' },
  { name: 'Food', slug: 'food', iconSource: IMAGE_URLS.blogIconFood },
  { name: 'Other Retailers', slug: 'other-retailers', iconSource: IMAGE_URLS.blogIconOtherRetailers },
];

const ACCENT = '#E5541A';

type Tagged = Pick<BlogPost, 'tags'>;

export const normalizeBlogCategorySlug = (text: string): string =>
  text
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');

const toTitleCaseCategoryName = (tag: string) =>
  tag
    .split(/[\s_-]+/)
    .filter(Boolean)
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase())
    .join(' ');

export const postMatchesTag = (post: Tagged, tag: string): boolean =>
  !!post.tags?.map(normalizeBlogCategorySlug).includes(normalizeBlogCategorySlug(tag));

const isDealNewsBlogPost = (post: Tagged) =>
  !postMatchesTag(post, 'research') && !postMatchesTag(post, 'press');

export const getBlogCategoryConfig = (slug: string): BlogCategoryConfig | undefined =>
  FALLBACK_BLOG_CATEGORY_CONFIGS.find((config) => config.slug === normalizeBlogCategorySlug(slug));

export function getBlogCategoryPresentation(category: BlogCategory): BlogCategoryPresentation {
  const config = getBlogCategoryConfig(category.slug);
  const name = config?.name ?? category.name;
  const iconSource = config ? config.iconSource : category.icon_url || undefined;
  const initial = iconSource ? undefined : ([...(name?.trim() ?? '')][0]?.toUpperCase() ?? '#');
  return {
    name,
    slug: normalizeBlogCategorySlug(category.slug),
    iconSource,
    letter: config?.letter ?? initial,
    letterBgColor: config?.letterBgColor ?? ACCENT,
  };
}

function rankOf({ slug }: BlogCategory): number {
  const rank = FALLBACK_BLOG_CATEGORY_CONFIGS.findIndex((config) => config.slug === slug);
  return rank < 0 ? FALLBACK_BLOG_CATEGORY_CONFIGS.length : rank;
}

export const sortBlogCategories = (categories: readonly BlogCategory[]): BlogCategory[] =>
  categories
    .map((category) => ({ ...category, slug: normalizeBlogCategorySlug(category.slug) }))
    .sort((one, other) => rankOf(one) - rankOf(other));

export function getBlogCategoriesFromPosts(posts: readonly Tagged[]): BlogCategory[] {
  const counted = posts.filter(isDealNewsBlogPost);
  const found = new Map<string, BlogCategory>();
  for (const tag of counted.flatMap(({ tags }) => tags ?? [])) {
    const slug = normalizeBlogCategorySlug(tag);
    if (!slug || found.has(slug)) continue;
    const config = getBlogCategoryConfig(slug);
    found.set(slug, {
      name: config?.name ?? toTitleCaseCategoryName(tag),
      slug,
      icon_url: config?.iconSource,
      post_count: counted.filter((post) => postMatchesTag(post, slug)).length,
    });
  }
  return sortBlogCategories([...found.values()]);
}

/** The categories worth a pill: those that a loaded post belongs to. */
export function offeredBlogCategories(
  known: readonly BlogCategory[],
  posts: readonly Tagged[],
): BlogCategory[] {
  const all = known.length
    ? known
    : FALLBACK_BLOG_CATEGORY_CONFIGS.map(({ name, slug, iconSource }) => ({
        name,
        slug,
        icon_url: iconSource,
      }));
  return all.filter(({ slug }) => posts.length === 0 || posts.some((post) => postMatchesTag(post, slug)));
}
