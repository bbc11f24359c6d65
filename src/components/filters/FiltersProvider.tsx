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
  /** Taken once; a later change only moves what a reset goes back to. */
  defaultValues?: FilterInput;
  lockedFilters?: FilterLocks;
}

const hideFilters = {};

/** Holds the filters of one screen, for as long as it exists. */
export function FiltersProvider({ children, defaultValues, lockedFilters }: FiltersProviderProps) {
  const [state, setState] = useState(() => mergeFiltersWithDefaults(defaultValues));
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
  const resetFilters = useCallback(() => setState(mergeFiltersWithDefaults(defaultValues)), [defaultValues]);
  const canReset = useMemo(() => {
    const start = mergeFiltersWithDefaults(defaultValues);
    return JSON.stringify(state) !== JSON.stringify({ ...start, sortBy: state.sortBy });
  }, [state, defaultValues]);
  const filters = useMemo(
    () => ({
      values,
      collection,
      hideFilters,
      lockedFilters,
      canReset,
      setValues,
      resetFilters,
      setCollection,
    }),
    [values, collection, lockedFilters, canReset, setValues, resetFilters],
  );

  return <FiltersContext value={filters}>{children}</FiltersContext>;
}
