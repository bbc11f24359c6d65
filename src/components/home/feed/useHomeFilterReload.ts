import { useEffect, useEffectEvent, useRef } from 'react';

import type { FilterState } from '@korvanta/utils/deals/filterState';

const UNWATCHED = ['searchQuery', 'subcategories', 'activeSubcategories', 'categoryPaths'];

/** Has the feed loaded at once, and again whenever a filter that it follows has changed. */
export function useHomeFilterReload(filters: FilterState, reload: (isFirst: boolean) => void): void {
  const watched = JSON.stringify(Object.entries(filters).filter(([name]) => !UNWATCHED.includes(name)));
  const loadedFor = useRef<string>(undefined);
  const load = useEffectEvent(reload);

  useEffect(() => {
    if (loadedFor.current !== watched) load(loadedFor.current === undefined);
    loadedFor.current = watched;
  }, [watched]);
}
