import { legacyStore } from '@/lib/platform/legacyStore';
import { reply, scriptFetch } from '@korvanta/api/testing/scriptedFetch';
import { getExactStoreMatch, matchStores } from '@korvanta/constants/searchableStores';

import {
  addToSearchHistory,
  clearSearchHistory,
  getSearchHistory,
  removeFromSearchHistory,
} from './searchHistory';
import { resolveSearchIntent } from './searchIntent';

test.each([
  ['am', [], undefined],
  ['ama', ['amazon'], undefined],
  ['e b', ['ebay'], undefined],
  [' Best   Buy ', ['bestbuy'], 'bestbuy'],
  ['best buy tv', [], undefined],
  ['walmart', [], undefined],
])('"%s" suggests %p and opens %p, where all but Walmart are open', (query, suggested, opened) => {
  const stores = ['all', 'amazon', 'bestbuy', 'ebay'];
  expect(matchStores(query, stores).map(({ key }) => key)).toEqual(suggested);
  expect(getExactStoreMatch(query, stores)?.key).toBe(opened);
});

describe('the history', () => {
  beforeEach(() => legacyStore.clear());

  test('keeps the newest three of each market, however fast they come', async () => {
    for (const query of ['a', 'b', ' c ', 'B', 'b', ' ']) void addToSearchHistory(query, 'US');
    void addToSearchHistory('toque', 'CA');
    expect(await getSearchHistory('US')).toEqual(['b', 'B', 'c']);
    void removeFromSearchHistory('B', 'US');
    expect(await getSearchHistory('US')).toEqual(['b', 'c']);
    await clearSearchHistory('US');
    expect(await legacyStore.getAllKeys()).toEqual(['@search_history:CA']);
  });

  test.each(['{', '{}', '[null, {"query": 3}]'])('begins afresh after %s', async (damaged) => {
    await legacyStore.setItem('@search_history', damaged);
    expect(await getSearchHistory('US')).toEqual([]);
    await addToSearchHistory('tv', 'US');
    expect(await getSearchHistory('US')).toEqual(['tv']);
  });
});

describe('a typed query', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  const parsed = (parameters: object) => ({ success: true, parameters });

  test.each([
    [
      'is a brand that is found first',
      { query: 'velmora', from: 'home' },
      'Velmora',
      10,
      parsed({}),
      { from: 'home', brandName: 'Velmora' },
    ],
    [
      'is words when the brand comes late',
      { query: 'velmora' },
      'Velmora',
      900,
      parsed({}),
      { searchQuery: 'velmora' },
    ],
    [
      'is words when the name differs',
      { query: 'oak and ash' },
      'Oak & Ash',
      10,
      parsed({}),
      { searchQuery: 'oak and ash' },
    ],
    [
      'is words when it is an everyday word',
      { query: 'ninja' },
      'Ninja',
      10,
      parsed({}),
      { searchQuery: 'ninja' },
    ],
    [
      'stays in its category',
      { query: 'velmora', category: 'Toys' },
      'Velmora',
      10,
      parsed({}),
      { category: 'Toys', searchQuery: 'velmora' },
    ],
    [
      'loses its price to the filter',
      { query: 'tv under 50 dollars' },
      '',
      10,
      parsed({ query: 'tv dollars', max_price: 50 }),
      { searchQuery: 'tv', maxPrice: '50' },
    ],
    [
      'hands on every filter, but not what a list does anyway',
      { query: 'cheapest 4 star tv' },
      '',
      10,
      parsed({
        query: 'tv',
        sort_by: 'priceAscending',
        percent_off: 0,
        min_rating: 4,
        min_ratings_count: 5000,
        has_coupon: true,
        has_price_drop: false,
        max_price: null,
      }),
      {
        searchQuery: 'tv',
        sortBy: 'priceAscending',
        minRating: '4',
        minReviews: '5000',
        hasPriceDrop: 'false',
      },
    ],
    [
      'keeps a number that is no price',
      { query: 'iphone 15 plus under $900' },
      '',
      10,
      parsed({ query: 'iphone 15 plus', max_price: 900 }),
      { searchQuery: 'iphone 15 plus', maxPrice: '900' },
    ],
    [
      'loses a price without a currency',
      { query: 'laptop 500 and up' },
      '',
      10,
      parsed({ query: 'laptop 500 and up', min_price: 500 }),
      { searchQuery: 'laptop', minPrice: '500' },
    ],
    [
      'that is only a price stays',
      { query: 'under $50' },
      '',
      10,
      parsed({ query: ' ', max_price: 50 }),
      { searchQuery: 'under $50', maxPrice: '50' },
    ],
    [
      'is searched as typed when the parser fails',
      { query: ' tv under $5 ' },
      '',
      10,
      { success: false },
      { searchQuery: 'tv under $5' },
    ],
  ])('%s', async (_, intent, brand_name, brandMs, parse, params) => {
    scriptFetch(async ({ url }) => {
      const isParse = url.includes('/parse');
      await new Promise((resolve) => setTimeout(resolve, isParse ? 300 : brandMs));
      return reply(isParse ? parse : { brand_name });
    });
    const resolving = resolveSearchIntent(intent);
    await jest.advanceTimersByTimeAsync(1000);
    expect((await resolving).params).toEqual(params);
  });
});
