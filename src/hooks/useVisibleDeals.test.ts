import { act, renderHook } from '@testing-library/react-native';

import { useDislikesStore } from '@/stores/dislikes-store';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { useVisibleDeals } from './useVisibleDeals';

jest.mock('./useDealPreferences', () => ({ useBlockedStores: () => ['walmart'] }));

test('a blocked store is left out, and a deal for as long as it is hidden', () => {
  const deals = [
    { asin: 'a', platform: 'amazon' },
    { asin: 'b', platform: 'walmart' },
    { asin: 'c', platform: 'amazon' },
  ] as ProductDeal[];
  const { result } = renderHook(() => useVisibleDeals(deals));
  const shown = () => result.current.map(({ asin }) => asin);
  const { setDislikedProducts } = useDislikesStore.getState();
  expect(shown()).toEqual(['a', 'c']);
  act(() => setDislikedProducts(() => [{ asin: 'a', deal_hash: null }]));
  expect(shown()).toEqual(['c']);
  act(() => setDislikedProducts(() => []));
  expect(shown()).toEqual(['a', 'c']);
});
