import type { FilterState } from './filterState';
import type { SavedFilterValues } from './savedFilters';

export const sanitizeActiveSubcategories = (active: string[] = [], allowed: string[] = []): string[] =>
  active.filter((name) => allowed.includes(name));

/** A set brings its chosen subcategory only to a screen that offers it, and never changes what is offered. */
export const scopeSavedFiltersToDestination = (
  { subcategories: _offeredThen, ...saved }: SavedFilterValues,
  offered: string[],
): Partial<FilterState> => ({
  ...saved,
  activeSubcategories: sanitizeActiveSubcategories(saved.activeSubcategories, offered),
});

const FIELDS_BY_LOCK = {
  categories: ['categories', 'categoryPaths'],
  maxPrice: ['priceRange'],
  expiredAt: ['expiredAt'],
  specialOffers: ['specialOffers'],
  brandName: ['brandName'],
  store: ['store'],
} as const;

type Lock = keyof typeof FIELDS_BY_LOCK;

/** What applying a set writes on a screen. What the screen has locked keeps its value. */
export function changeForSavedFilters(
  saved: SavedFilterValues,
  offeredSubcategories: string[],
  locks: Partial<Record<Lock, boolean>> = {},
): Partial<FilterState> {
  const change = scopeSavedFiltersToDestination(saved, offeredSubcategories);
  for (const [lock, fields] of Object.entries(FIELDS_BY_LOCK)) {
    if (locks[lock as Lock]) for (const field of fields) delete change[field];
  }
  return change;
}
