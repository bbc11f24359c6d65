import { useSyncExternalStore } from 'react';

import { appPreferencesMmkv } from '@/lib/storage';

function subscribe(onChange: () => void): () => void {
  const subscription = appPreferencesMmkv.addOnValueChangedListener(onChange);
  return () => subscription.remove();
}

/** Each shopper, and the guest, is told of the preferences once on this device. */
export function useShoppingPreferencesIntro(enabled: boolean, userId?: string) {
  const key = `shopping_preferences_intro_seen:${userId ?? 'guest'}`;
  const isSeen = useSyncExternalStore(subscribe, () => appPreferencesMmkv.getBoolean(key) === true);
  return { shouldShow: enabled && !isSeen, markSeen: () => appPreferencesMmkv.set(key, true) };
}
