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

/** Nothing ever clears it: the deal page uses what is here only when it is the deal of its address. */
const useStore = create<SelectedDealState>()(() => ({ selectedDeal: null, funnelContext: null }));

export const dealActions = {
  /** Forgets the funnel of the deal before, so it comes before `prepareFunnel`. */
  setSelectedDeal: (deal: ProductDeal): void =>
    useStore.setState({ selectedDeal: deal, funnelContext: null }),
  prepareFunnel: (funnelContext: FunnelContext | null): void => useStore.setState({ funnelContext }),
  getFunnelContext: (): FunnelContext | null => useStore.getState().funnelContext,
};

/** The deal that was pressed last; its page shows it without waiting for the catalog. */
export const useSelectedDeal = (): ProductDeal | null => useStore((state) => state.selectedDeal);

/** The same actions for every caller; holding them never draws anything again. */
export const useDeal = () => dealActions;

/** Marks where pressed deals are handed on. The store works without it. */
export const DealProvider = ({ children }: PropsWithChildren) => children;
