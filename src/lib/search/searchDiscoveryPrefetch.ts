import { queryOptions } from '@tanstack/react-query';

import { queryClient } from '@/lib/queryClient';
import { api, type Collection } from '@korvanta/api';
import { getCarouselCollections } from '@korvanta/collections/catalog';
import { getMarketplaceCapabilities, getSelectedMarket, type Market } from '@korvanta/marketplace';

const LIFE_MS = 5 * 60_000;

const trendingQuery = (market: Market) =>
  queryOptions({
    queryKey: ['search-discovery', market, 'trending'],
    staleTime: LIFE_MS,
    queryFn: async () => {
      const { queries } = await api.trending.getSearches();
      return (queries ?? []).filter((query): query is string => typeof query === 'string' && !!query.trim());
    },
  });

const collectionsQuery = (marketplace: Market) =>
  queryOptions({
    queryKey: ['search-discovery', marketplace, 'collections'],
    staleTime: LIFE_MS,
    queryFn: () => getCarouselCollections({ types: ['featured', 'regular'], marketplace }),
  });

/** Asks for what the search page offers before anything is typed, at most every five minutes. */
export function prefetchSearchDiscovery(): void {
  const market = getSelectedMarket();
  const { features } = getMarketplaceCapabilities(market);
  if (features.search) void queryClient.prefetchQuery(trendingQuery(market));
  if (features.collections || features.curated_collections) {
    void queryClient.prefetchQuery(collectionsQuery(market));
  }
}

/** Whether an answer is on its way or still fresh; one that failed is forgotten. */
function isWarm({ queryKey }: { queryKey: readonly unknown[] }): boolean {
  const state = queryClient.getQueryState(queryKey);
  return !!state && (state.fetchStatus === 'fetching' || Date.now() - state.dataUpdatedAt < LIFE_MS);
}

/** Null where nothing was asked for lately; empty where the request fails. */
export function getPrefetchedTrending(market: Market = getSelectedMarket()): Promise<string[]> | null {
  const query = trendingQuery(market);
  return isWarm(query) ? queryClient.fetchQuery(query).catch(() => []) : null;
}

export function getPrefetchedCollections(market: Market = getSelectedMarket()): Promise<Collection[]> | null {
  const query = collectionsQuery(market);
  return isWarm(query) ? queryClient.fetchQuery(query).catch(() => []) : null;
}
