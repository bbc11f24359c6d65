import { fetchDealsPageFromCatalog } from '@/lib/deals/fetchDealsPage';
import { getLikeKey, getLikeMarketplaceId } from '@/lib/likes/likedEntries';
import { useDislikesStore } from '@/stores/dislikes-store';
import { useLikesStore } from '@/stores/likes-store';
import { api } from '@korvanta/api';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { FunnelFeed } from './FunnelFeed';
import type { FunnelRequest } from './funnelRequest';
import { VariantCache } from './VariantCache';
import { createSimilarDeals } from '../more/createSimilarDeals';

jest.mock('@/lib/deals/fetchDealsPage', () => ({
  fetchDealsPageFromCatalog: jest.fn(),
  dealsOfAnswer: (answer: unknown) => answer,
}));
jest.mock('@/lib/logger', () => ({ LOG_CONTEXTS: {}, logger: { warn() {}, error() {} } }));
jest.useFakeTimers();

const pages = jest.mocked(fetchDealsPageFromCatalog);
const byHash = jest.spyOn(api.deals, 'getByHash');
const similar = jest.spyOn(api.deals, 'getSimilar');
const variants = jest.spyOn(api.deals, 'getVariantsByHashes');
const favorites = jest.spyOn(api.favorites, 'feed');

const deal = (asin: string, fields?: Partial<ProductDeal>) =>
  ({ id: '', asin, deal_hash: `#${asin}`, new_price: 5, ...fields }) as ProductDeal;
const deals = (...asins: string[]) => asins.map((asin) => deal(asin));
const many = (count: number) => Array.from({ length: count }, (_, index) => deal(`d${index}`));
const seed = deal('seed');
const wait = (milliseconds = 0) => jest.advanceTimersByTimeAsync(milliseconds);
const queries = () => pages.mock.calls.map(([query]) => query.toString());

async function open(request: Partial<FunnelRequest> = {}) {
  const feed = new FunnelFeed({ market: 'US', dealHash: '#seed', ...request }, new VariantCache());
  const stop = feed.start();
  await wait();
  const state = feed.store.getState;
  return {
    feed,
    stop,
    state,
    slides: () => state().items.map(({ deal, origin }) => `${origin} ${deal.asin}`),
  };
}

beforeEach(() => {
  jest.clearAllTimers();
  [pages, byHash, similar, variants].forEach((fake) => fake.mockReset());
  pages.mockResolvedValue([]);
  byHash.mockResolvedValue(seed);
  similar.mockResolvedValue(deals('like'));
  useDislikesStore.setState(useDislikesStore.getInitialState());
});

test('a link gives the seed, deals like it, then the feed without repeats and without deals that have no price', async () => {
  pages.mockResolvedValueOnce([...deals('seed', 'like', 'a', 'a'), deal('free', { new_price: 0 })]);
  const { feed, slides, state } = await open();
  expect(slides()).toEqual(['seed seed', 'similar like', 'fyp a']);
  await feed.loadMore();
  expect([queries(), state().hasMore]).toEqual([['page=1&limit=20', 'page=2&limit=20'], false]);
});

test('a pressed deal stands with the rest of its list, also when the catalog does not know it', async () => {
  byHash.mockRejectedValue(new Error('down'));
  const initialFeed = [...many(35), seed, deal('after')];
  const { slides, state } = await open({ requestedDeal: seed, initialFeed, exploreQuery: 'sortBy=new' });
  expect([slides(), state().error]).toEqual([['seed seed', 'contextual after'], null]);
  expect(queries()).toEqual(['sortBy=new&page=3&limit=20']);
  expect((await open()).state()).toMatchObject({ error: 'down', isLoading: false });
});

test('a deal that its shelf lists without an ASIN gets the one of the catalog, and does not come again', async () => {
  pages.mockResolvedValueOnce(deals('seed', 'a'));
  const requestedDeal = deal('', { deal_hash: '#seed' });
  const { slides } = await open({ requestedDeal, initialFeed: [requestedDeal] });
  expect(slides()).toEqual(['seed seed', 'fyp a']);
});

const LAST_PAGE = { page: 1, per_page: 20, has_more: false, next_cursor: null };
/** The fourth page of a list comes next, and the favorites' recommendations after its last. */
const LIST = {
  nextPage: 4,
  cursor: null,
  exploreVariant: 'b',
  isCollectionPage: true,
  tail: {
    kind: 'favorites_feed',
    filterQuery: '',
    excludeLiked: true,
    active: false,
    cursor: null,
    hasMore: true,
  },
} as const;

test('a list goes on where it stopped, then with the favorites', async () => {
  favorites.mockResolvedValue({ ...LAST_PAGE, deals: deals('fav') });
  const continuation = { ...LIST, query: 'limit=9' };
  const { slides } = await open({
    requestedDeal: seed,
    initialFeed: [seed],
    continuation,
    collectionSlug: 'x',
  });
  expect([queries(), slides()]).toEqual([['limit=9&page=4'], ['seed seed', 'fyp fav']]);
});

test('only the deal that was asked for may be hidden or of a blocked store', async () => {
  useDislikesStore.setState({ dislikedAsins: new Set(['seed', 'c']) });
  const walmart = (asin: string) => deal(asin, { platform: 'walmart' });
  byHash.mockResolvedValue(walmart('seed'));
  similar.mockResolvedValue([walmart('like')]);
  pages.mockResolvedValueOnce([walmart('a'), deal('b'), deal('c')]);
  const { slides } = await open({
    continuation: {
      query: 'store=amazon,walmart',
      nextPage: 2,
      cursor: null,
      exploreVariant: 'b',
      isCollectionPage: false,
    },
    getBlockedStores: () => ['walmart'],
  });
  expect([slides(), queries()]).toEqual([['seed seed', 'fyp b'], ['store=amazon&page=1']]);
});

test('the list of liked deals goes on with those of blocked stores, and without them after its end', async () => {
  const walmart = (asin: string) => deal(asin, { platform: 'walmart' });
  pages.mockResolvedValueOnce([walmart('a')]);
  favorites.mockResolvedValue({ ...LAST_PAGE, deals: [walmart('b')] });
  const continuation = { ...LIST, query: 'store=all&likedOnly=true' };
  const request = { requestedDeal: seed, initialFeed: [seed], continuation };
  const { feed, slides } = await open({ ...request, getBlockedStores: () => ['walmart'] });
  await feed.loadMore();
  expect([slides(), queries()[0]]).toEqual([['seed seed', 'fyp a'], 'store=all&likedOnly=true&page=4']);
});

test('after an unlike, the liked deals go on with the one that has moved up, and not with those before the pressed one', async () => {
  const liked = [...many(19), seed];
  const likedKeys = new Set(many(18).map(({ asin }) => getLikeKey(asin, getLikeMarketplaceId({}))));
  useLikesStore.setState({ likedKeys });
  pages.mockResolvedValueOnce([...many(18), deal('a'), deal('b')]);
  const continuation = { ...LIST, query: 'likedOnly=true', nextPage: 2, readLikes: liked };
  const { slides } = await open({ requestedDeal: seed, initialFeed: liked, continuation });
  expect([slides(), queries()]).toEqual([['seed seed', 'fyp a', 'fyp b'], ['likedOnly=true&page=1']]);
});

test('a collection that fails gives way to similar deals and the general feed', async () => {
  pages.mockRejectedValueOnce(new Error('gone'));
  const { feed, slides, state } = await open({ collectionSlug: 'toys' });
  await feed.loadMore();
  expect([slides(), state().isCollectionFallback]).toEqual([['seed seed', 'similar like'], true]);
  expect(queries()).toEqual([
    'page=1&limit=20&collectionSlug=toys&showCommissionAndCC=true',
    'page=1&limit=20',
  ]);
});

test('a failed page keeps the slides and is tried three more times, but not once the page is gone', async () => {
  pages.mockRejectedValue(new Error('down'));
  const { slides } = await open();
  await wait(60_000);
  expect([slides().length, queries()]).toEqual([2, Array(4).fill('page=1&limit=20')]);
  (await open()).stop();
  await wait(60_000);
  expect(pages).toHaveBeenCalledTimes(5);
});

test('a brand opens on its deal, and once filtered at the top of its feed', async () => {
  pages.mockResolvedValue(deals('a'));
  expect((await open({ brand: 'Ardisse' })).slides()).toEqual(['seed seed', 'fyp a']);
  const { slides, state } = await open({
    brand: 'Ardisse',
    brandFilterQuery: 'maxPrice=9',
    filtersChanged: true,
  });
  expect([slides(), state().hasMore]).toEqual([['fyp a'], false]);
  expect(queries()[1]).toBe('maxPrice=9&page=1&limit=20&brandName=Ardisse');
});

test('variants load near the shopper, once, and a swapped slide can be swapped back', async () => {
  const initialFeed = [seed, ...many(25).map((each) => ({ ...each, num_variations: 3 }))];
  variants.mockImplementation(async (batch) =>
    Object.fromEntries(batch.map(({ deal_hash }) => [deal_hash, deals('B', 'C')])),
  );
  const { feed, state } = await open({ requestedDeal: seed, initialFeed });
  feed.trackActiveIndex(10);
  await wait();
  expect(variants.mock.calls.map(([batch]) => batch.length)).toEqual([19, 6]);

  feed.swapDeal(1, deal('B'));
  expect(state().items[1]?.deal).toMatchObject({
    asin: 'B',
    num_variations: 3,
    variants: [{ asin: 'C' }, { asin: 'd0' }],
  });
});

test('similar deals grow by twelve, are remembered, and never show for a later deal', async () => {
  const loader = createSimilarDeals();
  const { loadSimilar, loadMoreSimilar } = loader.getState();
  similar.mockImplementation(async ({ limit }) => many(Math.min(limit ?? 0, 20)));
  await loadSimilar(seed);
  await loadMoreSimilar(seed);
  const late = loadSimilar(deal('other'));
  await Promise.all([loadSimilar(seed), late, loadMoreSimilar(seed)]);
  expect(loader.getState().similarItems).toHaveLength(20);
  expect(similar.mock.calls.map(([{ limit }]) => limit)).toEqual([12, 24, 12]);

  const nameless = (deal_hash: string) => deal('', { deal_hash });
  similar.mockResolvedValue([nameless('one'), nameless('two')]);
  await loadSimilar(nameless('one'));
  expect(loader.getState().similarItems).toEqual([nameless('two')]);
});

test('similar deals are looked for until one may be shown', async () => {
  const { loadSimilar } = createSimilarDeals(({ asin }) => asin === 'd15').getState();
  similar.mockImplementation(async ({ limit }) => many(limit ?? 0));
  await loadSimilar(seed);
  expect(similar.mock.calls.map(([{ limit }]) => limit)).toEqual([12, 24]);
});

test('a variant that has a slide of its own trades places with the deal on screen', async () => {
  const { feed, slides } = await open();
  feed.swapDeal(0, deal('like'));
  expect(slides()).toEqual(['seed like', 'similar seed']);
});
