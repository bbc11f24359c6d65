import { countActiveFilters, type FilterInput, mergeFiltersWithDefaults } from './filterState';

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
