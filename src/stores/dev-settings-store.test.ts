/*
 * Restores saved settings of an older, the current and a newer version, and checks what the
 * migration keeps.
 */
import { mmkv } from '@/lib/storage';

import { useDevSettingsStore } from './dev-settings-store';

// Version 0 turns the jump button on whatever was stored, version 1 is taken as it is, and a state
// that is no record leaves the defaults.
test.each([
  [0, { topDealsJumpFAB: false, scrollToBottomFAB: true }, true, true],
  [1, { topDealsJumpFAB: false }, false, false],
  [2, null, true, false],
])('settings of version %d: %j', async (version, state, topDealsJumpFAB, scrollToBottomFAB) => {
  useDevSettingsStore.setState(useDevSettingsStore.getInitialState());
  await useDevSettingsStore.persist.rehydrate();
  // Comes after the reset, because `setState` on a persisted store writes to this key as well.
  mmkv.set('dev-settings', JSON.stringify({ state, version }));
  await useDevSettingsStore.persist.rehydrate();
  expect(useDevSettingsStore.getState()).toMatchObject({ topDealsJumpFAB, scrollToBottomFAB });
});
