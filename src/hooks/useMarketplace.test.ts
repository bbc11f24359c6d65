import { act, renderHook } from '@testing-library/react-native';

import { apiClient } from '@korvanta/api';
import { getMarketplaceCapabilities, setSelectedMarket } from '@korvanta/marketplace';

import { hasMarketplaceAnswer, useHasMarketplaceAnswer, useMarketplaceCapabilities } from './useMarketplace';

const MINUTE = 60_000;
const builtIn = getMarketplaceCapabilities('CA');
const withTopDeals = (top_deals: boolean) => ({ ...builtIn, features: { ...builtIn.features, top_deals } });

test('screens share what the backend last said of the market, for ten minutes', async () => {
  jest.useFakeTimers();
  setSelectedMarket('CA');
  const request = jest.spyOn(apiClient, 'get').mockRejectedValue(new Error('down'));
  const settle = () => act(() => jest.advanceTimersByTimeAsync(0));
  const open = () => renderHook(() => useMarketplaceCapabilities().features.top_deals).result;

  const answered = renderHook(() => useHasMarketplaceAnswer('CA')).result;
  const first = open();
  expect([first.current, answered.current]).toEqual([true, false]);
  await settle();
  expect([first.current, answered.current]).toEqual([true, true]);
  expect(hasMarketplaceAnswer('UK')).toBe(false);

  request.mockResolvedValue(withTopDeals(false));
  const [second, third] = [open(), open()];
  await settle();
  expect(request).toHaveBeenCalledTimes(2);
  expect([first.current, second.current, third.current]).toEqual([false, false, false]);

  request.mockResolvedValue(withTopDeals(true));
  jest.advanceTimersByTime(10 * MINUTE - 1);
  open();
  expect(request).toHaveBeenCalledTimes(2);

  jest.advanceTimersByTime(1);
  request.mockRejectedValueOnce(new Error('down'));
  const late = open();
  await settle();
  expect(late.current).toBe(false);
  open();
  await settle();
  expect(late.current).toBe(true);
});
