import { onlineManager } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';

import { useFocusedAppActivity } from '@/hooks/useFocusedAppActivity';
import { useLoadDeals } from '@/hooks/useLoadDeals';
import { clearLastPageCache, loadLastPageFromCache } from '@/lib/deals/homeLastPage';
import { afterFirstScreen } from '@/lib/navigation/afterFirstScreen';
import { queryClient } from '@/lib/queryClient';

import { retryShelves } from '../useRefreshCount';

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
 * The feed's deals, and the two ways to other ones: `reload` begins again, as a return to the app does, and
 * `handleRefresh` brings the page after the last one that was loaded.
 */
export function useHomeFeed(isHomeTab: boolean) {
  const list = useLoadDeals({ savesHomeLastPage: isHomeTab });
  const { deals, hasMore, loading, isReloading, hasError } = list;
  const { loadDeals, loadMoreDeals, refresh, retry } = list;
  const isPulling = useRef(false);

  function reload() {
    if (isHomeTab) void clearLastPageCache();
    void loadDeals(1);
  }

  async function handleRefresh() {
    if (isPulling.current) return;
    isPulling.current = true;
    if (isHomeTab) void refetchHistory();
    if (isHomeTab && hasError) retryShelves();
    // Other pages that show this feed have filters of their own, to which the tab's last page means nothing.
    await (isHomeTab ? refresh(((await loadLastPageFromCache()) ?? 0) + 1) : hasError ? retry() : refresh());
    isPulling.current = false;
  }

  // A failure takes the place of all deals, so without a network the feed asks for nothing by itself.
  function loadMoreWhileOnline() {
    if (onlineManager.isOnline()) void loadMoreDeals();
  }

  useFocusedAppActivity((event) => {
    if (event.type === 'network' ? event.isOnline : event.type === 'foreground' && onlineManager.isOnline()) {
      reload();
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
