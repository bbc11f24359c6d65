import { getLikeKey, getLikeMarketplaceId } from '@/lib/likes/likedEntries';
import { prefetchSearchDeals } from '@/lib/search/searchPrefetch';
import { api, getLastSearchCorrection } from '@korvanta/api';
import { type FilterInput, mergeFiltersWithDefaults } from '@korvanta/utils/deals/filterState';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { clearLastPageCache, loadLastPageFromCache } from '../homeLastPage';
import { DealListLoader } from './DealListLoader';
import type { DealListInputs } from './listInputs';

jest.mock('@/lib/analytics/seenPrincipal', () => ({ getSeenPrincipalHeaders: async () => ({}) }));
jest.mock('@korvanta/api', () => ({
  ...jest.requireActual('@korvanta/api'),
  api: { deals: { list: jest.fn(), getBrandSimilar: jest.fn() } },
  getLastSearchCorrection: jest.fn(),
  getLastFeedSlateId: () => 'slate-1',
}));

type Query = Record<string, string | undefined>;

const dealsFrom = (first: number, count = 20) =>
  Array.from(
    { length: count },
    (_, index) => ({ id: `B${first + index}`, asin: `B${first + index}` }) as ProductDeal,
  );
const pageOf = ({ page = '1' }: Query) => dealsFrom(Number(page) * 100);
const settle = () => new Promise((resolve) => setImmediate(resolve));

type Setting = Partial<Omit<DealListInputs, 'filters'>> & { filters?: FilterInput };

function openList(
  setting: Setting = {},
  answer: (query: Query) => ProductDeal[] | Promise<ProductDeal[]> = pageOf,
) {
  const queries: Query[] = [];
  jest.mocked(api.deals.list).mockImplementation(async (query) => {
    queries.push(query as Query);
    return answer(query as Query);
  });
  const track = jest.fn();
  const inputsOf = ({ filters, ...others }: Setting): DealListInputs => ({
    blockedStores: [],
    ranking: { exploreVariant: 'lgbm', isInExperiment: false },
    logsFeedSlates: true,
    track,
    ...others,
    filters: mergeFiltersWithDefaults(filters),
  });
  const loader = new DealListLoader(inputsOf(setting));
  const change = (changes: Setting) => {
    loader.setInputs(inputsOf({ ...setting, ...changes }));
    loader.followInputs();
  };
  return { loader, queries, track, change, state: loader.store.getState };
}

beforeEach(() => jest.mocked(getLastSearchCorrection).mockReturnValue(null));

test('the answer to an older question is dropped, and leaves the newer one loading', async () => {
  const answers: ((deals: ProductDeal[]) => void)[] = [];
  const { loader, state } = openList({}, () => new Promise((resolve) => answers.push(resolve)));
  const loads = [loader.loadDeals(1), loader.loadDeals(1)];
  await settle();
  answers[0]?.(dealsFrom(0));
  await loads[0];
  expect(state()).toMatchObject({ deals: [], loading: true });
  answers[1]?.(dealsFrom(50, 1));
  await loads[1];
  expect(state()).toMatchObject({ deals: [{ id: 'B50' }], loading: false });
});

test('a search that the shopper has left before its answer counts as none', async () => {
  const { loader, track } = openList({ filters: { searchQuery: 'kettle' } });
  const leave = loader.attachScreen();
  const load = loader.loadDeals(1);
  leave();
  await load;
  expect(track).not.toHaveBeenCalled();
});

test.each([
  ['recommended', 'lgbm'],
  ['priceAscending', 'recommended'],
])('the feed by %s is reported as ranked by %s', async (sortBy, feed_variant) => {
  const { loader, track } = openList({ filters: { sortBy } });
  await loader.loadDeals(1);
  expect(track).toHaveBeenCalledWith('feed_slate_view', expect.objectContaining({ feed_variant }));
});

test.each<[string, Setting, (query: Query) => ProductDeal[], number, boolean]>([
  ['nothing but repeats', {}, () => dealsFrom(0), 5, false],
  ['something new after repeats', {}, ({ page }) => dealsFrom(page === '3' ? 1 : 0), 3, true],
  ['an empty page', {}, ({ page }) => (page === '1' ? dealsFrom(0) : []), 2, false],
  ['short pages of all stores', {}, (query) => pageOf(query).slice(0, 7), 2, true],
  ['a short page of one store', { filters: { store: 'amazon' } }, () => dealsFrom(0, 19), 1, false],
  ['a blocked store', { filters: { store: 'ebay' }, blockedStores: ['ebay'] }, pageOf, 0, false],
])('paging through %s', async (_, setting, answer, requests, hasMore) => {
  const { loader, queries, state } = openList(setting, answer);
  await loader.loadDeals(1);
  await Promise.all([loader.loadMoreDeals(), loader.loadMoreDeals()]);
  expect(queries).toHaveLength(requests);
  expect(state()).toMatchObject({ hasMore, loading: false, isLoadingMore: false });
});

test.each([
  ['a few between two pages', 3, 0, 6],
  ['more than a page', 25, 0, 6],
  ['some while the next page is on its way', 0, 3, 7],
  ['some before and meanwhile', 3, 3, 7],
])('unliking %s leaves out no other liked deal', async (_, before, meanwhile, requests) => {
  let listed = dealsFrom(0, 70);
  const keysOf = (deals: ProductDeal[]) =>
    new Set(deals.map(({ asin }) => getLikeKey(asin, getLikeMarketplaceId({}))));
  let likes = { likedKeys: keysOf(listed), settled: Promise.resolve() };
  /** The hearts turn at once, and the backend hears of it later. */
  function unlikeFirst(count: number) {
    const left = listed.slice(count);
    likes = { likedKeys: keysOf(left), settled: settle().then(() => void (listed = left)) };
  }
  const { loader, queries, state } = openList(
    { likedOnly: true, getLikes: () => likes },
    async ({ page }) => {
      await settle();
      await settle();
      return listed.slice(20 * Number(page) - 20, 20 * Number(page));
    },
  );
  await loader.loadDeals(1);
  await loader.loadMoreDeals();
  if (before) unlikeFirst(before);
  const next = loader.loadMoreDeals();
  await settle();
  if (meanwhile) unlikeFirst(meanwhile);
  await next;
  while (state().hasMore) await loader.loadMoreDeals();
  expect(state().deals).toHaveLength(70);
  expect(queries).toHaveLength(requests);
});

test('a failure keeps the deals, unless they answer other filters', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  let isDown = false;
  const { loader, state, change } = openList({}, (query) =>
    isDown ? Promise.reject(new Error('down')) : pageOf(query),
  );
  await loader.loadDeals(1);
  isDown = true;
  await loader.refresh();
  expect(state()).toMatchObject({ hasError: true, isRefreshing: false, deals: { length: 20 } });
  change({ filters: { store: 'ebay' } });
  await loader.loadDeals(1);
  expect(state()).toMatchObject({ hasError: true, deals: [] });
  isDown = false;
  await loader.retry();
  expect(state()).toMatchObject({ hasError: false, hasMore: true, deals: { length: 20 } });
});

const OTHER_RANKING = { ranking: { exploreVariant: 'lgbm_b', isInExperiment: true } };

test.each<[string, number, Setting, Query | undefined]>([
  ['another ranking on the first page', 1, OTHER_RANKING, { page: '1', sortBy: 'lgbm_b' }],
  ['another ranking further down', 2, OTHER_RANKING, undefined],
  [
    'a newly blocked store',
    2,
    { blockedStores: ['amazon', 'ebay'] },
    { page: '1', store: 'walmart,bestbuy,target' },
  ],
])('what %s reloads', async (_, pages, changes, reload) => {
  const { loader, queries, change } = openList();
  for (let page = 1; page <= pages; page += 1) await loader.loadDeals(page);
  change(changes);
  change(changes);
  await settle();
  expect(queries.slice(pages)).toMatchObject(reload ? [reload] : []);
});

test.each([
  [true, 2],
  [false, null],
])('only the home feed keeps its page (%s)', async (savesHomeLastPage, page) => {
  await clearLastPageCache();
  await openList({ savesHomeLastPage }).loader.loadDeals(2);
  expect(await loadLastPageFromCache()).toBe(page);
});

test('a corrected search goes on corrected, until the shopper insists on what they typed', async () => {
  jest.mocked(getLastSearchCorrection).mockReturnValueOnce({ correctedQuery: 'kettle', mode: 'auto' });
  const { loader, queries, track, state } = openList({ filters: { searchQuery: 'Ketle ' } });
  await loader.loadDeals(1);
  await loader.loadMoreDeals();
  expect(state().searchCorrection).toMatchObject({ query: 'Ketle', correctedQuery: 'kettle' });
  await loader.searchInsteadFor('Ketle');
  await loader.loadMoreDeals();
  await loader.loadDeals(1);

  expect(queries.slice(1, 4).map(({ query, spellcheck }) => [query, spellcheck])).toEqual([
    ['kettle', undefined],
    ['Ketle ', 'false'],
    ['Ketle ', 'false'],
  ]);
  const reported = (name: string) =>
    track.mock.calls.filter(([event]) => event === name).map(([, facts]) => facts);
  expect(reported('performed_search').map((search) => search.trigger_reason)).toEqual([
    'organic',
    'spell_override',
    'organic',
  ]);
  expect(reported('search_results_page')[1].items[0]).toMatchObject({ asin: 'B200', served_rank: 21 });
});

test.each<[string, FilterInput, boolean, number]>([
  ['is taken for a plain search', {}, false, 1],
  ['is no answer to a search with a price', { priceRange: [0, 20] }, false, 2],
  ['counts as no request when it fails', {}, true, 2],
])('the early page %s', async (_, filters, fails, requests) => {
  const { loader, queries, state } = openList({ filters: { ...filters, searchQuery: 'TV' } }, (query) =>
    fails && queries.length === 1 ? Promise.reject(new Error('down')) : pageOf(query),
  );
  prefetchSearchDeals('TV ');
  await loader.loadDeals(1);
  expect(queries).toHaveLength(requests);
  // The loader has no early page for the second time.
  await loader.loadDeals(1);
  expect(queries[0]).toEqual({ ...queries.at(-1), maxPrice: undefined });
  expect(state().deals).toHaveLength(20);
});

describe('the fallback', () => {
  const initialFilters = mergeFiltersWithDefaults({ percentageOff: 30 });
  const selectedCollection = { slug: 'toys' };

  test('of a search looks in the collection first, then everywhere', async () => {
    const { loader, queries, state } = openList(
      {
        initialFilters,
        selectedCollection,
        fallbackMode: 'onSearchQuery',
        filters: { ...initialFilters, searchQuery: 'tv' },
      },
      (query) => (query.collectionSlug ? [] : pageOf(query)),
    );
    await loader.loadDeals(1);
    await settle();
    await loader.loadMoreDeals();
    expect(
      queries.slice(1).map(({ collectionSlug, percentOff, page }) => [collectionSlug, percentOff, page]),
    ).toEqual([
      ['toys', '30', '1'],
      [undefined, '0', '1'],
      [undefined, '0', '2'],
    ]);
    expect(state().fallbackDeals).toHaveLength(40);
  });

  test('goes on past a page of deals that already stand above', async () => {
    const { loader, state } = openList(narrowed, (query) =>
      !isFallback(query) && query.page !== '1' ? [] : pageOf(query),
    );
    await loader.loadDeals(1);
    await settle();
    expect(state()).toMatchObject({ fallbackPage: 3, isLoadingFallback: false });
  });

  const narrowed: Setting = {
    initialFilters,
    fallbackMode: 'always',
    filters: { ...initialFilters, percentageOff: 50 },
  };
  const isFallback = ({ percentOff }: Query) => percentOff === '30';

  test.each([
    ['what stands above', () => dealsFrom(0), 4],
    ['themselves', (query: Query) => dealsFrom(isFallback(query) ? 50 : 0), 5],
  ])('ends where its pages only repeat %s', async (_, answer, requests) => {
    const { loader, queries, state } = openList(narrowed, answer);
    await loader.loadDeals(1);
    for (let scrolls = 0; scrolls < 9; scrolls += 1) {
      await settle();
      await loader.loadMoreDeals();
    }
    expect(state()).toMatchObject({ hasMore: false, hasFallbackMore: false });
    expect(queries.filter(isFallback)).toHaveLength(requests);
  });

  test('asks for nothing more once the shopper has left', async () => {
    const { loader, queries } = openList(narrowed, () => dealsFrom(0));
    const leave = loader.attachScreen();
    await loader.loadDeals(1);
    leave();
    await settle();
    expect(queries).toHaveLength(2);
  });

  test('ends at its cap', async () => {
    const { loader, state } = openList(
      { initialFilters, selectedCollection, fallbackMode: 'explore', maxFallbackTotalItems: 40 },
      (query) => (query.collectionSlug ? [] : pageOf(query)),
    );
    await loader.loadDeals(1);
    await settle();
    await loader.loadMoreDeals();
    expect(state()).toMatchObject({ hasFallbackMore: false, fallbackDeals: { length: 40 } });
  });

  test('of a brand waits for the end of its own deals', async () => {
    const similar = jest
      .mocked(api.deals.getBrandSimilar)
      .mockResolvedValue({ deals: dealsFrom(900), nextPage: null });
    const { loader, state } = openList(
      { fallbackMode: 'always', filters: { brandName: 'Oskelle ' } },
      (query) => (query.page === '1' ? pageOf(query) : []),
    );
    await loader.loadDeals(1);
    expect(similar).not.toHaveBeenCalled();
    await loader.loadMoreDeals();
    await settle();
    expect(similar.mock.calls).toEqual([[{ brand: 'Oskelle', page: 1 }]]);
    expect(state()).toMatchObject({ hasFallbackMore: false, fallbackDeals: { length: 20 } });
  });
});
