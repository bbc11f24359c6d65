import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useRef } from 'react';

import { useJumpToRow } from '@/components/deal-list/useJumpToRow';
import { useLoadOnFilterChange } from '@/components/deal-list/useLoadOnFilterChange';
import { useSpokenArrival } from '@/components/deal-list/useSpokenArrival';
import { useFilters } from '@/hooks/useFilters';
import { useLoadDeals } from '@/hooks/useLoadDeals';

import type { SearchRoute } from './searchRoute';
import { type SearchResultRow, withoutRepeats } from './searchRows';

/** The deals of the screen's query and filters. Without anything to search for, nothing is asked. */
export function useSearchResults(
  route: SearchRoute,
  triggerReason: string | undefined,
  scroller: RefObject<FlashListRef<SearchResultRow> | null>,
) {
  const { searchQuery, brandName } = useFilters().values;
  const loadSeq = useRef(0);
  const list = useLoadDeals({
    loadSeq,
    triggerReason,
    initialFilters: route.ownFilters,
    fallbackMode: route.isScoped ? undefined : 'always',
  });
  const { deals, fallbackDeals, hasMore, loading, isReloading, shouldShowFallbackDeals } = list;
  const { loadDeals, loadMoreDeals, setFallbackDeals } = list;
  const hasSomethingToSearch = !!searchQuery.trim() || !!brandName.trim() || route.isScopedPromo;

  async function reload() {
    if (hasSomethingToSearch) return loadDeals(1);
    // The next query begins with skeletons, not with what an abandoned one found.
    loadSeq.current += 1;
    list.setDeals([]);
    list.setHasError(false);
    list.setLoading(true);
    setFallbackDeals([]);
  }
  useLoadOnFilterChange(reload, useJumpToRow(scroller, 0, isReloading));
  useSpokenArrival(list);
  useEffect(() => setFallbackDeals([]), [shouldShowFallbackDeals, setFallbackDeals]);

  // Where every deal of a page is hidden, there is nothing to scroll towards the next.
  const isStarved = hasSomethingToSearch && deals.length === 0 && hasMore && !loading;
  useEffect(() => {
    if (isStarved) void loadMoreDeals();
  }, [isStarved, loadMoreDeals]);

  const allDealsRef = useRef(deals);
  useEffect(() => {
    allDealsRef.current = withoutRepeats([...deals, ...fallbackDeals]);
  }, [deals, fallbackDeals]);

  return { ...list, searchQuery, brandName, hasSomethingToSearch, allDealsRef };
}
