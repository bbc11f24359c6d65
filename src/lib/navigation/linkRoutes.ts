import { getInternalPostSlug } from '@korvanta/blog/internalPostSlug';
import {
  cleanQueryForStructuredPriceFilters,
  hasStructuredPriceFilter,
} from '@korvanta/search-query-cleanup';
import { decodeDealhashIfNeeded } from '@korvanta/utils/deals/dealHash';

import { withQuery } from './collectionPaths';
import { STATIC_INTERNAL_HREFS } from './typedInternalRoutes';

/** The deal page for an id; "_" when the link names the deal by its hash alone. */
export function buildDealRoute(id: string, search: string | URLSearchParams): string {
  const query = new URLSearchParams(search);
  const dealHash = query.get('dealHash');
  if (dealHash !== null) query.set('dealHash', decodeDealhashIfNeeded(dealHash));
  return withQuery(`/deal/${id}`, query);
}

/** Each parameter of a search link with the name that the results page gives it; a later one wins. */
const SEARCH_PARAMS = [
  ['minPrice', 'minPrice'],
  ['maxPrice', 'maxPrice'],
  ['min_price', 'minPrice'],
  ['max_price', 'maxPrice'],
  ['triggerReason', 'triggerReason'],
] as const;

export function buildSearchRouteFromAISearchParams(search: string | URLSearchParams): string {
  const link = new URLSearchParams(search);
  const text = link.get('aiquery') || link.get('query');
  if (!text) return '/search-landing';
  const query = new URLSearchParams({
    searchQuery: cleanQueryForStructuredPriceFilters(text, hasStructuredPriceFilter(link)),
  });
  for (const [from, to] of SEARCH_PARAMS) {
    const value = link.get(from);
    if (value) query.set(to, value);
  }
  return `/search?${query}`;
}

/** Screens of the test runner, which only the app's own scheme reaches. */
export const TEST_RUNNER_PATHS = ['/revyl-ota-proof', '/revyl-tab-burst'];

/** The segment after "/dp/" or "/deal/". */
export const dealIdInPath = (path: string): string => path.split('/')[2] ?? '';

const TABS_IN_LINKS: Readonly<Record<string, string>> = {
  '/promo-codes': '/(tabs)/home/promo-codes',
  '/name-brand-deals': '/(tabs)/name-brand-deals',
  '/top': '/(tabs)/top',
};

/** The tab or page that goes by another address in links; any other path gives nothing. */
export function mapTabPath(path: string, search: string): string | null {
  const plain = path.replace(/\/$/, '');
  if (plain === '/community') return '/(tabs)/blog';
  const tab = TABS_IN_LINKS[plain];
  if (tab) return tab + search;
  // The app has pages of its own among the web site's articles.
  const article = STATIC_INTERNAL_HREFS.has(plain) ? null : getInternalPostSlug(plain);
  return article && `/article/${article}${search}`;
}
