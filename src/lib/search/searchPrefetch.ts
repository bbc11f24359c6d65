import { type DealPage, fetchDealsPageFromCatalog } from '@/lib/deals/fetchDealsPage';
import type { DealListInputs } from '@/lib/deals/loader/listInputs';
import { buildPageQuery, mainFiltersOf } from '@/lib/deals/loader/listPages';
import { defaultFilters } from '@korvanta/utils/deals/filterState';
import { makeRoom } from '@korvanta/utils/makeRoom';

const LIFE_MS = 5000;
const TRIMMED_TO = 10;

interface EarlyPage {
  /** Null where the request failed. */
  deals: Promise<DealPage | null>;
  startedAt: number;
}

const earlyPages = new Map<string, EarlyPage>();

const normalize = (query: string) => query.trim().toLowerCase();
const isOutdated = (page: EarlyPage) => Date.now() - page.startedAt > LIFE_MS;

/** What the page of results asks first, where the words are all that the shopper has said. */
const questionOf = (searchQuery: string) => buildPageQuery({ ...defaultFilters, searchQuery }, 1, {});

/** Asks for the first results of a search while its page is still opening. */
export function prefetchSearchDeals(query: string): void {
  const key = normalize(query);
  makeRoom(earlyPages, TRIMMED_TO, isOutdated);
  if (!key || earlyPages.has(key)) return;
  const page: EarlyPage = {
    startedAt: Date.now(),
    deals: fetchDealsPageFromCatalog(questionOf(query.trim())).catch(() => {
      if (earlyPages.get(key) === page) earlyPages.delete(key);
      return null;
    }),
  };
  earlyPages.set(key, page);
}

/**
 * Gives the early request to a search's first page: once, and only if it asked for the same deals. If this returns
 * null, or the request gives null, the caller asks by itself.
 */
export function takeEarlySearchPage(
  query: URLSearchParams,
  inputs: DealListInputs,
): EarlyPage['deals'] | null {
  const { searchQuery, categories } = mainFiltersOf(inputs);
  const page = earlyPages.get(normalize(searchQuery));
  // The landing page looks through all categories.
  if (!page || categories.length > 0) return null;
  earlyPages.delete(normalize(searchQuery));
  const isSame = inputs.blockedStores.length === 0 && query.toString() === questionOf(searchQuery).toString();
  return isSame && !isOutdated(page) ? page.deals : null;
}
