import { act, renderHook } from '@testing-library/react-native';

import { shoppingPreferencesStorage } from '@/lib/preferences/preferencesStorage';
import type { FavoriteStoreKey } from '@korvanta/constants';

import { usePreferencesEditor } from './usePreferencesEditor';

jest.mock('@/hooks/useAuth', () => ({ useAuth: () => ({ user: null }) }));

const answer = (...value: FavoriteStoreKey[]) =>
  act(() => shoppingPreferencesStorage.saveAnswer(null, { question: 'stores', status: 'answered', value }));

test('an answer that comes from another phone amid an edit outlasts it', async () => {
  await answer('amazon', 'ebay');
  const { result } = renderHook(() => usePreferencesEditor('stores'));
  await act(() => result.current.change({ stores: ['amazon', 'target'] }));
  await answer('amazon', 'ebay', 'walmart');
  expect(result.current.draft.stores).toEqual(['amazon', 'target', 'walmart']);
  await act(() => result.current.save());
  expect(result.current.saved.stores).toEqual(['amazon', 'walmart', 'target']);
});
