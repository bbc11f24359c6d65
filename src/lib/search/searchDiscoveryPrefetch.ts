import { queryOptions } from '@tanstack/react-query';

import { browsedCollectionsQuery } from '@/lib/collections/collectionsQuery';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { queryClient } from '@/lib/queryClient';
import { api } from '@korvanta/api';
import { TRENDING_SEARCH_POOL } from '@korvanta/constants/search';
import { getMarketplaceCapabilities, getSelectedMarket, type Market } from '@korvanta/marketplace';

/** Without a network they fail, and the search page goes on without them. */
const FRESHNESS = { staleTime: 5 * 60_000, networkMode: 'always', refetchOnWindowFocus: false } as const;

const warnAndFail = (message: string) => (error: unknown) => {
  logger.warn({ context: LOG_CONTEXTS.UI }, message, error);
  throw error;
};

export const trendingQuery = (market: Market) =>
  queryOptions({
    ...FRESHNESS,
    queryKey: ['search-discovery', market, 'trending'],
    queryFn: async () => {
      const { queries } = await api.trending
        .getSearches()
        .catch(warnAndFail('Failed to fetch trending searches:'));
      const terms = (queries ?? []).filter(
        (query): query is string => typeof query === 'string' && !!query.trim(),
      );
      return [...new Set(terms)];
    },
  });

/** Asks for what the search page offers before anything is typed, at most every five minutes. */
export function prefetchSearchDiscovery(): void {
  const market = getSelectedMarket();
  const { features } = getMarketplaceCapabilities(market);
  if (features.search) void queryClient.prefetchQuery(trendingQuery(market));
  if (features.collections || features.curated_collections) {
    void queryClient.prefetchQuery(browsedCollectionsQuery(market));
  }
}

/** Picks `count` different search terms at random from the app's own list. */
export function drawTrendingSearches(count: number): string[] {
  const pool = [...TRENDING_SEARCH_POOL];
  return Array.from({ length: count }).flatMap(() => pool.splice(Math.floor(Math.random() * pool.length), 1));
}
