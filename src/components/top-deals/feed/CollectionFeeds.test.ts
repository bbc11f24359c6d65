import { fetchDealsPageFromCatalog } from '@/lib/deals/fetchDealsPage';
import { createTopPicksSource, topPicksSource } from '@/lib/deals/topPicksSource';
import { useTopDealsUnreadStore } from '@/stores/top-deals-unread-store';
import type { Collection } from '@korvanta/api';
import { fetchCollectionItems } from '@korvanta/collections/catalog';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { toCategories } from './categories';
import { CollectionFeeds } from './CollectionFeeds';
import { countUnread } from './unreadTopDeals';

jest.mock('@korvanta/collections/catalog', () => ({ fetchCollectionItems: jest.fn() }));
jest.mock('@/lib/deals/fetchDealsPage', () => ({ fetchDealsPageFromCatalog: jest.fn() }));
jest.mock('@/lib/deals/getCollectionFilterParams', () => ({
  getCollectionFilterParams: async () => ({ categories: ['top'], specialOffers: {} }),
}));
jest.mock('@/lib/logger', () => ({ LOG_CONTEXTS: {}, logger: { error() {} } }));

const curated = jest.mocked(fetchCollectionItems);
const explore = jest.mocked(fetchDealsPageFromCatalog);
const SHOPPER = { blockedStores: [], exploreVariant: 'lgbm' };

const deals = (names: string) => [...names].map((id) => ({ id, asin: id, deal_hash: id }) as ProductDeal);
const page = (names: string, has_next = false) => ({ deals: deals(names), page: 1, has_next });
const serve = (...pages: string[]) =>
  curated.mockImplementation(async (_, { page: number = 1 } = {}) =>
    page(pages[number - 1]!, number < pages.length),
  );
/** An ended deal is written as a capital. */
const names = (feeds: CollectionFeeds) =>
  feeds
    .of('top')
    .deals.map(({ id, isExpired }) => (isExpired ? id.toUpperCase() : id))
    .join('');

async function opened(...pages: string[]) {
  serve(...pages);
  const feeds = new CollectionFeeds();
  await feeds.open('top');
  return feeds;
}

beforeEach(() => jest.resetAllMocks());

test('the top picks stand first, then the collections in their order, then the rest by slug', () => {
  const collections = [
    { slug: 'b', title: 'B' },
    { slug: 'a', title: 'A' },
    { slug: 'z', title: 'Z', typeOrderMap: { todays_top: 1 } },
    { slug: 'picks', title: 'Top Picks ', typeOrderMap: { todays_top: 9 } },
  ] as Collection[];
  expect(toCategories(collections).map(({ slug }) => slug)).toEqual(['picks', 'z', 'a', 'b']);
});

test('the explore feed follows the last curated page, skips what is known, and asks again after a failure', async () => {
  const feeds = await opened('ab', 'bc');
  await Promise.all([feeds.loadMore('top', SHOPPER), feeds.loadMore('top', SHOPPER)]);
  explore.mockRejectedValueOnce(new Error('down'));
  for (const known of ['ab', 'cdd'])
    explore.mockResolvedValueOnce(Object.assign(deals(known), { hasMore: true }));
  await feeds.loadMore('top', SHOPPER);
  expect(names(feeds)).toBe('abc');
  await feeds.loadMore('top', SHOPPER);

  expect([names(feeds), feeds.of('top').boundaryIndex]).toEqual(['abcd', 3]);
  expect(explore.mock.calls.map(([query]) => String(query))).toEqual(
    [1, 1, 2].map((number) => `page=${number}&limit=20`),
  );
  expect(await feeds.refresh('top', () => undefined)).toBe(false);
});

test('with every store blocked the feed ends without a request', async () => {
  const feeds = await opened('a');
  await feeds.loadMore('top', { ...SHOPPER, blockedStores: ['amazon'] });
  expect([feeds.of('top').explore?.hasMore, explore.mock.calls]).toEqual([false, []]);
});

test.each([
  ['that is gone keeps its place, as ended', 1, ['ax', 'yz'], 'aBx'],
  ['of a later page is found there', 3, ['xa', 'cd'], 'xacd'],
])('after a refresh, the deal on screen %s', async (_, position, pages, expected) => {
  const feeds = await opened('ab', 'cd');
  await feeds.loadMore('top', SHOPPER);
  const viewed = feeds.of('top').deals[position];
  serve(...pages);
  await feeds.refresh('top', () => viewed);
  expect(names(feeds)).toBe(expected);
  // While a card is on screen, the deal last seen is still the one of the first list.
  await feeds.refresh('top', () => viewed);
  expect(names(feeds)).toBe(expected);
});

test('a page that was asked for before a refresh is dropped', async () => {
  const feeds = await opened('ab', 'cd');
  let answer!: (late: ReturnType<typeof page>) => void;
  curated.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const late = feeds.loadMore('top', SHOPPER);
  serve('xy', 'z');
  await feeds.refresh('top', () => undefined);
  answer(page('cd'));
  await late;
  await feeds.loadMore('top', SHOPPER);
  expect(names(feeds)).toBe('xyz');
});

test('new top picks count from the first full list on, but not those of a blocked store', () => {
  const full = deals('abcdefghijklmnopqrstuvwxyz0123');
  countUnread(full.slice(1), []);
  expect(useTopDealsUnreadStore.getState().seenHashes.size).toBe(0);
  countUnread(full, []);
  countUnread([...full, ...deals('AB'), { ...deals('C')[0]!, platform: 'walmart' }], ['walmart']);
  expect(useTopDealsUnreadStore.getState().count).toBe(2);
});

test('the top picks of the start are there at once; a refresh brings them anew', async () => {
  serve('ab');
  await topPicksSource.get();
  const feeds = new CollectionFeeds();
  const shown = () => feeds.of('top_50').deals.map(({ id }) => id);
  await feeds.open('top_50');
  expect([shown(), curated.mock.calls.length]).toEqual([['a', 'b'], 1]);
  serve('bc');
  await feeds.refresh('top_50', () => undefined);
  expect(shown()).toEqual(['b', 'c']);
});

test('the top picks are kept five minutes, and calls at one time share a request', async () => {
  let time = 0;
  serve('a');
  const source = createTopPicksSource({ now: () => time });
  await Promise.all([source.get(), source.get({ forceRefresh: true })]);
  time = 299_999;
  await source.get();
  expect(curated).toHaveBeenCalledTimes(1);
  time = 300_000;
  expect((await source.get()).storedAt).toBe(300_000);
});
