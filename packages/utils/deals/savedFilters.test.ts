import { filtersMatchSaved, hasActiveFilters, hasPanelFilters } from './filterComparison';
import { type FilterInput, mergeFiltersWithDefaults as filters } from './filterState';
import { buildSavedFilterName } from './savedFilterName';
import { parseSavedFilters, pickSavedFilters, withSavedFilter } from './savedFilters';
import { changeForSavedFilters } from './savedFilterScope';

const set = (name: string, values: FilterInput = {}) => ({
  name,
  filters: pickSavedFilters(filters(values)),
});

test('what is stored is completed, and entries of the wrong form are left out', () => {
  const stored = [
    null,
    { name: 'no filters' },
    { name: ' ', filters: {} },
    { name: 'list', filters: { categories: 'Tech' } },
    { name: 'pair', filters: { priceRange: [5] } },
    { name: 'number', filters: { percentageOff: '20' } },
    {
      name: 'Tech',
      filters: { categories: ['Tech'], condition: 'used', brandName: null, searchQuery: 'tv' },
    },
  ];
  expect(parseSavedFilters(stored)).toEqual([set('Tech', { categories: ['Tech'] })]);
  expect(parseSavedFilters({ name: 'Tech', filters: {} })).toEqual([]);
});

test('a known name is replaced in its place, a new one comes first', () => {
  const sets = [set('Books'), set('Tech')];
  const cheap = set('Tech', { percentageOff: 50 });
  expect(withSavedFilter(sets, cheap)).toEqual([sets[0], cheap]);
  expect(withSavedFilter(sets, set('tech'))).toEqual([set('tech'), ...sets]);
});

test.each<[FilterInput, FilterInput, boolean]>([
  [{ preferredSizes: ['S', 'M'] }, { preferredSizes: ['M', 'S'] }, true],
  [{ store: 'walmart', searchQuery: 'tv' }, {}, true],
  [{ priceRange: [5, 100] }, { priceRange: [100, 5] }, false],
  [{ specialOffers: { hasWalmartCash: false } }, {}, false],
])('%j matches the set %j: %s', (values, saved, matches) =>
  expect(filtersMatchSaved(filters(values), saved)).toBe(matches),
);

test.each<[FilterInput, Parameters<typeof hasPanelFilters>[1], boolean, boolean]>([
  [{ store: 'walmart' }, {}, false, false],
  [{ minRating: 4, subcategories: ['Audio'] }, {}, true, false],
  [{ sortBy: 'newest' }, {}, true, false],
  [{ sortBy: 'newest' }, { includeSorting: true }, true, true],
  [{ brandName: 'Velmora' }, { isBrandLocked: true }, true, false],
  [{ priceRange: [0, 0] }, {}, true, true],
  [{ specialOffers: { hasSubscribeAndSave: false } }, {}, true, true],
])('%j under %j is active as a set: %s, in the panel: %s', (values, options, asSet, inPanel) => {
  expect(hasActiveFilters(filters(values))).toBe(asSet);
  expect(hasPanelFilters(filters(values), options)).toBe(inPanel);
});

test.each<[FilterInput, string]>([
  [{ condition: 'renewed', expiredAt: 3 }, 'Saved search'],
  [
    { categories: ['Tech', 'home_kitchen'], percentageOff: 20, sortBy: 'lgbm_b' },
    'Tech, Home & Kitchen, 20% off, Sort by Lgbm b',
  ],
  [
    { brandName: 'Velmora', preferredSizes: ['M'], priceRange: [10, 999], lowestPrice3Months: true },
    'Velmora, M, $10 - $999, Lowest in 3 months',
  ],
  [{ priceRange: [1500, 999] }, '$1500+'],
])('%j is named "%s"', (values, name) =>
  expect(buildSavedFilterName(filters(values), 'Saved search')).toBe(name),
);

test('a set leaves alone what the screen offers and what it has locked', () => {
  const saved = set('Audio', {
    subcategories: ['Audio', 'TV'],
    activeSubcategories: ['TV'],
    percentageOff: 20,
  });
  const screen = filters({
    subcategories: ['Audio'],
    categories: ['Books'],
    categoryPaths: ['Books/Crime'],
    priceRange: [0, 50],
    expiredAt: 3,
    brandName: 'Velmora',
    specialOffers: { hasCoupon: false },
  });
  const locks = { categories: true, maxPrice: true, expiredAt: true, brandName: true, specialOffers: true };
  expect({ ...screen, ...changeForSavedFilters(saved.filters, ['Audio'], locks) }).toEqual({
    ...screen,
    percentageOff: 20,
  });
  expect(changeForSavedFilters(saved.filters, ['TV'])).toMatchObject({
    activeSubcategories: ['TV'],
    expiredAt: 0,
  });
});
