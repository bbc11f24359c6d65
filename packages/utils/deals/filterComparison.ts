import { defaultFilters, type FilterInput, type FilterState, mergeFiltersWithDefaults } from './filterState';
import { pickSavedFilters } from './savedFilters';

/** What a saved set would hold, as text in which the order within a list plays no part. */
const normalForm = (values: FilterState) =>
  JSON.stringify(pickSavedFilters(values), (field, value) =>
    Array.isArray(value) && field !== 'priceRange' ? [...value].sort() : value,
  );

export const filtersMatchSaved = (values: FilterState, saved: FilterInput): boolean =>
  normalForm(values) === normalForm(mergeFiltersWithDefaults(saved));

/** Whether a set saved now would differ from the defaults. */
export const hasActiveFilters = (values: FilterState): boolean => !filtersMatchSaved(values, defaultFilters);

const KINDS_OF_SAVING = ['hasCoupon', 'hasPromoCode', 'hasLightningDeal', 'hasPriceDrop'];

/** Whether the panel shows something to clear or to save. The store is not such a thing. */
export function hasPanelFilters(
  values: FilterState,
  { includeSorting = false, isBrandLocked = false },
): boolean {
  const differs = (field: keyof FilterState) => String(values[field]) !== String(defaultFilters[field]);
  const fields = [
    'priceRange',
    'percentageOff',
    'isAmazonChoice',
    'lowestPrice3Months',
    'expiredAt',
    'preferredSizes',
    'condition',
    'categories',
    'activeSubcategories',
  ] as const;
  return (
    fields.some(differs) ||
    (!isBrandLocked && differs('brandName')) ||
    (includeSorting && differs('sortBy')) ||
    KINDS_OF_SAVING.some((offer) => !values.specialOffers[offer]) ||
    values.specialOffers.hasSubscribeAndSave === false
  );
}
