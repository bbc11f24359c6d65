import type { BlogAuthor, BlogPost } from '@korvanta/api';

export const postProperties = (post: BlogPost) => ({ blog_post_id: post.id, blog_post_slug: post.slug });

export const titledPostProperties = (post: BlogPost) => ({
  ...postProperties(post),
  blog_post_title: post.title,
});

export const authorProperties = (author: BlogAuthor) => ({
  blog_author_id: author.id,
  blog_author_slug: author.slug,
  blog_author_name: author.name,
});

export function dwellProperties(since: number) {
  const elapsed = Date.now() - since;
  return { dwell_time_ms: elapsed, dwell_time_seconds: Math.round(elapsed / 1000) };
}

const LONGEST_DWELL_MS = 30 * 60_000;

/** For pages that somebody may leave open and forget. */
export const cappedDwellTime = (since: number) =>
  dwellProperties(Math.max(since, Date.now() - LONGEST_DWELL_MS));
