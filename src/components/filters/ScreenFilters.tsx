import type { PropsWithChildren } from 'react';

import type { FilterLocks } from '@korvanta/filter-locks';
import type { FilterInput } from '@korvanta/utils/deals/filterState';
import { withoutUnset } from '@korvanta/utils/withoutUnset';

import { FiltersProvider } from './FiltersProvider';

interface ScreenFiltersProps extends PropsWithChildren {
  initialFilters?: FilterInput | null;
  /** What the link says; each of its fields wins over the screen's own. */
  urlParams?: FilterInput | null;
  lockedFilters?: FilterLocks;
}

/** Gives a screen filters of its own. For fresh starting values, give it another `key`. */
export function ScreenFilters({ children, initialFilters, urlParams, lockedFilters }: ScreenFiltersProps) {
  const defaultValues = { ...initialFilters, ...withoutUnset(urlParams ?? {}) };
  return (
    <FiltersProvider defaultValues={defaultValues} lockedFilters={lockedFilters}>
      {children}
    </FiltersProvider>
  );
}
