import type { FeedCardRow } from '@/components/interstitials/feedCardRows';
import { SEARCHABLE_STORES } from '@korvanta/constants/searchableStores';
import { mergeFiltersWithDefaults } from '@korvanta/utils/deals/filterState';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { buildLandingRows } from './landing/landingRows';
import { filtersForNewQuery, readSearchRoute } from './results/searchRoute';
import { buildSearchRows, type SearchProgress } from './results/searchRows';
import { highlightText } from './suggestions/highlightText';

test.each([
  ['iPhone Pro Max', 'pro max', 'iPhone [Pro] [Max]'],
  ['abc', 'a ab', '[a]bc'],
  ['3x5 or 3.5', '3.5 (', '3x5 or [3.5]'],
  ['Lamp Lava', 'la', '[La]mp [La]va'],
  ['Lamp', '  ', 'Lamp'],
])('"%s" for "%s" reads %s', (text, query, marked) => {
  expect(
    highlightText(text, query)
      .map((piece) => (piece.isMatch ? `[${piece.text}]` : piece.text))
      .join(''),
  ).toBe(marked);
});

test.each([
  [false, ['amazon', 'home', 'Ama', 'recent', 'words', 'Amara']],
  [true, ['recent', 'words']],
])('suggestions, within a category: %p', (isScoped, texts) => {
  const hits = {
    query: 'ama ',
    matchedStores: [SEARCHABLE_STORES[0]],
    matchedCollections: ['harlid_reports', 'home'].map((slug) => ({ slug, title: slug })),
    matchedBrands: [{ brand_name: 'Amara' }, { brand_name: 'Ama' }],
    filteredRecentSearches: ['recent'],
    suggestions: ['words'],
  };
  expect(buildLandingRows(hits, isScoped).map(({ text }) => text)).toEqual(texts);
});

test.each([
  [{ minPrice: '20', min_price: '5', maxPrice: '0' }, { startFilters: { priceRange: [20, 999] } }],
  [{ min_price: '-5', maxPrice: 'cheap', max_price: '40' }, { startFilters: { priceRange: [0, 40] } }],
  [
    { percentOff: '50', minRating: '4.5', minReviews: '5000', sortBy: 'discount', hasCoupon: 'false' },
    {
      startFilters: {
        percentageOff: 50,
        minRating: 4.5,
        minReviews: 5000,
        sortBy: 'discount',
        specialOffers: { hasCoupon: false, hasPriceDrop: true },
      },
    },
  ],
  [
    { percentOff: '500', minRating: '9', minReviews: 'many', sortBy: 'cheap', hasCoupon: 'no' },
    { startFilters: mergeFiltersWithDefaults() },
  ],
  [
    { searchQuery: '  ', color: 'red;' },
    { startFilters: { searchQuery: '' }, color: '#fff', lockedFilters: undefined },
  ],
  [
    { brandName: 'Velmora', color: '#03a', from: 'brands,search' },
    { color: '#0033aa', lockedFilters: { brandName: true }, isFromBrands: true },
  ],
  [
    { category: 'Books', has_promo_code: 'true' },
    { isScopedPromo: true, ownFilters: { store: 'amazon', categories: ['Books'] } },
  ],
  [
    { category: 'Books|Toys & Games' },
    { isScoped: true, startFilters: { categories: ['Books', 'Toys & Games'] } },
  ],
])('the address %j', (params, route) => expect(readSearchRoute(params)).toMatchObject(route));

test('a new query drops the former filters, but not the place nor what is locked', () => {
  const { startFilters, lockedFilters } = readSearchRoute({
    category: 'Books',
    has_promo_code: 'true',
    minPrice: '5',
  });
  const parsed = {
    query: 'maps',
    min_price: 10,
    max_price: 20,
    min_ratings_count: 50,
    has_promo_code: false,
  };
  expect(
    filtersForNewQuery('maps from 10 to 20', parsed, { ...startFilters, minRating: 4 }, lockedFilters),
  ).toEqual({
    ...startFilters,
    searchQuery: 'maps',
    priceRange: [10, 20],
    minReviews: 50,
  });
});

const deal = [{ id: 'a' } as ProductDeal];
const cards = [{ _type: 'card', position: 0 } as FeedCardRow];
const fallback = { shouldShowFallbackDeals: true, fallbackDeals: deal };

test.each<[string, Partial<SearchProgress>, string]>([
  ['the first load', { loading: true }, 'loader'],
  ['nothing found', {}, 'empty'],
  ['a failure', { hasError: true, deals: deal }, 'error'],
  ['a reload', { deals: deal, loading: true, isReloading: true }, 'filterLoading listItem'],
  ['a next page', { deals: deal, loading: true }, 'listItem'],
  ['narrowed results', { ...fallback, deals: deal, hasMore: true }, 'listItem moreFromBrand listItem'],
  ['a brand with more to come', { ...fallback, deals: deal, hasMore: true, brandName: 'V' }, 'listItem'],
  ['results with a card', { ...fallback, deals: deal, cards }, 'listItem card moreFromBrand listItem'],
  ['only fallback deals', { ...fallback, cards }, 'dealsFromBrand listItem'],
  ['fallback deals of former filters', { fallbackDeals: deal }, 'empty'],
])('the rows of %s', (_, progress, types) => {
  const rows = buildSearchRows({
    cards: [],
    searchQuery: 'tv',
    brandName: '',
    hasSomethingToSearch: true,
    searchCorrection: null,
    deals: [],
    fallbackDeals: [],
    loading: false,
    isReloading: false,
    isLoadingFallback: false,
    hasError: false,
    hasMore: false,
    shouldShowFallbackDeals: false,
    ...progress,
  });
  expect(rows.map(({ _type }) => _type).join(' ')).toBe(`summary dealFilters ${types}`);
});
