import { useQuery } from '@tanstack/react-query';

import { collectionsQuery } from '@/lib/collections/collectionsQuery';
import { queryClient } from '@/lib/queryClient';
import type { Collection } from '@korvanta/api';
import type { CollectionListOptions } from '@korvanta/collections/catalog';

import { useSelectedMarket } from './useMarketplace';

const NONE: Collection[] = [];

/** The collections of some types. A failed load keeps those that were there. */
export function useCollections(options: CollectionListOptions & { types: readonly string[] }) {
  const selectedMarket = useSelectedMarket();
  const { data, error, isPending, refetch } = useQuery(
    collectionsQuery(options.marketplace ?? selectedMarket, options),
    queryClient,
  );
  return {
    collections: data ?? NONE,
    isLoading: isPending,
    error: error && (error.message || 'Failed to fetch collections'),
    retry: async (): Promise<void> => void (await refetch()),
  };
}
