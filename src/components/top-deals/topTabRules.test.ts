import { mmkv } from '@/lib/storage';
import { setSelectedMarket } from '@korvanta/marketplace';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { buildDealsListRows, findPlaceRow } from './dealsListRows';
import { resolveCuratedJumpTarget } from './hints/curatedJump';
import { evaluateNotificationDisplay } from './routing/displayVerdict';
import { findRoutedCollection, findRoutedDeal, readRoutingRequest } from './routing/routingRequest';
import { createDwellTracker } from './screen/dwellTracker';
import { createScrollPositionStorage } from './screen/storedPosition';
import type { CardBetweenDeals } from './useCardsBetweenDeals';

jest.useFakeTimers();

const DEALS = ['a', 'b', 'c'].map((name) => ({ asin: name.toUpperCase(), deal_hash: name }) as ProductDeal);

test.each([
  ['the deal, not its position', { fromHomeCarousel: 'true', dealHash: 'c', dealIndex: '0' }, 2],
  [
    'no deal in place of one that is missing',
    { fromHomeCarousel: 'true', dealHash: 'x', dealIndex: '1' },
    -1,
  ],
  ['the position of a deal without a name', { fromHomeCarousel: 'true', dealIndex: '1' }, 1],
  ['no position beyond the list', { fromHomeCarousel: 'true', dealIndex: '3' }, -1],
  ['no position for a notification', { fromNotification: 'true', dealIndex: '1' }, -1],
  ['no other offer for the product', { fromNotification: 'true', dealHash: 'x', asin: 'B' }, -1],
  ['the product, without a hash', { fromNotification: 'true', asin: ['B', 'C'] }, 1],
])('a link finds %s', (_, params, position) => {
  expect(findRoutedDeal(readRoutingRequest(params)!, DEALS)).toBe(position);
});

test.each([
  ['US', 'tech', 'tech'],
  ['US', 'unknown', 'top_50'],
  ['US', 'uk_tech', undefined],
  ['CA', 'top_50', 'ca_top_50'],
] as const)('in the market %s a link to the collection %s leads to %s', (market, category, slug) => {
  setSelectedMarket(market);
  const prefix = market === 'US' ? '' : 'ca_';
  expect(findRoutedCollection(category, [`${prefix}top_50`, `${prefix}tech`])).toBe(slug);
});

test.each([
  [{ dealHash: 'a' }, 0, false, 'match'],
  [{ matchByIndex: true }, 0, false, 'match'],
  [{ userInteracted: true }, 0, false, 'unverified'],
  [{}, 2499, false, 'wait'],
  [{}, 2500, false, 'mismatch'],
  [{}, 2500, true, 'wait'],
  [{}, 7001, false, 'timeout'],
])('%j, after %s ms and scrolling %s, is a %s', (fields, now, isScrolling, kind) => {
  const pending = { slug: '', dealHash: 'x', expectedIndex: 4, matchByIndex: false, timestamp: 0, ...fields };
  expect(evaluateNotificationDisplay(pending, [{ deal: DEALS[0], index: 4 }], isScrolling, now).kind).toBe(
    kind,
  );
});

test.each([
  [{ row: 1, deal: { deal_hash: 'b' } }, 2],
  [{ row: 0, deal: { deal_hash: 'repriced', asin: 'C' } }, 3],
  [{ row: 1, deal: { deal_hash: 'gone' } }, 1],
  [{ row: 9 }, 3],
])('the place %j is row %s when a card follows the first deal', (place, row) => {
  expect(findPlaceRow(buildDealsListRows(DEALS, [{ position: 0 } as CardBetweenDeals]), place)).toBe(row);
});

test('a place is stored once after a burst, for a day; a damaged one is none', () => {
  const stored = createScrollPositionStorage();
  const place = { categorySlug: 'tech', verticalIndex: 2, dealAsin: 'B', dealHash: 'b' };
  stored.saveScrollPosition({ ...place, verticalIndex: 1 });
  stored.saveScrollPosition(place);
  jest.advanceTimersByTime(500 + 86_400_000);
  expect(createScrollPositionStorage().getScrollPosition()).toMatchObject(place);
  jest.advanceTimersByTime(1);
  expect(stored.getScrollPosition()).toBeNull();
  mmkv.set(
    'hot_deals_scroll_position',
    JSON.stringify({ ...place, verticalIndex: 'x', timestamp: Date.now() }),
  );
  expect(stored.getScrollPosition()).toBeNull();
});

test('dwell time drops glimpses, leaves the background out, and is capped', () => {
  const times: unknown[] = [];
  const dwell = createDwellTracker(({ deal }, milliseconds) => times.push([deal.asin, milliseconds]));
  const show = (dealIndex: number, milliseconds: number) => {
    dwell.markDealVisible({ deal: DEALS[dealIndex]!, dealIndex, slug: 'top' });
    jest.advanceTimersByTime(milliseconds);
  };
  show(0, 249);
  show(1, 300);
  show(1, 300);
  dwell.followAppState('background');
  jest.advanceTimersByTime(9000);
  dwell.followAppState('active');
  show(1, 3000);
  show(2, 3_600_000);
  dwell.flushDealDwell();
  expect(times).toEqual([
    ['B', 600],
    ['B', 3000],
    ['C', 1_800_000],
  ]);
});

test.each([
  ['at once', 0, 50, 49, 0],
  ['with the twelfth page', 12, 50, 49, 12],
  ['too late', 13, 50, null, 12],
  ['before the first deal', 1, 0, null, 1],
])('the curated end, known %s', async (_, pagesNeeded, boundary, target, pagesLoaded) => {
  let loads = 0;
  const found = await resolveCuratedJumpTarget({
    getSnapshot: () => ({
      hasMore: true,
      loadingMore: false,
      boundaryIndex: loads >= pagesNeeded ? boundary : null,
    }),
    loadMore: async () => void (loads += 1),
  });
  expect([found, loads]).toEqual([target, pagesLoaded]);
});
