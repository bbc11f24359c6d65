import { useSyncExternalStore } from 'react';

import { subscribeDevicePreferences } from '@/lib/preferences/subscribeDevicePreferences';
import { appPreferencesMmkv } from '@/lib/storage';

/** Each shopper, and the guest, is told of the preferences once on this device. */
export function useShoppingPreferencesIntro(enabled: boolean, userId?: string) {
  const key = `shopping_preferences_intro_seen:${userId ?? 'guest'}`;
  const isSeen = useSyncExternalStore(
    subscribeDevicePreferences,
    () => appPreferencesMmkv.getBoolean(key) === true,
  );
  return { shouldShow: enabled && !isSeen, markSeen: () => appPreferencesMmkv.set(key, true) };
}
