import { createStore } from 'zustand/vanilla';

import type { SearchCorrection } from '@korvanta/api';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

export interface DealListState {
  /** Every deal that was loaded, hidden ones too, so that no later page brings them back. */
  deals: ProductDeal[];
  /** Any page of the main list is on its way, unless the shopper pulled for it. */
  loading: boolean;
  /** The page that is on its way will replace the list. */
  isReloading: boolean;
  isLoadingMore: boolean;
  isRefreshing: boolean;
  hasMore: boolean;
  /** The page that was asked for last. */
  currentPage: number;
  hasError: boolean;
  /** `query` is what the shopper typed. */
  searchCorrection: (SearchCorrection & { query: string }) | null;
  fallbackDeals: ProductDeal[];
  /** The next one to load. */
  fallbackPage: number;
  hasFallbackMore: boolean;
  isLoadingFallback: boolean;
}

export const FRESH_FALLBACK = {
  fallbackDeals: [],
  fallbackPage: 1,
  hasFallbackMore: true,
  isLoadingFallback: false,
} satisfies Partial<DealListState>;

export const createDealListStore = (isLoadingMore = false) =>
  createStore<DealListState>()(() => ({
    deals: [],
    loading: true,
    isReloading: false,
    isLoadingMore,
    isRefreshing: false,
    hasMore: true,
    currentPage: 1,
    hasError: false,
    searchCorrection: null,
    ...FRESH_FALLBACK,
  }));

export type DealListStore = ReturnType<typeof createDealListStore>;
