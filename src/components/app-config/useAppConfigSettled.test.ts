import { act, renderHook } from '@testing-library/react-native';

import { useAppConfigStore } from '@/stores/app-config-store';

import { useAppConfigSettled } from './useAppConfigSettled';

beforeEach(() => jest.useFakeTimers());

test('a start waits three seconds for settings that do not come', () => {
  const { result } = renderHook(useAppConfigSettled);
  act(() => jest.advanceTimersByTime(2_999));
  expect(result.current).toBe(false);
  act(() => jest.advanceTimersByTime(1));
  expect(result.current).toBe(true);
  act(() => useAppConfigStore.getState().setInitialized(true));
  expect(result.current).toBe(true);
});
