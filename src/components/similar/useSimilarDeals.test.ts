import { act, waitFor } from '@testing-library/react-native';

import { useDislikesStore } from '@/stores/dislikes-store';
import { renderScreenHook } from '@/testing/renderScreen';
import { reply } from '@korvanta/api/testing/scriptedFetch';
import { getSimilarSessionAnalytics } from '@korvanta/utils/similarSession';

import { SIMILAR_SOURCE, useSimilarDeals } from './useSimilarDeals';

jest.mock('@/hooks/useAnalytics', () => ({ useAnalytics: () => ({ track: jest.fn() }) }));
jest.mock('@/hooks/useDealPreferences', () => ({ useBlockedStores: () => ['walmart'] }));

test('a press names the place at which the shopper saw the deal', async () => {
  const deals = [{ asin: 'a', platform: 'walmart' }, { asin: 'b' }, { asin: 'c' }];
  const { result, requests } = renderScreenHook(() => useSimilarDeals('Kettle'), {
    network: () => reply(deals),
  });
  const expectPlace = (asin: string, similar_displayed_position: number) =>
    expect(getSimilarSessionAnalytics(SIMILAR_SOURCE, asin)).toMatchObject({ similar_displayed_position });
  await waitFor(() => expect(result.current.deals).toHaveLength(2));
  expectPlace('c', 2);

  act(() => useDislikesStore.getState().setDislikedProducts(() => [{ asin: 'b', deal_hash: null }]));
  expectPlace('c', 1);
  await act(async () => void (await result.current.refresh()));
  expect(requests.length).toBeGreaterThan(1);
  expectPlace('c', 1);
});
