import type { Analytics } from '@/lib/analytics/createAnalytics';
import type { LikesNow } from '@/lib/likes/likedPages';
import type { ListedCollection } from '@korvanta/collections/collectionQuery';
import type { FilterState } from '@korvanta/utils/deals/filterState';

import type { FeedRanking } from './feedRanking';

export interface DealListOptions {
  selectedCollection?: ListedCollection | null;
  /** Counts the loads. A screen that advances it drops the answer that is on its way. */
  loadSeq?: { current: number };
  initialLoadingMore?: boolean;
  /** The filters that the screen opened with. */
  initialFilters?: FilterState | null;
  /** When a second list follows the main one. A list of one brand is then followed by similar brands. */
  fallbackMode?: 'explore' | 'always' | 'onSearchQuery';
  /** The reason that search events report. */
  triggerReason?: string;
  /** The main list keeps to `initialFilters`, but for the shopper's sizes. */
  ignoreFiltersForMainDeals?: boolean;
  limit?: number;
  maxFallbackTotalItems?: number;
  /** The retailer of a retailer's page. */
  platform?: string;
  isCategoryPage?: boolean;
  likedOnly?: boolean;
  /** Has the pages of the liked deals counted by what is still liked. */
  getLikes?: () => LikesNow;
  /** Keeps each loaded page as the one that a pull goes on from: for the home feed alone. */
  savesHomeLastPage?: boolean;
}

/** All that a list depends on, as its screen last saw it. */
export interface DealListInputs extends DealListOptions {
  filters: FilterState;
  blockedStores: readonly string[];
  ranking: FeedRanking;
  logsFeedSlates: boolean;
  track: Analytics['track'];
}
