import { getInternalPostSlug } from '@korvanta/blog/internalPostSlug';
import { WEB_HOST } from '@korvanta/constants';
import { withoutTrailingPunctuation, withWebScheme } from '@korvanta/utils/webAddress';

export interface CommunityArticleLink {
  slug: string;
  /** The link as it was written. */
  match: string;
}

const CANDIDATES = new RegExp(
  `(?:https?://|(?:www\\.)?${WEB_HOST.replaceAll('.', '\\.')}/)[^\\s<>()]+`,
  'gi',
);

/** The first link to one of our articles. */
export function findCommunityArticleLink(text: string | null | undefined): CommunityArticleLink | null {
  for (const candidate of text?.match(CANDIDATES) ?? []) {
    const match = withoutTrailingPunctuation(candidate);
    const slug = getInternalPostSlug(withWebScheme(match));
    if (slug) return { slug, match };
  }
  return null;
}

export function bodyWithArticleLink(body: string, link: CommunityArticleLink | null): string {
  const text = body.trim();
  if (!link || text.includes(link.match)) return text;
  return `${text}\n\n${withWebScheme(link.match)}`.trim();
}

export const withoutArticleLink = (body: string, match: string): string =>
  body
    .replace(match, '')
    .replace(/[ \t]+\n/g, '\n')
    .replace(/\n{3,}/g, '\n\n')
    .trim();
