/*
 * Covers the stored overrides, their way to the analytics client, and the small functions that
 * read flag values. The store is shared by the tests, so it is emptied before each one.
 */
import { mmkv } from '@/lib/storage';

import {
  applyFeatureFlagOverrides,
  isFlagOn,
  overrideForToggle,
  safeFlagPayload,
  useFeatureFlagOverridesStore as store,
} from './feature-flag-overrides';

const KEY = 'feature-flag-overrides';
/**
 * The promise's `resolve` serves as the tick's callback, so awaiting this lets work already queued
 * for that tick run first.
 */
const settled = () => new Promise(process.nextTick);

beforeEach(async () => {
  await settled();
  store.getState().clearAll();
});

test('overrides survive a restart', async () => {
  store.getState().setOverride('community-v2', true);
  store.getState().setOverride('top50-rerank', 'ctr');
  store.getState().setOverride('community-v2', null);
  // Taken before the next clear, which overwrites the same key. Putting this text back and
  // rehydrating then acts as a restart. The `null` above removed its flag, so only `top50-rerank`
  // is in it.
  const stored = mmkv.getString(KEY) ?? '';

  store.getState().clearOverride('top50-rerank');
  expect(store.getState().overrides).toEqual({});

  mmkv.set(KEY, stored);
  await store.persist.rehydrate();
  expect(store.getState().overrides).toEqual({ 'top50-rerank': 'ctr' });
});

// The rows are JSON cut off midway, an array where the map belongs, and valid JSON that holds no
// saved state.
test.each(['{"state"', '{"state":{"overrides":[1]},"version":0}', 'null'])(
  'damaged text counts as no overrides, and restoring still finishes: %s',
  async (text) => {
    jest.spyOn(console, 'error').mockImplementation();
    const finished = jest.fn();
    // Registered before rehydrating, since a listener added afterwards would miss the call.
    store.persist.onFinishHydration(finished);
    mmkv.set(KEY, text);
    await store.persist.rehydrate();
    expect(store.getState().overrides).toEqual({});
    expect(finished).toHaveBeenCalled();
  },
);

test('the client gets the map, or null to drop every override, and loads its flags again', async () => {
  // One list takes both kinds of call, so the order is checked too: the overrides must be in place
  // before the flags load again.
  const calls: unknown[] = [];
  const client = {
    overrideFeatureFlag: async (overrides: unknown) => calls.push(overrides),
    reloadFeatureFlagsAsync: async () => calls.push('reload'),
  };
  await applyFeatureFlagOverrides(client, { a: 'b' });
  await applyFeatureFlagOverrides(client, {});
  // With no client nothing is called and nothing throws, so this adds no entry.
  await applyFeatureFlagOverrides(null, {});
  expect(calls).toEqual([{ a: 'b' }, 'reload', null, 'reload']);
});

// Switching on keeps a named variant, while `false` and the empty string become `true`. Switching
// off stores `false` whatever the variant was.
test.each([
  [true, false, true],
  [true, '', true],
  [true, 'lgbm_b', 'lgbm_b'],
  [false, 'lgbm_b', false],
])('switching to %p from %p stores %p', (on, current, override) =>
  expect(overrideForToggle(on, current)).toBe(override),
);

test('values that are no switch and no record', () => {
  // A variant name counts as on, even `control`; the empty string does not.
  expect([true, 'control', '', false, undefined].map(isFlagOn)).toEqual([true, true, false, false, false]);
  // An array is no record here, so it gives `undefined` just as text and `null` do.
  expect([{ a: 1 }, [1], '', null].map(safeFlagPayload)).toEqual([{ a: 1 }, undefined, undefined, undefined]);
});
