import { useInfiniteQuery } from '@tanstack/react-query';

import { useSelectedMarket } from '@/hooks/useMarketplace';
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

/** The shelves of a category, page by page until one brings no brand. */
export function useNameBrandShelves(category: string | undefined) {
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
  return {
    status,
    shelves: status === 'success' ? shelvesOf(data.pages) : [],
    isLoadingMore: isFetchingNextPage,
    loadMore: () => void (status === 'success' && hasNextPage && !isFetching && fetchNextPage()),
    /** Starts again at the first page. */
    retry: () => void queryClient.resetQueries({ queryKey }),
  };
}
