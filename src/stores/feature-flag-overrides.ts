import { create } from 'zustand';
import { persist } from 'zustand/middleware';

import { createJsonStorage } from '@/lib/storage';
import type { FeatureFlagValue } from '@korvanta/constants';
import { isRecord } from '@korvanta/utils/isRecord';

type FlagOverrides = Readonly<Record<string, boolean | string>>;

/** What overriding needs of the analytics client. */
interface OverridableFlagsClient {
  overrideFeatureFlag?(overrides: Record<string, boolean | string> | null): unknown;
  reloadFeatureFlagsAsync?(): unknown;
}

/** The payload of a flag, where it is a record. */
export const safeFlagPayload = (payload: unknown): Record<string, unknown> | undefined =>
  isRecord(payload) ? payload : undefined;

/** The map with one flag set, or removed when the value is null. */
export function nextOverrides(
  map: FlagOverrides,
  key: string,
  value: boolean | string | null,
): FlagOverrides {
  const { [key]: _replaced, ...others } = map;
  return value === null ? others : { ...others, [key]: value };
}

/** Null tells the client to drop every override. */
export const postHogOverridePayload = (map: FlagOverrides): Record<string, boolean | string> | null =>
  Object.keys(map).length > 0 ? { ...map } : null;

export const effectiveFlagValue = (
  remote: FeatureFlagValue,
  override: FeatureFlagValue | null,
): FeatureFlagValue => override ?? remote;

export const isFlagOn = (value: unknown): boolean =>
  value === true || (typeof value === 'string' && value !== '');

/** What a moved switch stores: a variant that is switched on stays that variant. */
export function overrideForToggle(on: boolean, current: FeatureFlagValue): boolean | string {
  if (!on) return false;
  return typeof current === 'string' && current ? current : true;
}

/** Lays the overrides over the client's flags and has it load them again. */
export async function applyFeatureFlagOverrides(
  client: OverridableFlagsClient | null | undefined,
  map: FlagOverrides,
): Promise<void> {
  if (!client?.overrideFeatureFlag) return;
  await client.overrideFeatureFlag(postHogOverridePayload(map));
  await client.reloadFeatureFlagsAsync?.();
}

interface FeatureFlagOverridesState {
  overrides: FlagOverrides;
  setOverride(key: string, value: boolean | string | null): void;
  clearOverride(key: string): void;
  clearAll(): void;
}

/**
 * The flags that an admin has set on this device. `persist.hasHydrated()` and `persist.onFinishHydration()`
 * tell when the stored map is back.
 */
export const useFeatureFlagOverridesStore = create<FeatureFlagOverridesState>()(
  persist(
    (set) => ({
      overrides: {},
      setOverride: (key, value) =>
        set(({ overrides }) => ({ overrides: nextOverrides(overrides, key, value) })),
      clearOverride: (key) => set(({ overrides }) => ({ overrides: nextOverrides(overrides, key, null) })),
      clearAll: () => set({ overrides: {} }),
    }),
    {
      name: 'feature-flag-overrides',
      storage: createJsonStorage<{ overrides: FlagOverrides }>(),
      partialize: ({ overrides }) => ({ overrides }),
      merge: (stored, current) => ({
        ...current,
        overrides: (safeFlagPayload(safeFlagPayload(stored)?.overrides) ?? {}) as FlagOverrides,
      }),
    },
  ),
);
