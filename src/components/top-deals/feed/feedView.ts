import { visibleDeals } from '@/lib/deals/blockedStores';

import type { CollectionFeed } from './CollectionFeeds';

export interface TopFeedView {
  hasMore: boolean;
  loadingMore: boolean;
  /** Among the deals that the shopper sees, the first after the curated ones. */
  boundaryIndex: number | null;
}

export function viewOfFeed(feed: CollectionFeed, blockedStores: readonly string[]): TopFeedView {
  const { deals, explore, loadingMore, boundaryIndex } = feed;
  return {
    hasMore: explore?.hasMore ?? true,
    loadingMore,
    boundaryIndex: boundaryIndex && visibleDeals(deals.slice(0, boundaryIndex), blockedStores).length,
  };
}
