import { useMemo, useSyncExternalStore } from 'react';

import { deviceKeyOf, type PreferenceFormat } from '@/lib/preferences/preferenceAnswer';
import type { PreferenceOwner } from '@/lib/preferences/preferenceCopies';
import { subscribeDevicePreferences } from '@/lib/preferences/subscribeDevicePreferences';
import { appPreferencesMmkv, readJson } from '@/lib/storage';

/** The account's copy merged with the device's; the same object until one of them says something else. */
export function useStoredPreferences<Preferences>(
  format: PreferenceFormat<Preferences>,
  user: PreferenceOwner | null | undefined,
): Preferences {
  const key = deviceKeyOf(format, user?.id ?? null);
  const account = user?.user_metadata?.[format.key];
  const text = useSyncExternalStore(subscribeDevicePreferences, () =>
    JSON.stringify(format.merge(format.parse(account), format.parse(readJson(appPreferencesMmkv, key)))),
  );
  return useMemo(() => JSON.parse(text), [text]);
}
