import { getLikedDeals } from '@/lib/deals/getLikedDeals';
import { queryClient } from '@/lib/queryClient';
import { mmkv } from '@/lib/storage';
import { reply, scriptFetch } from '@korvanta/api/testing/scriptedFetch';
import { getMarketplaceCapabilities } from '@korvanta/marketplace';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { createFavoritesFeed } from './createFavoritesFeed';
import { LikedDealsPager } from './LikedDealsPager';
import { parseLikesCache } from './likedEntries';
import { PressGuard } from './PressGuard';

jest.mock('@/lib/deals/getLikedDeals');

const US = getMarketplaceCapabilities('US').marketplace_id;
const FR = getMarketplaceCapabilities('FR').marketplace_id;
const like = { asin: 'A', marketplace_id: US, deal_hash: null };

beforeEach(() => jest.useFakeTimers());

test.each([
  ['a bare product is a like in the US', ['A'], [like]],
  [
    'an odd hash and a repeat are dropped',
    [
      { asin: 'A', deal_hash: 7 },
      { ...like, deal_hash: 'h' },
    ],
    [like],
  ],
  ['no list', { asin: 'A' }, undefined],
  ['an entry without a product', [like, {}], undefined],
  ['a marketplace of null', [{ ...like, marketplace_id: null }], undefined],
  ['an unknown marketplace', [{ ...like, marketplace_id: 'X' }], undefined],
  ['a beta market', [like, { ...like, marketplace_id: FR }], undefined],
])('the cache of likes: %s', (_, value, likes) => expect(parseLikesCache(value)).toEqual(likes));

describe('quick presses on one heart', () => {
  test.each([
    ['both saved', [true, true], false, 'set clear'],
    ['the first refused', [false, true], false, 'set'],
    ['the second refused', [true, false], true, 'set clear'],
    ['the first of three refused', [false, true, true], true, 'set set'],
    ['all three refused', [false, false, false], false, 'set set'],
  ])('%s', async (_, accepts, isMarked, requests) => {
    const guard = new PressGuard();
    const state = { shown: false, saved: false };
    const sent: string[] = [];
    const presses = accepts.map((isAccepted, index) => {
      const marks = (state.shown = !state.shown);
      async function send() {
        sent.push(marks ? 'set' : 'clear');
        // Side by side, a later request would arrive first.
        await new Promise((resolve) => setTimeout(resolve, 100 - 10 * index));
        if (!isAccepted) throw new Error('refused');
        state.saved = marks;
      }
      return guard.press({ key: 'A', marks, send, takeBack: () => (state.shown = !marks) });
    });
    await Promise.all([Promise.allSettled(presses), jest.runAllTimersAsync()]);
    expect([state, sent.join(' ')]).toEqual([{ shown: isMarked, saved: isMarked }, requests]);
  });

  test('an answer that a press has overtaken is asked for again once the press has settled', async () => {
    const guard = new PressGuard();
    const after = <Value>(ms: number, value: Value) =>
      new Promise<Value>((resolve) => setTimeout(resolve, ms, value));
    let rows = 'old';
    const apply = jest.fn();
    void guard.load(() => after(10, rows), apply, apply);
    void guard.press({
      key: 'A',
      marks: true,
      send: async () => (rows = await after(50, 'new')),
      takeBack: apply,
    });
    await jest.runAllTimersAsync();
    expect(apply.mock.calls).toEqual([['new']]);
  });

  test('a failed load is tried again by itself until it succeeds or the shopper leaves', async () => {
    const ask = jest
      .fn(async () => 'rows')
      .mockRejectedValueOnce('down')
      .mockRejectedValueOnce('down');
    const [apply, fail] = [jest.fn(), jest.fn()];
    void new PressGuard().load(ask, apply, fail);
    await jest.advanceTimersByTimeAsync(30_000);
    expect([fail.mock.calls.length, apply.mock.calls]).toEqual([2, [['rows']]]);

    const left = new PressGuard();
    void left.load(ask.mockRejectedValue('down'), apply, fail);
    await jest.advanceTimersByTimeAsync(0);
    left.close();
    await jest.runAllTimersAsync();
    expect(ask).toHaveBeenCalledTimes(4);
  });
});

describe('the pages of liked deals', () => {
  const references = Array.from({ length: 50 }, (_, index) => ({
    asin: `A${index}`,
    deal_hash: `h${index}`,
  }));
  const catalog = jest.mocked(getLikedDeals);
  const asked = () => catalog.mock.calls.map(([chunk]) => chunk.length);
  const dealOf = (asin: unknown) =>
    ({
      id: asin,
      asin,
      marketplace_id: asin === 'A1' ? FR : US,
      expired_at: asin === 'A2' ? '2020-01-01T00:00:00Z' : null,
    }) as ProductDeal;

  beforeEach(() => {
    queryClient.clear();
    mmkv.getAllKeys().forEach((key) => mmkv.remove(key));
    catalog.mockReset().mockImplementation(async (chunk) => chunk.map(({ asin }) => dealOf(asin)).reverse());
  });

  test('come in the order of the likes, survive a failure, and are asked for once', async () => {
    const pager = new LikedDealsPager('mia', 'US');
    await pager.show(references);
    expect(pager.store.getState().deals.slice(0, 2)).toMatchObject([{ asin: 'A0' }, { asin: 'A3' }]);

    catalog.mockRejectedValueOnce(new Error('down'));
    await pager.loadMore();
    await pager.loadMore();
    expect(pager.store.getState()).toMatchObject({ error: true, deals: { length: 22 } });

    await pager.load();
    await pager.show([{ asin: 'NEW', deal_hash: null }, ...references]);
    await pager.loadMore();
    expect(pager.store.getState()).toMatchObject({ error: false, loading: false, deals: { length: 49 } });
    expect(asked()).toEqual([24, 24, 24, 1, 2]);
  });

  test('are passed over in growing steps while all their deals have ended', async () => {
    catalog.mockImplementation(async (chunk) =>
      chunk.filter(({ asin }) => asin === 'A100' || asin === 'A199').map(({ asin }) => dealOf(asin)),
    );
    const pager = new LikedDealsPager('mia', 'US');
    await pager.show(Array.from({ length: 200 }, (_, index) => ({ asin: `A${index}`, deal_hash: null })));
    expect(pager.store.getState()).toMatchObject({ loading: false, deals: [{ asin: 'A100' }] });
    await pager.loadMore();
    expect(pager.store.getState().deals).toMatchObject([{ asin: 'A100' }, { asin: 'A199' }]);
    expect(asked()).toEqual([24, 48, 96, 24, 8]);
  });

  test.each([
    ['the same likes', 'mia', references, 22],
    ['another first page', 'mia', references.slice(1), 0],
    ['another shopper', 'theo', references, 0],
  ])('start from the device after a restart: %s', async (_, owner, likes, shown) => {
    await new LikedDealsPager('mia', 'US').show(references);
    queryClient.clear();
    const pager = new LikedDealsPager(owner, 'US');
    const loading = pager.show(likes);
    expect(pager.store.getState()).toMatchObject({ settled: shown > 0, deals: { length: shown } });
    await loading;
  });
});

test('the feed pages by its cursor, one page at a time, and ends without one', async () => {
  let answer = () => reply({ page: 1, has_more: true, next_cursor: 'c1' });
  const requests = scriptFetch(() => answer());
  const feed = createFavoritesFeed({ filterQuery: '', excludeLiked: false });
  const settle = (...loads: Promise<void>[]) =>
    Promise.all([...loads, jest.advanceTimersByTimeAsync(30_000)]);
  await settle(feed.loadPage(1));
  answer = () => reply({}, 500);
  await settle(feed.loadMore());
  expect(feed.store.getState()).toMatchObject({ error: null, paginationError: expect.anything() });

  requests.length = 0;
  answer = () => reply({ page: 2, has_more: true });
  await settle(feed.loadMore(), feed.loadMore());
  await settle(feed.loadMore());
  expect(requests.map(({ url }) => new URL(url).searchParams.get('cursor'))).toEqual(['c1']);
});
