/*
 * Loads one collection's deals through `useLoadDeals` and fits the result to the collection
 * screen. A creator with an explore section gets larger pages and general deals behind the picks;
 * other collections use the search fallback. The result is the loader's own, with hidden fallback
 * deals emptied and two funnels added. The funnels are refs refilled after a render, so a press
 * can read the current lists without causing another render.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useLayoutEffect, useRef } from 'react';

import { useLoadOnFilterChange } from '@/components/deal-list/useLoadOnFilterChange';
import { useScrollToTopOnReset } from '@/components/deal-list/useScrollToTopOnReset';
import { useSpokenArrival } from '@/components/deal-list/useSpokenArrival';
import { useLoadDeals } from '@/hooks/useLoadDeals';
import type { FunnelContinuation } from '@/stores/selected-deal-store';
import type { Collection } from '@korvanta/api';
import type { ProductDeal } from '@korvanta/utils';
import type { FilterState } from '@korvanta/utils/deals/filterState';

import { getCollectionCreator } from '../collectionTraits';
import type { CollectionRow } from './collectionRows';

/**
 * Shared, because a new empty array in each render would count as a change and rerun the layout
 * effect below.
 */
const NO_DEALS: ProductDeal[] = [];
const PICKS_PER_PAGE = 100;
const MOST_EXPLORED_DEALS = 100;

/** Loads a collection's deals, follows the filters, and keeps what a pressed deal's page goes on with. */
export function useCollectionDeals(
  selectedCollection: Collection,
  initialFilters: FilterState,
  scroller: RefObject<FlashListRef<CollectionRow> | null>,
) {
  const creator = getCollectionCreator(selectedCollection);
  const explores = !!creator?.showExploreSection;
  // Without an explore section the spread adds nothing, and the loader keeps its own defaults.
  // `??` lets a creator's maximum of 0 stand instead of turning it into 100.
  const list = useLoadDeals({
    selectedCollection,
    initialFilters,
    fallbackMode: explores ? 'explore' : 'onSearchQuery',
    ...(explores && {
      ignoreFiltersForMainDeals: true,
      limit: PICKS_PER_PAGE,
      maxFallbackTotalItems: creator.maxExploreTotalItems ?? MOST_EXPLORED_DEALS,
    }),
  });
  const { deals, hasMore, isReloading, continuationRef, fallbackContinuationRef } = list;
  const fallbackDeals = list.shouldShowFallbackDeals ? list.fallbackDeals : NO_DEALS;

  // A list for other filters starts at its top; the first one stands where it was left.
  const markPendingScrollReset = useScrollToTopOnReset(isReloading, () =>
    scroller.current?.scrollToOffset({ offset: 0, animated: false }),
  );
  useLoadOnFilterChange(list.loadDeals, markPendingScrollReset);
  useSpokenArrival(list);

  // The picks end in the middle of the list, where no scrolling asks whether more of them follow.
  const { loadMoreDeals } = list;
  // False while either load runs. When it turns true again with `hasMore` still set, the effect
  // asks for the next page, so the picks load to their end one page at a time.
  const mayHaveMorePicks = explores && hasMore && !list.loading && !list.isLoadingFallback;
  useEffect(() => {
    if (mayHaveMorePicks) void loadMoreDeals();
  }, [mayHaveMorePicks, loadMoreDeals]);

  const mainFunnel = useRef(NO_DEALS);
  const mainContinuation = useRef<FunnelContinuation | null>(null);
  const fallbackFunnel = useRef(NO_DEALS);
  // A layout effect runs before the new rows can be pressed, so the refs already match what is on
  // screen.
  useLayoutEffect(() => {
    // The main deals lead into the fallback ones only once they are complete: 30 deals and 10
    // fallback deals make a funnel of 40 that goes on with the fallback's continuation. While
    // `hasMore` is true it stays at the 30 and their own.
    const runsIntoFallback = !hasMore && fallbackDeals.length > 0;
    mainFunnel.current = runsIntoFallback ? [...deals, ...fallbackDeals] : deals;
    // Copies the value held at this moment. A continuation that changes alone does not rerun the
    // effect; the fallback funnel avoids this by passing on the ref itself.
    mainContinuation.current = (runsIntoFallback ? fallbackContinuationRef : continuationRef).current;
    fallbackFunnel.current = fallbackDeals;
  }, [deals, fallbackDeals, hasMore, continuationRef, fallbackContinuationRef]);

  return {
    ...list,
    fallbackDeals,
    explores,
    funnels: {
      main: { allDealsRef: mainFunnel, funnelContinuationRef: mainContinuation },
      fallback: { allDealsRef: fallbackFunnel, funnelContinuationRef: fallbackContinuationRef },
    },
  };
}
