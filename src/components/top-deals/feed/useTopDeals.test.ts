import { act } from '@testing-library/react-native';

import { topPicksSource } from '@/lib/deals/topPicksSource';
import { renderScreenHook } from '@/testing/renderScreen';
import { reply, scriptFetch } from '@korvanta/api/testing/scriptedFetch';
import { getMarketplaceCapabilities, setSelectedMarket } from '@korvanta/marketplace';

import { useTopDeals } from './useTopDeals';

jest.mock('@/hooks/useDealPreferences', () => ({ useBlockedStores: () => [] }));

test('the best deals that the app has had since its start stand at once, also while their list cannot be had', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockReturnValue();
  setSelectedMarket('CA');
  const { currency, marketplace_id } = getMarketplaceCapabilities('CA');
  const deal = { deal_hash: 'a', asin: 'a', discounted_price: 5 };
  scriptFetch(() => reply({ deals: [deal], page: 1, has_next: false, currency, marketplace_id }));
  await topPicksSource.get();

  const { result, requests } = renderScreenHook(useTopDeals, { network: () => reply({}, 400) });
  const shown = () => {
    const { initialLoading, selectedCategory, deals } = result.current;
    return [initialLoading, selectedCategory, deals.map(({ asin }) => asin)];
  };
  expect(shown()).toEqual([false, 'ca_top_50', ['a']]);
  await act(() => jest.advanceTimersByTimeAsync(30_000));
  expect(result.current.haveCollectionsFailed).toBe(true);
  expect(shown()).toEqual([false, 'ca_top_50', ['a']]);
  expect(requests.filter(({ url }) => url.includes('top_50'))).toEqual([]);
});
