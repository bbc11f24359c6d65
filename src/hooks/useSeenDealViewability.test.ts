import { renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';

import { enqueueSeenDeal, flushSeenDealImpressions } from '@/lib/analytics/seenDeals';

import { useSeenDealViewability } from './useSeenDealViewability';

jest.mock('@/lib/analytics/seenDeals', () => ({
  enqueueSeenDeal: jest.fn(),
  flushSeenDealImpressions: jest.fn(),
}));

const row = (...hashes: string[]) => ({
  _type: 'gridItem',
  items: hashes.map((deal_hash) => ({ deal_hash, asin: 'B01' })),
});
const seen = () =>
  jest
    .mocked(enqueueSeenDeal)
    .mock.calls.splice(0)
    .map(([hash]) => hash);

beforeEach(() => jest.useFakeTimers());

test('a deal counts as seen when its card was fully visible for a second', () => {
  const { result, unmount } = renderHook(() => useSeenDealViewability({ sortBy: 'lgbm' }));
  const { updateSeenDealViewability: update } = result.current;
  update(row('glanced', 'read'), true);
  jest.advanceTimersByTime(900);
  update(row('glanced'), false);
  update(row('read'), true);
  jest.advanceTimersByTime(100);
  expect(seen()).toEqual(['read']);

  update({ _type: 'listItem', item: { deal_hash: 'left', asin: 'B02' } } as never, true);
  unmount();
  jest.runAllTimers();
  expect(seen()).toEqual([]);
});

test.each([
  [{ sortBy: 'mostLiked' }, []],
  [{ sortBy: 'lgbm', searchQuery: 'mug' }, []],
  [{ sortBy: 'mostLiked', exploreVariant: 'personalized_x', searchQuery: ' ' }, ['h']],
])('in a feed with %j', (feed, expected) => {
  const { result } = renderHook(() => useSeenDealViewability(feed));
  result.current.updateSeenDealViewability(row('h'), true);
  jest.runAllTimers();
  expect(seen()).toEqual(expected);
});

test('what was seen is sent at once when the app leaves the front, where timers stand still', () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  renderHook(() => useSeenDealViewability({ sortBy: 'mostLiked' }));
  const [, changeState] = listen.mock.lastCall!;
  changeState('active');
  expect(flushSeenDealImpressions).not.toHaveBeenCalled();
  changeState('inactive');
  expect(flushSeenDealImpressions).toHaveBeenCalledTimes(1);
});
