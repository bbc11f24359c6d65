import { useMemo, useSyncExternalStore } from 'react';

import { useAuth } from '@/hooks/useAuth';
import { readSavedFilters, savedFiltersKey, writeSavedFilters } from '@/lib/savedFilters';
import { mmkv, readJson } from '@/lib/storage';
import { parseSavedFilters, type SavedFilter, withSavedFilter } from '@korvanta/utils/deals/savedFilters';

function subscribe(onChange: () => void): () => void {
  const subscription = mmkv.addOnValueChangedListener(onChange);
  return () => subscription.remove();
}

/** The sets of filters that this shopper keeps on this device, newest first. */
export function useSavedFilters() {
  const key = savedFiltersKey(useAuth().user?.id);
  const text = useSyncExternalStore(subscribe, () => mmkv.getString(key));
  const savedFilters = useMemo(
    () => parseSavedFilters(readJson({ getString: () => text }, key)),
    [key, text],
  );
  return {
    savedFilters,
    addSavedFilter: (set: SavedFilter) => writeSavedFilters(key, withSavedFilter(readSavedFilters(key), set)),
    removeSavedFilter: (removed: string) =>
      writeSavedFilters(
        key,
        readSavedFilters(key).filter(({ name }) => name !== removed),
      ),
  };
}
