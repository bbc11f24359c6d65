import { useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { useStore } from 'zustand';

import { visibleDeals } from '@/lib/deals/blockedStores';
import { DealListLoader } from '@/lib/deals/loader/DealListLoader';
import { shouldShowFallback } from '@/lib/deals/loader/FallbackLoader';
import type { DealListInputs, DealListOptions } from '@/lib/deals/loader/listInputs';
import type { DealListState, DealListStore } from '@/lib/deals/loader/listState';
import { FEATURE_FLAG_KEYS } from '@korvanta/constants';
import { withoutKnownVariants } from '@korvanta/utils/deals/dealKeys';
import { haveFiltersChanged } from '@korvanta/utils/deals/filterState';

import { useAnalytics } from './useAnalytics';
import { useBlockedStores } from './useDealPreferences';
import { useFeatureFlag } from './useFeatureFlag';
import { useFeedRanking } from './useFeedRanking';
import { useFilters } from './useFilters';
import { useVisibleDeals } from './useVisibleDeals';

function settersOf(store: DealListStore) {
  const setter =
    <Name extends keyof DealListState>(name: Name) =>
    (value: DealListState[Name]) =>
      store.setState({ [name]: value });
  return {
    setDeals: setter('deals'),
    setCurrentPage: setter('currentPage'),
    setHasMore: setter('hasMore'),
    setIsLoadingMore: setter('isLoadingMore'),
    setIsRefreshing: setter('isRefreshing'),
    setHasError: setter('hasError'),
    setLoading: setter('loading'),
    setFallbackDeals: setter('fallbackDeals'),
    setFallbackPage: setter('fallbackPage'),
    setHasFallbackMore: setter('hasFallbackMore'),
  };
}

/**
 * The pages of the deals that the screen's filters ask for, without blocked stores and disliked products. The
 * screen says when to load; the list starts anew by itself only for other blocked stores or another ranking.
 *
 * Every function and ref stays the same for the screen's life and goes by the latest filters. `loadDeals(1)` is a
 * whole reload: page number, end of the list and failure need no resetting beside it.
 */
export function useLoadDeals(options: DealListOptions = {}) {
  const { values: filters } = useFilters();
  const blockedStores = useBlockedStores(options.likedOnly);
  const ranking = useFeedRanking();
  const { track } = useAnalytics();
  const logsFeedSlates = useFeatureFlag(FEATURE_FLAG_KEYS.FEED_SLATE_LOGGING) !== false;
  const inputs: DealListInputs = { ...options, filters, blockedStores, ranking, logsFeedSlates, track };

  const [loader] = useState(() => new DealListLoader(inputs));
  const [setters] = useState(() => settersOf(loader.store));
  const state = useStore(loader.store);

  const deals = useVisibleDeals(state.deals, options.likedOnly);
  const fallbackDeals = useMemo(
    () => withoutKnownVariants(deals, visibleDeals(state.fallbackDeals, blockedStores)),
    [deals, state.fallbackDeals, blockedStores],
  );
  const visibleDealsRef = useRef(deals);

  // A layout effect, so that it runs before the screen's own effects, which load.
  useLayoutEffect(() => {
    loader.setInputs(inputs);
    visibleDealsRef.current = deals;
  });
  useEffect(() => loader.followInputs());
  useEffect(() => loader.attachScreen(), [loader]);

  return {
    ...state,
    ...setters,
    deals,
    fallbackDeals,
    visibleDealsRef,
    continuationRef: loader.continuationRef,
    fallbackContinuationRef: loader.fallback.continuationRef,
    exploreVariant: ranking.exploreVariant,
    hasFiltersChanged: haveFiltersChanged(filters, options.initialFilters),
    shouldShowFallbackDeals: shouldShowFallback(inputs, state.deals.length === 0),
    loadDeals: loader.loadDeals,
    loadMoreDeals: loader.loadMoreDeals,
    refresh: loader.refresh,
    retry: loader.retry,
    searchInsteadFor: loader.searchInsteadFor,
    setNextSearchTriggerReason: loader.setNextSearchTriggerReason,
  };
}

export type DealList = ReturnType<typeof useLoadDeals>;
