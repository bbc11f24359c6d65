import { dealPreferencesStorage } from '@/lib/preferences/preferencesStorage';
import { appPreferencesMmkv, mmkv } from '@/lib/storage';

import { deleteAccountAndSignOut } from './accountDeletion';

const mockDelete = jest.fn();
jest.mock('@/lib/supabase', () => ({
  supabase: {
    auth: {
      getUser: async () => ({ data: { user: { id: 'mia', email: 'mia@shop.example' } } }),
      getSession: async () => ({ data: { session: {} } }),
    },
    rpc: () => mockDelete(),
  },
}));
jest.mock('@korvanta/api/newsletter', () => ({ unsubscribeFromNewsletter: async () => ({}) }));

test('what a shopper likes to buy leaves the device with the account, and not before', async () => {
  const others = ['guest', 'theo'];
  for (const kind of ['onboarding_shopping', 'deal'])
    for (const owner of ['mia', ...others]) appPreferencesMmkv.set(`${kind}_preferences_v1:${owner}`, '{}');
  // Not sent to the account yet, which takes a note of its own.
  dealPreferencesStorage.saveAnswer('mia', 'blockedStores', ['ebay']);
  for (const owner of ['mia', 'theo']) mmkv.set(`@saved_filters:${owner}`, '[]');
  const signOut = jest.fn();
  const remove = () =>
    deleteAccountAndSignOut({
      proof: 'email',
      entries: { password: '', email: 'Mia@shop.example ' },
      missingUser: 'nobody',
      signOut,
    });

  mockDelete.mockResolvedValueOnce({ error: new Error('refused') });
  await expect(remove()).rejects.toThrow('refused');
  expect([appPreferencesMmkv.getAllKeys().length, signOut.mock.calls.length]).toEqual([7, 0]);

  mockDelete.mockResolvedValueOnce({ error: null });
  expect(await remove()).toBe('deleted');
  expect(appPreferencesMmkv.getAllKeys().filter((key) => key.includes('mia'))).toEqual([]);
  expect([appPreferencesMmkv.getAllKeys().length, signOut.mock.calls.length]).toEqual([4, 1]);
  expect(mmkv.getAllKeys()).toEqual(['@saved_filters:theo']);
});
