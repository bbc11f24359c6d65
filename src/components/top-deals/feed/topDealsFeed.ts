import { getDealKey, type KeyedDeal } from '@korvanta/utils/deals/dealKeys';
import type { FilterState } from '@korvanta/utils/deals/filterState';

export const EXPLORE_PAGE_SIZE = 20;

export interface ExploreFilters {
  categories: readonly string[];
  hasBrandDeal: boolean;
}

const dealKey = (deal: KeyedDeal) => deal.deal_hash || deal.id || deal.asin;

/** The deals of a page that are not in the list yet, each once. */
export function dedupeAppend<Deal extends KeyedDeal>(loaded: readonly Deal[], page: readonly Deal[]): Deal[] {
  const known = new Set(loaded.map(dealKey));
  return page.filter((deal) => !known.has(dealKey(deal)) && known.add(dealKey(deal)));
}

/** The deal on screen does not vanish under the finger: where the new list lacks it, it keeps its place. */
export function preserveViewedDealOnRefresh<Deal extends KeyedDeal>(
  refreshed: Deal[],
  viewed: Deal | undefined,
  position: number,
): Deal[] {
  const key = viewed && getDealKey(viewed);
  if (!viewed || !key || refreshed.some((deal) => getDealKey(deal) === key)) return refreshed;
  return [...refreshed.slice(0, position), viewed, ...refreshed.slice(position)];
}

/** A collection that only names itself is no filter. */
export const resolveExploreFilters = (
  slug: string,
  { categories, specialOffers }: FilterState,
): ExploreFilters => ({
  categories: categories.length === 1 && categories[0] === slug ? [] : categories,
  hasBrandDeal: specialOffers.hasBrandDeal === true,
});

export const buildExploreSearchParams = ({ categories, hasBrandDeal }: ExploreFilters, page: number) =>
  new URLSearchParams({
    page: String(page),
    limit: String(EXPLORE_PAGE_SIZE),
    ...(categories.length > 0 && { categories: categories.join('|') }),
    ...(hasBrandDeal && { hasBrandDeal: 'true' }),
  });

export const hasMoreExplorePages = (count: number, saysCatalog?: boolean): boolean =>
  saysCatalog ?? count >= EXPLORE_PAGE_SIZE;
