import { type FilterState, NO_MAXIMUM_PRICE } from './filterState';
import { splitList } from '../texts';

/** The catalog's query for a list. Equal filters give the same text, which is kept and compared. */
export function buildBackendParamsFromFilters(filters: FilterState): URLSearchParams {
  const query = new URLSearchParams();
  const set = (name: string, value: string | number | boolean) => query.set(name, String(value));
  const setIfAny = (name: string, value: string | number | boolean) => value && set(name, value);
  const [minPrice, maxPrice] = filters.priceRange;

  set('percentOff', filters.percentageOff);
  set('sortBy', filters.sortBy);
  set('store', filters.store);
  if (filters.preferredSizes.length > 0) set('preferredSizes', JSON.stringify(filters.preferredSizes));
  setIfAny('condition', filters.condition);
  setIfAny('minPrice', minPrice);
  if (maxPrice !== NO_MAXIMUM_PRICE) set('maxPrice', maxPrice);
  if (filters.minRating > 0) set('minRating', filters.minRating);
  if (filters.minReviews > 0) set('minRatingsCount', filters.minReviews);
  if (filters.searchQuery) {
    set('query', filters.searchQuery);
    set('semantic_search', true);
  }
  setIfAny('categories', filters.categories.join('|'));
  setIfAny('brandName', filters.brandName);
  setIfAny('expiry_hours', filters.expiredAt);
  for (const [offer, isOn] of Object.entries(filters.specialOffers)) set(offer, isOn);
  setIfAny('lowestPrice3Months', filters.lowestPrice3Months);
  setIfAny('isAmazonChoice', filters.isAmazonChoice);
  setIfAny('subcategories', filters.activeSubcategories.join('|'));
  setIfAny('categoryPaths', filters.categoryPaths.join('|'));
  set('semantic_search', true);
  set('useStackingDiscount', true);
  return query;
}

function parseValue(name: string, text: string): string | string[] {
  switch (name) {
    case 'categories':
      // The comma in "Patio, Lawn & Garden" is part of one name.
      return splitList(text, text.includes('|') || text.includes(' & ') ? '|' : ',');
    case 'subcategories':
      return splitList(text, '|');
    case 'asins':
    case 'merchants':
    case 'types':
      return splitList(text, ',');
    default:
      return text;
  }
}

/** A list's query as the parameters of a request. */
export const parseQueryParamsToApiFormat = (query: URLSearchParams): Record<string, string | string[]> =>
  Object.fromEntries([...query].map(([name, text]) => [name, parseValue(name, text)]));
