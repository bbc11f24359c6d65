import { mmkv, readJson } from '@/lib/storage';
import { STORAGE_KEYS_FILTERS } from '@korvanta/constants';
import { parseSavedFilters, type SavedFilter } from '@korvanta/utils/deals/savedFilters';

const { SAVED, SAVED_PREFIX } = STORAGE_KEYS_FILTERS;

/** The key of this shopper's saved filters. A member's filters survive a sign-out, and nobody else sees them. */
export const savedFiltersKey = (userId: string | undefined): string =>
  userId ? SAVED_PREFIX + userId : SAVED;

export const readSavedFilters = (key: string): SavedFilter[] => parseSavedFilters(readJson(mmkv, key));

export const writeSavedFilters = (key: string, sets: SavedFilter[]): void =>
  mmkv.set(key, JSON.stringify(sets));

/** Nothing gets lost: beside another set of its name, the guest's gets a number. */
function withGuestSet(sets: SavedFilter[], guest: SavedFilter): SavedFilter[] {
  let { name } = guest;
  for (let number = 2; ; number++) {
    const own = sets.find((set) => set.name === name);
    if (!own) return [{ ...guest, name }, ...sets];
    if (JSON.stringify(own.filters) === JSON.stringify(guest.filters)) return sets;
    name = `${guest.name} (${number})`;
  }
}

/** What a guest has saved goes with them into their account. */
export function takeOverSavedFilters(userId: string): void {
  const saved = readSavedFilters(SAVED);
  if (saved.length === 0) return;
  const key = savedFiltersKey(userId);
  writeSavedFilters(key, saved.reduceRight(withGuestSet, readSavedFilters(key)));
  mmkv.remove(SAVED);
}

/** For an account that is no more. */
export const forgetSavedFilters = (userId: string): void => void mmkv.remove(savedFiltersKey(userId));
