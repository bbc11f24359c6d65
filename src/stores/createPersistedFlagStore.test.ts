/*
 * Checks that the flag store writes only real changes, and that a second store made with the same
 * key reads the value back.
 */
import { mmkv } from '@/lib/storage';

import { createPersistedFlagStore } from './createPersistedFlagStore';

test('a flag is written when it changes, and there again at the next start', () => {
  const write = jest.spyOn(mmkv, 'set');
  const store = createPersistedFlagStore('some-flag');
  store.getState().set(false);
  // The flag is `false` by default, so setting `false` changes nothing.
  expect(write).not.toHaveBeenCalled();
  store.getState().toggle();
  expect(store.getState().value).toBe(true);
  expect(createPersistedFlagStore('some-flag').getState().value).toBe(true);
});
