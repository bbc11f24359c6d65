import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { browsedCollectionsQuery } from '@/lib/collections/collectionsQuery';
import { queryClient } from '@/lib/queryClient';
import { SEARCH_HISTORY_KEY } from '@/lib/search/rememberedSearches';
import { drawTrendingSearches, trendingQuery } from '@/lib/search/searchDiscoveryPrefetch';
import {
  addToSearchHistory,
  clearSearchHistory,
  getSearchHistory,
  removeFromSearchHistory,
} from '@/lib/search/searchHistory';

import { useMarketplaceCapabilities, useSelectedMarket } from './useMarketplace';

const TRENDING_COUNT = 8;
const NONE: never[] = [];

/** The market's last searches. What is removed leaves the list at once, and comes back if the store refuses. */
export function useRecentSearches() {
  const market = useSelectedMarket();
  const queryKey = [SEARCH_HISTORY_KEY, market];
  const { data: recentSearches = NONE } = useQuery({
    queryKey,
    queryFn: () => getSearchHistory(market),
    networkMode: 'always',
  });

  async function change(storing: Promise<void>, shown?: (queries: string[]) => string[]) {
    if (shown) queryClient.setQueryData<string[]>(queryKey, (queries = []) => shown(queries));
    await storing;
    await queryClient.invalidateQueries({ queryKey });
  }

  return {
    recentSearches,
    addRecentSearch: (query: string) => change(addToSearchHistory(query, market)),
    removeRecentSearch: (query: string) =>
      change(removeFromSearchHistory(query, market), (queries) => queries.filter((other) => other !== query)),
    clearAllRecentSearches: () => change(clearSearchHistory(market), () => []),
  };
}

/** Empty only while the catalog is being asked; where it names nothing, terms of the app's own stand in. */
export function useTrendingSearches(): string[] {
  const { data, isFetched } = useQuery(trendingQuery(useSelectedMarket()));
  const [drawn] = useState(() => drawTrendingSearches(TRENDING_COUNT));
  if (data?.length) return data.slice(0, TRENDING_COUNT);
  return isFetched ? drawn : NONE;
}

export function useDiscoveryCollections() {
  const { features } = useMarketplaceCapabilities();
  const enabled = features.collections || features.curated_collections;
  const { data = NONE, isLoading } = useQuery({ ...browsedCollectionsQuery(useSelectedMarket()), enabled });
  return { collections: enabled ? data : NONE, isLoadingCollections: isLoading };
}
