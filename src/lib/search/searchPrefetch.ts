import { dealsOfAnswer } from '@/lib/deals/fetchDealsPage';
import { api } from '@korvanta/api';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { DEFAULT_CONDITION_FILTER, DEFAULT_STORE_FILTER } from '@korvanta/utils/deals/storeFilters';
import { makeRoom } from '@korvanta/utils/makeRoom';

const LIFE_MS = 5000;
const TRIMMED_TO = 10;

interface EarlyPage {
  /** Null where the request failed. */
  deals: Promise<ProductDeal[] | null>;
  startedAt: number;
}

const earlyPages = new Map<string, EarlyPage>();

const normalize = (query: string) => query.trim().toLowerCase();
const isOutdated = (page: EarlyPage) => Date.now() - page.startedAt > LIFE_MS;

/** Asks for the first results of a search while its page is still opening. */
export function prefetchSearchDeals(query: string): void {
  const searchQuery = normalize(query);
  makeRoom(earlyPages, TRIMMED_TO, isOutdated);
  if (!searchQuery || earlyPages.has(searchQuery)) return;
  const filters = { store: DEFAULT_STORE_FILTER, condition: DEFAULT_CONDITION_FILTER };
  const page: EarlyPage = {
    startedAt: Date.now(),
    deals: api.deals.list({ searchQuery, ...filters }).then(dealsOfAnswer, () => {
      if (earlyPages.get(searchQuery) === page) earlyPages.delete(searchQuery);
      return null;
    }),
  };
  earlyPages.set(searchQuery, page);
}

/** Takes that request over, once. Null, at once or as its outcome, means that the caller makes its own. */
export function consumePrefetchedSearch(query: string): EarlyPage['deals'] | null {
  const page = earlyPages.get(normalize(query));
  earlyPages.delete(normalize(query));
  return page && !isOutdated(page) ? page.deals : null;
}

/** The early request of a search looks through all categories. */
export const canUseGlobalSearchPrefetch = (categories: readonly string[]): boolean => categories.length === 0;
