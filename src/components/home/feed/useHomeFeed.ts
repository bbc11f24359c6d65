import { onlineManager } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';

import { useFilters } from '@/hooks/useFilters';
import { useFocusedAppActivity } from '@/hooks/useFocusedAppActivity';
import { useLoadDeals } from '@/hooks/useLoadDeals';
import { clearLastPageCache, loadLastPageFromCache } from '@/lib/deals/homeLastPage';
import { afterFirstScreen } from '@/lib/navigation/afterFirstScreen';
import { queryClient } from '@/lib/queryClient';
import { defaultFilters } from '@korvanta/utils/deals/filterState';

import { retryShelves } from '../useRefreshCount';

/** Whoever comes back to a younger list finds it as it was. */
const PLACE_KEPT_MS = 30 * 60_000;

const refetchHistory = () =>
  import('@/lib/history/userHistoryQuery').then(
    ({ refetchUserHistoryQueries }) => refetchUserHistoryQueries(queryClient),
    () => {},
  );

/** If this code does not load, the search page asks by itself. */
const warmSearch = () =>
  void afterFirstScreen()
    .then(() => import('@/lib/search/searchDiscoveryPrefetch'))
    .then(
      (search) => search.prefetchSearchDiscovery(),
      () => {},
    );

/**
 * The feed's deals, and the two ways to other ones: `reload` begins again, as a return to the app does unless the
 * shopper is among the deals, and `handleRefresh` brings the page after the last one that was loaded.
 */
export function useHomeFeed(isHomeTab: boolean, isAmongDeals: () => boolean) {
  const { sortBy } = useFilters().values;
  const list = useLoadDeals({ savesHomeLastPage: isHomeTab });
  const { deals, hasMore, loading, isReloading, hasError } = list;
  const { loadDeals, loadMoreDeals, refresh, retry } = list;
  const isPulling = useRef(false);
  const begunAt = useRef(0);
  const hasMissedEnd = useRef(false);

  function reload(isKept?: () => boolean) {
    if (isHomeTab) void clearLastPageCache();
    void loadDeals(1, false, isKept);
  }

  async function handleRefresh() {
    if (isPulling.current) return;
    isPulling.current = true;
    if (isHomeTab) void refetchHistory();
    if (isHomeTab && hasError) retryShelves();
    // Other pages that show this feed have filters of their own, to which the tab's last page means nothing. And
    // whoever sorts by price is looking for the first ones.
    const goesOn = isHomeTab && sortBy === defaultFilters.sortBy;
    await (goesOn ? refresh(((await loadLastPageFromCache()) ?? 0) + 1) : hasError ? retry() : refresh());
    isPulling.current = false;
  }

  // A failure takes the place of all deals, so without a network the feed asks for nothing by itself.
  function loadMoreWhileOnline() {
    hasMissedEnd.current = !onlineManager.isOnline();
    if (!hasMissedEnd.current) void loadMoreDeals();
  }

  const firstDeal = deals[0];
  useEffect(() => {
    begunAt.current = Date.now();
  }, [firstDeal]);

  useFocusedAppActivity((event) => {
    if (event.type === 'network' ? event.isOnline : event.type === 'foreground' && onlineManager.isOnline()) {
      // Asked once more when the fresh deals are there: by then, the shopper may have gone down among the former ones.
      const isKept = () => !hasError && Date.now() - begunAt.current < PLACE_KEPT_MS && isAmongDeals();
      if (!isKept()) reload(isKept);
      else if (hasMissedEnd.current) loadMoreWhileOnline();
      if (isHomeTab) void refetchHistory();
    }
  });

  // Where every deal of a page is hidden, there is nothing to scroll towards the next.
  const isStarved = deals.length === 0 && hasMore && !loading && !isReloading;
  useEffect(() => {
    if (isStarved) void loadMoreDeals();
  }, [isStarved, loadMoreDeals]);

  const warmsSearch = isHomeTab && deals.length > 0;
  useEffect(() => {
    if (warmsSearch) warmSearch();
  }, [warmsSearch]);

  return { ...list, loadMoreDeals: loadMoreWhileOnline, reload, handleRefresh };
}
