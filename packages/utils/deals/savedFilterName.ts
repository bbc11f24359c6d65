import { DEAL_CATEGORY_VALUES } from '@korvanta/constants/dealCategories';

import { ownEntry } from '../ownEntry';
import { defaultFilters, type FilterState, NO_MAXIMUM_PRICE } from './filterState';
import { priceRangeText } from './priceRangeText';

/** The name that is suggested for a new set. Only the fallback is in the shopper's language. */
export function buildSavedFilterName(
  values: FilterState,
  fallback: string,
  currency = 'USD',
  locale = 'en',
): string {
  const { priceRange, percentageOff, sortBy } = values;
  const order = sortBy.replaceAll('_', ' ').replace(/^./, (letter) => letter.toUpperCase());
  const parts = [
    ...values.categories.map((category) => ownEntry(DEAL_CATEGORY_VALUES, category) ?? category),
    values.brandName,
    ...values.preferredSizes,
    percentageOff > 0 && `${percentageOff}% off`,
    (priceRange[0] !== 0 || priceRange[1] !== NO_MAXIMUM_PRICE) &&
      priceRangeText(priceRange, ' - ', currency, locale),
    order && sortBy !== defaultFilters.sortBy && `Sort by ${order}`,
    values.isAmazonChoice && "Amazon's Choice",
    values.lowestPrice3Months && 'Lowest in 3 months',
  ];
  return parts.filter(Boolean).join(', ') || fallback;
}
