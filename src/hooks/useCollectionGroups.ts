import { useState } from 'react';

import { groupCollections } from '@/lib/collections/collectionKinds';
import type { Market } from '@korvanta/marketplace';

import { useCollections } from './useCollections';

const GROUP_TYPES = ['featured', 'regular', 'trending'];

/** The hub's groups. Within the cache's hour a pull ends at once, and the groups follow when the catalog answers. */
export function useCollectionGroups(marketplace?: Market) {
  const { collections, isLoading, error, retry } = useCollections({ types: GROUP_TYPES, marketplace });
  const [refreshing, setRefreshing] = useState(false);

  async function onRefresh() {
    setRefreshing(true);
    await retry();
    setRefreshing(false);
  }

  return {
    ...groupCollections(collections),
    loading: isLoading && !refreshing,
    hasFailed: !!error && collections.length === 0,
    retry,
    refreshing,
    onRefresh,
  };
}
