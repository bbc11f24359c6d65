import { useMemo, useSyncExternalStore } from 'react';

import { mmkv, readJson } from '@/lib/storage';
import { STORAGE_KEYS_FILTERS } from '@korvanta/constants';
import { parseSavedFilters, type SavedFilter, withSavedFilter } from '@korvanta/utils/deals/savedFilters';

const KEY = STORAGE_KEYS_FILTERS.SAVED;

const read = () => parseSavedFilters(readJson(mmkv, KEY));
const write = (sets: SavedFilter[]) => mmkv.set(KEY, JSON.stringify(sets));

const addSavedFilter = (set: SavedFilter) => write(withSavedFilter(read(), set));
const removeSavedFilter = (name: string) => write(read().filter((set) => set.name !== name));

function subscribe(onChange: () => void): () => void {
  const subscription = mmkv.addOnValueChangedListener((key) => key === KEY && onChange());
  return () => subscription.remove();
}

/** The sets of filters that are kept on this device, newest first. */
export function useSavedFilters() {
  const text = useSyncExternalStore(subscribe, () => mmkv.getString(KEY));
  const savedFilters = useMemo(() => parseSavedFilters(readJson({ getString: () => text }, KEY)), [text]);
  return { savedFilters, addSavedFilter, removeSavedFilter };
}
