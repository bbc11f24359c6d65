/*
 * Keeps a set of debugging switches on the device through zustand's `persist`. The defaults
 * determine the state's type and its setters' names, and they fill in whatever the stored settings
 * lack. Stored settings of another version pass through `migrateDevSettings` before they are
 * merged in.
 */
import { create } from 'zustand';
import { persist } from 'zustand/middleware';

import { createJsonStorage } from '@/lib/storage';
import { isRecord } from '@korvanta/utils/isRecord';

import { useIsAdmin } from './user-profile-store';

/**
 * `persist` calls the migration when the stored number differs from this one, so raise it along
 * with any new migration step.
 */
export const DEV_SETTINGS_PERSIST_VERSION = 1;

const DEFAULTS = {
  showDebugIndexes: false,
  scrollToBottomFAB: false,
  topDealsJumpFAB: true,
  posthogEnabled: false,
  honorFeedbackFunnelFlagInDev: false,
  profileBadgesInDev: true,
  dealCardDebugLayout: false,
  topDealsLayoutDebug: false,
};

type DevSettings = typeof DEFAULTS;

export type DevSettingsState = DevSettings & {
  /**
   * Derives a setter from each setting, such as `setPosthogEnabled` from `posthogEnabled`. A new
   * default without its setter in the store fails the type check.
   */
  [Name in keyof DevSettings as `set${Capitalize<Name>}`]: (isOn: boolean) => void;
};

/** Before version 1 the jump button was off unless somebody had asked for it. */
export function migrateDevSettings(stored: unknown, version: number): Partial<DevSettings> {
  const settings = isRecord(stored) ? stored : {};
  // The spread comes first so that `true` wins: a stored `false` from version 0 becomes `true`,
  // while the other settings stay as they were.
  return version < 1 ? { ...settings, topDealsJumpFAB: true } : settings;
}

/** The debugging aids that an admin has switched on this device. Each reader checks the profile itself. */
export const useDevSettingsStore = create<DevSettingsState>()(
  persist(
    (set) => ({
      ...DEFAULTS,
      setShowDebugIndexes: (showDebugIndexes) => set({ showDebugIndexes }),
      setScrollToBottomFAB: (scrollToBottomFAB) => set({ scrollToBottomFAB }),
      setTopDealsJumpFAB: (topDealsJumpFAB) => set({ topDealsJumpFAB }),
      setPosthogEnabled: (posthogEnabled) => set({ posthogEnabled }),
      setHonorFeedbackFunnelFlagInDev: (isOn) => set({ honorFeedbackFunnelFlagInDev: isOn }),
      setProfileBadgesInDev: (profileBadgesInDev) => set({ profileBadgesInDev }),
      setDealCardDebugLayout: (dealCardDebugLayout) => set({ dealCardDebugLayout }),
      setTopDealsLayoutDebug: (topDealsLayoutDebug) => set({ topDealsLayoutDebug }),
    }),
    {
      name: 'dev-settings',
      version: DEV_SETTINGS_PERSIST_VERSION,
      storage: createJsonStorage<Partial<DevSettings>>(),
      migrate: migrateDevSettings,
    },
  ),
);

/** Whether the top deals mark the edges of their pages. */
export function useTopDealsLayoutDebug(): boolean {
  // Read before the admin check, not after `&&`: there it would be skipped for anyone who is no
  // admin, and React needs the same hooks in the same order on each render.
  const isOn = useDevSettingsStore((state) => state.topDealsLayoutDebug);
  return useIsAdmin() && isOn;
}
