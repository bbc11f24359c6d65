import { createContext, useContext } from 'react';

import type { Collection } from '@korvanta/api';
import { FEATURE_FLAG_KEYS } from '@korvanta/constants';
import type { FilterLocks } from '@korvanta/filter-locks';
import type { FilterState } from '@korvanta/utils/deals/filterState';

import { useFeatureFlag } from './useFeatureFlag';

export interface Filters {
  /** The same object until something changes. A store that the market hides reads as "all". */
  values: FilterState;
  collection: Collection | null;
  hideFilters: Readonly<Record<string, boolean>>;
  lockedFilters?: FilterLocks;
  /** Changes these fields of the latest state; `specialOffers` is replaced as a whole. */
  setValues(partial: Partial<FilterState>): void;
  /** Back to the screen's own filters. */
  resetFilters(): void;
  /** What a reset would change: which deals are listed, no more than their order, or nothing. */
  resetChanges: 'deals' | 'order' | null;
  setCollection(collection: Collection | null): void;
}

export const FiltersContext = createContext<Filters | null>(null);

/** The filters of the screen around the caller. */
export function useFilters(): Filters {
  const filters = useContext(FiltersContext);
  if (!filters) throw new Error('useFilters must be used within a FiltersProvider');
  return filters;
}

export const useSizeFilterEnabled = (): boolean => useFeatureFlag(FEATURE_FLAG_KEYS.SIZE_FILTER) === true;
