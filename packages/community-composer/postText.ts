import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

export const COMMUNITY_TITLE_MIN_LEN = 4;
export const COMMUNITY_TITLE_MAX_LEN = 90;
export const COMMUNITY_BODY_MAX_LEN = 2000;

const EARLIEST_SEPARATOR = 20;
const SEPARATORS = / ?,| [-–—|] | \(| ?: /g;

/** In code points: an emoji counts once. */
export const characterCount = (text: string): number => [...text].length;

export const isTitleLongEnough = (title: string): boolean =>
  characterCount(title.trim()) >= COMMUNITY_TITLE_MIN_LEN;

export const asOneLine = (text: string): string => text.replace(/\s*[\r\n]\s*/g, ' ');

/** A product's title as that of a post: up to its last separator that fits, else up to the last word that does. */
export function truncateCommunityTitle(productTitle: string): string {
  const title = productTitle.replace(/\s+/g, ' ').trim();
  if (title.length <= COMMUNITY_TITLE_MAX_LEN) return title;

  const separator = [...title.matchAll(SEPARATORS)]
    .filter(({ index }) => index >= EARLIEST_SEPARATOR && index <= COMMUNITY_TITLE_MAX_LEN)
    .at(-1);
  if (separator) return title.slice(0, separator.index);

  const start = title.slice(0, COMMUNITY_TITLE_MAX_LEN - 1).replace(/[\uD800-\uDBFF]$/, '');
  const lastSpace = start.lastIndexOf(' ');
  return `${lastSpace > 0 ? start.slice(0, lastSpace) : start}…`;
}

const comparable = (title: string) => title.replace(/…$/, '').trim().toLowerCase();

/** Whether a post's title only repeats the beginning of its product's. */
export function isProductTitle(
  postTitle: string,
  deal: Pick<ProductDeal, 'title' | 'summarized_title'> | null | undefined,
): boolean {
  const start = comparable(postTitle);
  if (!deal || !start) return false;
  return [deal.summarized_title, deal.title].some((title) => title && comparable(title).startsWith(start));
}
