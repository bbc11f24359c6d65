import { useEffect, useEffectEvent, useRef } from 'react';

import { useFilters } from '@/hooks/useFilters';
import type { DealList } from '@/hooks/useLoadDeals';
import { buildBackendParamsFromFilters } from '@korvanta/utils/deals/dealListQuery';

/** Loads the first page at once, and again whenever the filters ask the catalog something else, or the key changes. */
export function useLoadOnFilterChange(
  loadDeals: DealList['loadDeals'],
  onReload?: () => void,
  reloadKey = '',
): void {
  const query = buildBackendParamsFromFilters(useFilters().values).toString() + reloadKey;
  const loadedQuery = useRef<string>(undefined);
  const load = useEffectEvent((isFirst: boolean) => {
    void loadDeals(1);
    if (!isFirst) onReload?.();
  });

  useEffect(() => {
    if (loadedQuery.current !== query) load(loadedQuery.current === undefined);
    loadedQuery.current = query;
  }, [query]);
}
