import { mmkv, readJson } from '@/lib/storage';
import { STORAGE_KEYS_FILTERS } from '@korvanta/constants';
import { parseSavedFilters, type SavedFilter, withSavedFilter } from '@korvanta/utils/deals/savedFilters';

const { SAVED, SAVED_PREFIX } = STORAGE_KEYS_FILTERS;

/** The key of this shopper's saved filters. A member's filters survive a sign-out, and nobody else sees them. */
export const savedFiltersKey = (userId: string | undefined): string =>
  userId ? SAVED_PREFIX + userId : SAVED;

export const readSavedFilters = (key: string): SavedFilter[] => parseSavedFilters(readJson(mmkv, key));

export const writeSavedFilters = (key: string, sets: SavedFilter[]): void =>
  mmkv.set(key, JSON.stringify(sets));

/** What a guest has saved goes with them into their account. */
export function takeOverSavedFilters(userId: string): void {
  const saved = readSavedFilters(SAVED);
  if (saved.length === 0) return;
  const key = savedFiltersKey(userId);
  writeSavedFilters(key, saved.reduceRight(withSavedFilter, readSavedFilters(key)));
  mmkv.remove(SAVED);
}

/** For an account that is no more. */
export const forgetSavedFilters = (userId: string): void => void mmkv.remove(savedFiltersKey(userId));
