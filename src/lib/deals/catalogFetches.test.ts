import { MARKET_BOARD_FILTERS } from '@/lib/market-boards/boards';
import { reply, scriptFetch } from '@korvanta/api/testing/scriptedFetch';
import { mergeFiltersWithDefaults } from '@korvanta/utils/deals/filterState';
import { transformProductToProductDeal } from '@korvanta/utils/deals/listingDeal';

import { fetchDealsPageFromCatalog } from './fetchDealsPage';
import { getCollectionFilterParams } from './getCollectionFilterParams';
import { getLikedDeals } from './getLikedDeals';
import { loadLastPageFromCache, saveLastPageToCache } from './homeLastPage';

jest.mock('@/lib/analytics/seenPrincipal', () => ({
  getSeenPrincipalHeaders: async () => ({ 'X-Anonymous-Id': 'guest' }),
}));

const CURSOR = { rank: 20, score: 0.5, hash: 'h', value: 9 };
const BY_CURSOR = { cursorRank: '20', cursorScore: '0.5', cursorHash: 'h' };
const RANKED = { feedSource: 'explore', sortBy: 'lgbm', excludeSeen: 'true', ...BY_CURSOR };
const paramsOf = ({ url }: { url: string }) => Object.fromEntries(new URL(url).searchParams);

afterEach(() => jest.useRealTimers());

test.each([
  ['store=all', { ...RANKED, retailerMixVariant: 'control' }],
  ['store=walmart', RANKED],
  ['sortBy=discount', { feedSource: 'explore', cursorPagination: 'true', cursorValue: '9', ...BY_CURSOR }],
  ['sortBy=discount&brandName=Oskelle', { feedSource: 'explore' }],
  ['sortBy=newest', { feedSource: 'explore' }],
  ['query=tv', {}],
  ['platform=ebay', {}],
  ['collectionSlug=top_50', {}],
])('how the list of %s is ranked and paged', async (text, added) => {
  const requests = scriptFetch(() => reply([]));
  const query = new URLSearchParams(text);
  await fetchDealsPageFromCatalog(query, 'lgbm', CURSOR, false, 'control');
  expect(requests.map(paramsOf)).toEqual([{ ...Object.fromEntries(query), ...added }]);
  expect(requests[0]?.headers['x-anonymous-id']).toBe('excludeSeen' in added ? 'guest' : undefined);
});

test('the deals of the explore feed name its ranking, whatever list is loaded later', async () => {
  scriptFetch(() => reply([{ asin: 'A' }]));
  const pages = [];
  for (const query of ['', 'sortBy=newest', 'collectionSlug=top_50'])
    pages.push(await fetchDealsPageFromCatalog(new URLSearchParams(query), 'lgbm_b'));
  expect(pages.map(([deal]) => deal?.explore_variant)).toEqual(['lgbm_b', 'recommended', undefined]);
});

test('a personal feed keeps its session until its first page is asked for again', async () => {
  const requests = scriptFetch(() => reply([]));
  for (const page of '121') await fetchDealsPageFromCatalog(new URLSearchParams({ page }), 'personalized_a');
  const [first, second, anew] = requests.map((request) => paramsOf(request).feedSessionId);
  expect(second).toBe(first);
  expect(anew).not.toBe(first);
});

test('liked deals are asked for by product, a hundred at a time, and by hash at other retailers', async () => {
  const requests = scriptFetch(() => reply({}));
  const products = Array.from({ length: 150 }, (_, index) => ({ asin: `B${index}` }));
  await getLikedDeals([
    ...products,
    { asin: 'B1' },
    { asin: '7', deal_hash: 'walmart:7' },
    { deal_hash: 'Custom:1' },
    {},
  ]);
  expect(
    requests.map(({ url, body }) => [/asins|hashes/.exec(url)?.[0], JSON.parse(body as string).length]),
  ).toEqual([
    ['asins', 100],
    ['asins', 50],
    ['hashes', 2],
  ]);
});

test.each([
  ['name_brand::Oskelle', 'US', null, {}],
  ['ending_soon', 'CA', null, { percentageOff: 20, expiredAt: 12 }],
  ['toys', 'US', reply({}, 404), {}],
  ['promo_codes_only', 'US', reply({}, 404), MARKET_BOARD_FILTERS.top50_promo_codes],
  ['toys', 'US', reply({ has_coupon: 'false', store: 'nowhere' }), { specialOffers: { hasCoupon: false } }],
  [
    'toys',
    'US',
    reply({
      parameters: {
        max_price: '25',
        sort_by: 'newest',
        subcategories: 'A||B',
        category: 'Toys',
        min_rating: 'x',
      },
      raw_response: { selectedSubcategories: ['B'] },
    }),
    {
      priceRange: [0, 25] as [number, number],
      sortBy: 'newest',
      subcategories: ['A', 'B'],
      activeSubcategories: ['B'],
      categories: ['Toys'],
    },
  ],
] as const)('the filters of the collection %s in %s (%#)', async (slug, market, answer, filters) => {
  const requests = scriptFetch(() => answer?.clone() ?? reply({}));
  expect(await getCollectionFilterParams({ slug }, market)).toEqual(
    mergeFiltersWithDefaults(filters as object),
  );
  expect(requests.length > 0).toBe(answer !== null);
});

test('a product has a coupon only by its value, nothing of the wrong kind, and variants with its money', () => {
  const deal = transformProductToProductDeal({
    asin: 'A',
    image: 4 as never,
    is_lightning_deal: 1,
    is_amazon_choice: 1,
    currency: 'CAD',
    variants: [{ coupon_value: '5%' }],
  });
  expect(deal).toMatchObject({
    is_clip_coupon: false,
    image: undefined,
    is_lightning: true,
    is_amazon_choice: true,
    retail_price: -1,
    variants: [{ is_clip_coupon: true, currency: 'CAD' }],
  });
});

test('the last page of the home feed is good for a quarter of an hour', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  await saveLastPageToCache(4);
  jest.setSystemTime(Date.now() + 14 * 60_000);
  expect(await loadLastPageFromCache()).toBe(4);
  jest.setSystemTime(Date.now() + 2 * 60_000);
  expect(await loadLastPageFromCache()).toBeNull();
});
