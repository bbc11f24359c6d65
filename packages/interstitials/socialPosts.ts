import { djb2Hash } from './placement';
import type { SocialPost, SocialTypeConfig } from './rules';

export function formatCount(count: number): string {
  if (count >= 1_000_000) return `${Math.round(count / 100_000) / 10}M`;
  return count >= 1000 ? `${Math.round(count / 100) / 10}K` : String(count);
}

/** Figures for a post that brings none. They follow from the text alone and count nothing. */
export function placeholderStats(text: string) {
  const hash = djb2Hash(text);
  return {
    views: formatCount((((hash * 7) % 200) + 50) * 1000),
    likes: formatCount((((hash * 13) % 30) + 1) * 100),
    comments: String(((hash * 19) % 490) + 10),
  };
}

export function getActiveSocialPosts({ posts, imageUrl, linkUrl, handle }: SocialTypeConfig): SocialPost[] {
  if (Array.isArray(posts) && posts.length > 0) {
    return posts.filter((post) => post?.isActive).sort((one, other) => one.displayOrder - other.displayOrder);
  }
  return imageUrl && linkUrl
    ? [{ id: 'single', imageUrl, linkUrl, handle, isActive: true, displayOrder: 0 }]
    : [];
}

/** Always the same post for a seed. */
export const selectRandomPost = (posts: readonly SocialPost[], seed: string): SocialPost | undefined =>
  posts[djb2Hash(seed) % posts.length];
