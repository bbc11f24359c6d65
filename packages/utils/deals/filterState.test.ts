import { buildBackendParamsFromFilters, parseQueryParamsToApiFormat } from './dealListQuery';
import {
  countActiveFilters,
  defaultFilters,
  haveFiltersChanged,
  mergeFiltersWithDefaults,
  togglePromoCodesOnly,
  type FilterInput,
} from './filterState';

const queryOf = (filters: FilterInput) => buildBackendParamsFromFilters(mergeFiltersWithDefaults(filters));

test('the default filters give the query that lists are kept and compared by', () => {
  expect(queryOf({}).toString()).toBe(
    'percentOff=0&sortBy=recommended&store=all&condition=new&hasCoupon=true&hasPromoCode=true' +
      '&hasLightningDeal=true&hasBrandDeal=false&hasPriceDrop=true&hasSubscribeAndSave=true' +
      '&semantic_search=true&useStackingDiscount=true',
  );
});

test.each<[string, FilterInput, Record<string, string>]>([
  ['a least price alone', { priceRange: [10, 999] }, { minPrice: '10' }],
  ['a highest price of nothing', { priceRange: [0, 0] }, { maxPrice: '0' }],
  ['a blank search', { searchQuery: ' ' }, { query: ' ' }],
  ['categories', { categories: ['Tech', 'Toys & Games'] }, { categories: 'Tech|Toys & Games' }],
  [
    'chosen subcategories only',
    { subcategories: ['A', 'B'], activeSubcategories: ['B'] },
    { subcategories: 'B' },
  ],
  [
    'ratings',
    { minRating: 4.5, minReviews: 50, minRatingsCount: 7 },
    { minRating: '4.5', minRatingsCount: '50' },
  ],
  [
    'sizes and hours',
    { preferredSizes: ['M'], expiredAt: 3 },
    { preferredSizes: '["M"]', expiry_hours: '3' },
  ],
  ['one offer off', { specialOffers: { hasCoupon: false } }, { hasCoupon: 'false' }],
  ['an unknown store and condition', { store: 'amazon,walmart', condition: 'used' }, {}],
  ['a field without a value', { sortBy: undefined }, {}],
])('what %s changes in the query', (_, filters, changes) => {
  expect(Object.fromEntries(queryOf(filters))).toEqual({ ...Object.fromEntries(queryOf({})), ...changes });
});

test.each([
  ['categories', 'Tech|Books', ['Tech', 'Books']],
  ['categories', 'Tech, Books', ['Tech', 'Books']],
  ['categories', 'Patio, Lawn & Garden', ['Patio, Lawn & Garden']],
  ['categories', ' ', []],
  ['subcategories', 'Bath, Body|Hair', ['Bath, Body', 'Hair']],
  ['asins', 'A, B,', ['A', 'B']],
  ['percentOff', '20', '20'],
])('%s "%s" as a parameter', (name, text, value) => {
  expect(parseQueryParamsToApiFormat(new URLSearchParams({ [name]: text }))).toEqual({ [name]: value });
});

test.each<[FilterInput, boolean]>([
  [{ categories: ['B', 'A'], searchQuery: 'tv', store: 'ebay', condition: 'renewed' }, false],
  [{ categories: ['A'] }, true],
  [{ priceRange: [0, 50] }, true],
  [{ sortBy: 'newest' }, true],
  [{ specialOffers: { hasWalmartCash: false } }, true],
])('whether %j leaves the filters of a screen', (change, isChanged) => {
  const initial = mergeFiltersWithDefaults({ categories: ['A', 'B'] });
  expect(haveFiltersChanged(mergeFiltersWithDefaults({ ...initial, ...change }), initial)).toBe(isChanged);
});

test('promo codes on and off gives the former offers, subscriptions as they were', () => {
  const offers = { ...defaultFilters.specialOffers, hasSubscribeAndSave: false };
  const promoOnly = togglePromoCodesOnly(offers);
  expect(Object.keys(promoOnly).filter((name) => promoOnly[name])).toEqual(['hasPromoCode']);
  expect(togglePromoCodesOnly(promoOnly)).toEqual(offers);
});

test.each<[FilterInput, number]>([
  [{ sortBy: 'newest', searchQuery: 'kettle', specialOffers: { isUnheardOf: true } }, 0],
  [{ categories: ['Tech'], activeSubcategories: ['Cables'] }, 1],
  [
    {
      priceRange: [0, 50],
      store: 'walmart',
      minReviews: 5,
      maxRatingsCount: 10,
      specialOffers: { hasCoupon: false },
    },
    4,
  ],
])('%j has %i groups of filters', (filters, count) =>
  expect(countActiveFilters(mergeFiltersWithDefaults(filters))).toBe(count),
);
