import { appPreferencesMmkv } from '@/lib/storage';
import { STORAGE_KEYS_AUTH } from '@korvanta/constants';

const METHODS = ['google', 'apple', 'email'] as const;

export type LastLoginMethod = (typeof METHODS)[number];

/** How somebody last signed in on this device; it outlasts a sign-out. */
export function getLastLoginMethod(): LastLoginMethod | null {
  const stored = appPreferencesMmkv.getString(STORAGE_KEYS_AUTH.LAST_LOGIN_METHOD);
  return METHODS.find((method) => method === stored) ?? null;
}

export const setLastLoginMethod = (method: LastLoginMethod): void =>
  appPreferencesMmkv.set(STORAGE_KEYS_AUTH.LAST_LOGIN_METHOD, method);
