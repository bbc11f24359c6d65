import { useInfiniteQuery } from '@tanstack/react-query';

import { useBlockedStores } from '@/hooks/useDealPreferences';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { visibleDeals } from '@/lib/deals/blockedStores';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { FOR_ONE_VISIT, queryClient } from '@/lib/queryClient';
import { api } from '@korvanta/api';

import { readNameBrandPage, shelvesOf } from './nameBrandPages';

async function fetchPage(category: string | undefined, page: number) {
  try {
    if (!category) throw new Error('No category is named');
    return readNameBrandPage(await api.brands.getNameBrands({ category, page }));
  } catch (error) {
    logger.error({ context: LOG_CONTEXTS.UI }, 'Error fetching name brand category deals:', error);
    throw error;
  }
}

/** The shelves of a category, page by page until one brings no brand. Those that blocked stores have emptied are left out. */
export function useNameBrandShelves(category: string | undefined) {
  const blockedStores = useBlockedStores();
  const queryKey = ['name-brand-category', useSelectedMarket(), category];
  const { data, status, isFetching, isFetchingNextPage, hasNextPage, fetchNextPage } = useInfiniteQuery(
    {
      ...FOR_ONE_VISIT,
      queryKey,
      queryFn: ({ pageParam }) => fetchPage(category, pageParam),
      initialPageParam: 1,
      getNextPageParam: ({ brands }, _pages, page) => (brands.length > 0 ? page + 1 : undefined),
    },
    queryClient,
  );
  const shelves = status === 'success' ? shelvesOf(data.pages) : [];
  return {
    status,
    shelves: shelves.filter(
      ({ deals }) => deals.length === 0 || visibleDeals(deals, blockedStores).length > 0,
    ),
    isLoadingMore: isFetchingNextPage,
    loadMore: () => void (status === 'success' && hasNextPage && !isFetching && fetchNextPage()),
    /** Starts again at the first page. */
    retry: () => void queryClient.resetQueries({ queryKey }),
  };
}
