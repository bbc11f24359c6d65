import type { PropsWithChildren } from 'react';
import { create } from 'zustand';

import type { DealListContinuation } from '@/lib/deals/fetchDealsPage';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

/** A second feed that follows the liked deals once their own pages are used up. */
export interface FunnelTail {
  kind: 'favorites_feed';
  filterQuery: string;
  excludeLiked: true;
  /** The list has ended, and the screen already continues with this feed. */
  active: boolean;
  cursor: string | null;
  hasMore: boolean;
}

/** How to fetch the next page of a paged deal list. */
export interface FunnelContinuation extends DealListContinuation {
  tail?: FunnelTail;
}

/** The list around a pressed deal, as it stood at the press, and how it goes on. */
export type FunnelContext =
  | { source: 'explore'; deals: ProductDeal[]; query: string; filterCount: number; exploreVariant: string }
  | { source: 'keep_shopping'; deals: ProductDeal[] }
  | { source: 'collection'; deals: ProductDeal[]; continuation: FunnelContinuation | null };

interface SelectedDealState {
  selectedDeal: ProductDeal | null;
  funnelContext: FunnelContext | null;
}

/** Never cleared: the deal page uses the selected deal only if it is the one in its address. */
const useStore = create<SelectedDealState>()(() => ({ selectedDeal: null, funnelContext: null }));

export const dealActions = {
  /** Clears the previous deal's funnel, so call it before `prepareFunnel`. */
  setSelectedDeal: (deal: ProductDeal): void =>
    useStore.setState({ selectedDeal: deal, funnelContext: null }),
  prepareFunnel: (funnelContext: FunnelContext | null): void => useStore.setState({ funnelContext }),
  getFunnelContext: (): FunnelContext | null => useStore.getState().funnelContext,
};

/** The deal that was pressed last; its page shows it without waiting for the catalog. */
export const useSelectedDeal = (): ProductDeal | null => useStore((state) => state.selectedDeal);

/** The same actions for every caller, which is never drawn again for them. */
export const useDeal = () => dealActions;

/** Marks where pressed deals are handed on. The store works without it. */
export const DealProvider = ({ children }: PropsWithChildren) => children;
