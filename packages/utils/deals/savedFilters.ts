import { isRecord } from '../isRecord';
import { defaultFilters, type FilterInput, type FilterState, mergeFiltersWithDefaults } from './filterState';
import { isStoreFilter } from './storeFilters';

/** The search text and the store belong to a screen, and are not kept. */
const SAVED_FIELDS = [
  'preferredSizes',
  'condition',
  'categories',
  'subcategories',
  'activeSubcategories',
  'categoryPaths',
  'sortBy',
  'priceRange',
  'percentageOff',
  'specialOffers',
  'isAmazonChoice',
  'minRating',
  'minReviews',
  'minRatingsCount',
  'maxRatingsCount',
  'expiredAt',
  'lowestPrice3Months',
  'brandName',
] as const;

type SavedField = (typeof SAVED_FIELDS)[number];

export type SavedFilterValues = Pick<FilterState, SavedField> & { store?: string };

export interface SavedFilter {
  name: string;
  filters: SavedFilterValues;
}

export const pickSavedFilters = (values: FilterState): SavedFilterValues =>
  Object.fromEntries(SAVED_FIELDS.map((field) => [field, values[field]])) as SavedFilterValues;

function fits(field: SavedField, value: unknown): boolean {
  // Both give way to the default.
  if (value == null || field === 'condition') return true;
  const model = defaultFilters[field];
  if (field === 'priceRange')
    return Array.isArray(value) && value.length === 2 && value.every(Number.isFinite);
  if (Array.isArray(model)) return Array.isArray(value) && value.every((entry) => typeof entry === 'string');
  if (isRecord(model)) return isRecord(value) && Object.values(value).every((on) => typeof on === 'boolean');
  return typeof value === typeof model;
}

/** The sets in what was stored, each complete. An entry of the wrong form is left out. */
export function parseSavedFilters(stored: unknown): SavedFilter[] {
  if (!Array.isArray(stored)) return [];
  return stored.filter(isRecord).flatMap(({ name, filters }) => {
    if (typeof name !== 'string' || !name.trim() || !isRecord(filters)) return [];
    if (!SAVED_FIELDS.every((field) => fits(field, filters[field]))) return [];
    const given = Object.fromEntries(Object.entries(filters).filter(([, value]) => value !== null));
    const { store } = filters;
    const values = pickSavedFilters(mergeFiltersWithDefaults(given as FilterInput));
    return [{ name, filters: isStoreFilter(store) ? { ...values, store } : values }];
  });
}

/** A set of the same name is replaced in its place; a new one comes first. */
export const withSavedFilter = (sets: SavedFilter[], set: SavedFilter): SavedFilter[] =>
  sets.some(({ name }) => name === set.name)
    ? sets.map((other) => (other.name === set.name ? set : other))
    : [set, ...sets];
