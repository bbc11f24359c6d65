import { queryOptions } from '@tanstack/react-query';

import { logger } from '@/lib/logger';
import type { CollectionListOptions } from '@korvanta/collections/catalog';
import type { Market } from '@korvanta/marketplace';

import { COLLECTIONS_LOG, getCachedCollections } from './collectionsCache';

/** A list from the device's cache, replaced by the catalog's as soon as that has answered. */
export const collectionsQuery = (
  marketplace: Market,
  { types, includeDeals, fallbackCollectionsData }: CollectionListOptions,
) =>
  queryOptions({
    queryKey: ['collections', marketplace, types, includeDeals, fallbackCollectionsData],
    async queryFn({ client, queryKey }) {
      try {
        return await getCachedCollections(
          { types, includeDeals, fallbackCollectionsData, marketplace },
          (collections) => client.setQueryData(queryKey, collections),
        );
      } catch (error) {
        logger.error(COLLECTIONS_LOG, 'Failed to fetch collections:', error);
        throw error;
      }
    },
    // What the device has kept needs no network.
    networkMode: 'always',
    refetchOnWindowFocus: false,
  });

/** What home and the search offer to browse: one list serves both, and is asked for at most every five minutes. */
export const browsedCollectionsQuery = (marketplace: Market) =>
  queryOptions({
    ...collectionsQuery(marketplace, { types: ['featured', 'regular'], includeDeals: false }),
    staleTime: 5 * 60_000,
  });
