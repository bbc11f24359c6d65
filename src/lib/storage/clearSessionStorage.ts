import { APP_ICON_CHOICE_KEY, STORAGE_KEYS_ONBOARDING } from '@korvanta/constants';

import { storage } from './storage';
import { mmkv } from './stores';

const KEPT_KEYS = [STORAGE_KEYS_ONBOARDING.IS_COMPLETED, APP_ICON_CHOICE_KEY];

/** Empties the main store on sign-out. A finished tutorial stays finished, and a chosen icon chosen. */
export async function clearSessionStorage(): Promise<void> {
  const kept = await Promise.all(KEPT_KEYS.map(async (key) => [key, await storage.getItem(key)] as const));
  await storage.clear();
  for (const [key, value] of kept) if (value !== null) mmkv.set(key, value);
}
