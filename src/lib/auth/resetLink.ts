import type { Session } from '@supabase/supabase-js';

import { mmkv } from '@/lib/storage';
import { STORAGE_KEYS_AUTH } from '@korvanta/constants';

import { sessionIdOf } from './deviceSession';

/*
 * Only the session that a reset link has opened may set a password without the old one. The note names that
 * session, so it holds across renewals and restarts, and for no other.
 */

export function noteResetSession(accessToken: string): void {
  const id = sessionIdOf(accessToken);
  if (id) mmkv.set(STORAGE_KEYS_AUTH.RESET_SESSION, id);
}

export function isResetSession({ access_token }: Pick<Session, 'access_token'>): boolean {
  const noted = mmkv.getString(STORAGE_KEYS_AUTH.RESET_SESSION);
  return noted !== undefined && noted === sessionIdOf(access_token);
}

export const forgetResetSession = (): void => void mmkv.remove(STORAGE_KEYS_AUTH.RESET_SESSION);
