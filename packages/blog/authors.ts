import type { BlogAuthor, BlogPost } from '@korvanta/api';
import { hasWebScheme, withWebScheme } from '@korvanta/utils/webAddress';

import { normalizeBlogCategorySlug } from './categories';

export interface BlogAuthorSocialLink {
  key: string;
  label: string;
  kind: 'link' | 'message';
  href: string;
}

export const getBlogAuthorSlug = (post: Pick<BlogPost, 'author' | 'author_slug'>): string | null =>
  post.author_slug || normalizeBlogCategorySlug(post.author?.replace(/['’]/g, '') ?? '') || null;

export const getAuthorInitials = (name?: string | null): string =>
  (name?.match(/\S+/g) ?? [])
    .slice(0, 2)
    .map((word) => [...word][0]?.toUpperCase())
    .join('');

type ToAddress = (value: string) => string | null;

const webAddress: ToAddress = (value) => (hasWebScheme(value) ? value : null);
const profile =
  (prefix: string): ToAddress =>
  (value) =>
    /^@?[\w.-]+$/.test(value) ? `https://${prefix}${value.replace('@', '')}` : webAddress(value);
const mailAddress: ToAddress = (value) =>
  value.includes('@') ? `mailto:${value.replace(/^mailto:/, '')}` : null;

const NETWORKS: [key: string, label: string, toAddress: ToAddress, kind?: 'message'][] = [
  ['twitter', 'X / Twitter', profile('x.com/')],
  ['instagram', 'Instagram', profile('www.instagram.com/')],
  ['facebook', 'Facebook', profile('www.facebook.com/')],
  ['youtube', 'YouTube', profile('www.youtube.com/@')],
  ['tiktok', 'TikTok', profile('www.tiktok.com/@')],
  ['pinterest', 'Pinterest', profile('www.pinterest.com/')],
  ['telegram', 'Telegram', profile('t.me/'), 'message'],
  ['mastodon', 'Mastodon', webAddress],
  ['threads', 'Threads', profile('www.threads.net/@')],
  ['linkedin', 'LinkedIn', profile('www.linkedin.com/in/')],
  ['website', 'Website', withWebScheme],
  ['discord', 'Discord', webAddress, 'message'],
  ['email', 'Email', mailAddress, 'message'],
];

export const getAuthorSocialLinks = (socials: BlogAuthor['socials']): BlogAuthorSocialLink[] =>
  NETWORKS.flatMap(([key, label, toAddress, kind]) => {
    const value = socials?.[key]?.trim();
    const href = value && toAddress(value);
    return href ? [{ key, label, kind: kind ?? 'link', href }] : [];
  });
