import { act, renderHook } from '@testing-library/react-native';

import { usePull } from './usePull';

jest.mock('@/lib/platform/haptics', () => ({ triggerRigidImpact: jest.fn() }));

beforeEach(() => jest.useFakeTimers());

test.each([
  ['short', 100, 0, () => Promise.resolve()],
  ['long enough, to a refresh that works', 130, 1, () => Promise.resolve()],
  ['long enough, to a refresh that fails', 130, 1, () => Promise.reject(new Error('offline'))],
])('a pull that is %s lets the list go in the end', async (_, travel, refreshes, refresh) => {
  const onRefresh = jest.fn(refresh);
  const { result } = renderHook(() => usePull({ enabled: true, refreshing: false, onRefresh }));
  const { drag, pullDistance } = result.current;
  drag.release(travel);
  if (refreshes) expect(pullDistance.get()).toBe(76);
  await act(() => jest.advanceTimersByTimeAsync(50));
  expect(onRefresh).toHaveBeenCalledTimes(refreshes);
  await act(() => jest.advanceTimersByTimeAsync(200));
  expect(pullDistance.get()).toBe(0);
});

test('a pulled list is held until the refresh is over', async () => {
  const { result, rerender } = renderHook(
    (refreshing: boolean) => usePull({ enabled: true, refreshing, onRefresh: () => undefined }),
    { initialProps: false },
  );
  const { drag, pullDistance } = result.current;
  drag.release(130);
  rerender(true);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(pullDistance.get()).toBe(76);
  rerender(false);
  await act(() => jest.advanceTimersByTimeAsync(200));
  expect(pullDistance.get()).toBe(0);
});
