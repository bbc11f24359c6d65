import { allowedCatalogParams, visibleDeals } from '@/lib/deals/blockedStores';

import type { CollectionFeed } from './CollectionFeeds';

export interface TopFeedView {
  hasMore: boolean;
  loadingMore: boolean;
  /** Among the deals that the shopper sees, the first after the curated ones. */
  boundaryIndex: number | null;
}

export function viewOfFeed(feed: CollectionFeed, blockedStores: readonly string[]): TopFeedView {
  const { deals, explore, loadingMore, boundaryIndex, nextPage } = feed;
  // The explore feed names no store, so that a blocked one can leave nothing to ask for.
  const canExplore = allowedCatalogParams(new URLSearchParams(), blockedStores) !== null;
  return {
    hasMore: explore ? explore.hasMore : nextPage !== null || canExplore,
    loadingMore,
    boundaryIndex: boundaryIndex && visibleDeals(deals.slice(0, boundaryIndex), blockedStores).length,
  };
}
