import { type PropsWithChildren, useCallback, useMemo, useState } from 'react';

import { type Filters, FiltersContext, useSizeFilterEnabled } from '@/hooks/useFilters';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { useIsAdmin } from '@/stores/user-profile-store';
import type { FilterLocks } from '@korvanta/filter-locks';
import { isRetailerVisible } from '@korvanta/marketplace';
import {
  type FilterInput,
  type FilterState,
  mergeFiltersWithDefaults,
} from '@korvanta/utils/deals/filterState';
import { DEFAULT_STORE_FILTER, parseStoreSelection } from '@korvanta/utils/deals/storeFilters';
import { withoutUnset } from '@korvanta/utils/withoutUnset';

interface FiltersProviderProps extends PropsWithChildren {
  /** What a reset goes back to. */
  defaultValues?: FilterInput;
  /** Taken once, where the screen starts with more than its own filters. */
  startValues?: FilterInput;
  lockedFilters?: FilterLocks;
}

const hideFilters = {};

/** Holds the filters of one screen, for as long as it exists. */
export function FiltersProvider({
  children,
  defaultValues,
  startValues = defaultValues,
  lockedFilters,
}: FiltersProviderProps) {
  const [state, setState] = useState(() => mergeFiltersWithDefaults(startValues));
  const [collection, setCollection] = useState<Filters['collection']>(null);
  const market = useMarketplaceCapabilities();
  const isAdmin = useIsAdmin();
  const isSizeFilterEnabled = useSizeFilterEnabled();

  // What is hidden stays in the state, and comes back when the market or the flag allows it.
  const hidesStore = !parseStoreSelection(state.store).every((key) =>
    isRetailerVisible(market, key, isAdmin),
  );
  const hidesSizes = !isSizeFilterEnabled && state.preferredSizes.length > 0;
  const values = useMemo(
    () => ({
      ...state,
      ...(hidesStore && { store: DEFAULT_STORE_FILTER }),
      ...(hidesSizes && { preferredSizes: [] }),
    }),
    [state, hidesStore, hidesSizes],
  );

  const setValues = useCallback(
    (partial: Partial<FilterState>) =>
      setState((current) => {
        const next = { ...current, ...withoutUnset(partial) };
        return JSON.stringify(next) === JSON.stringify(current) ? current : next;
      }),
    [],
  );
  // The subcategories on offer are no filter, and stay.
  const { subcategories } = state;
  const reset = useMemo(
    () => ({ ...mergeFiltersWithDefaults(defaultValues), subcategories }),
    [defaultValues, subcategories],
  );
  const resetFilters = useCallback(() => setState(reset), [reset]);
  const resetChanges = useMemo<Filters['resetChanges']>(() => {
    if (JSON.stringify(state) !== JSON.stringify({ ...reset, sortBy: state.sortBy })) return 'deals';
    return state.sortBy === reset.sortBy ? null : 'order';
  }, [state, reset]);
  const filters = useMemo(
    () => ({
      values,
      collection,
      hideFilters,
      lockedFilters,
      resetChanges,
      setValues,
      resetFilters,
      setCollection,
    }),
    [values, collection, lockedFilters, resetChanges, setValues, resetFilters],
  );

  return <FiltersContext value={filters}>{children}</FiltersContext>;
}
