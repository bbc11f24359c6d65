import type { Session } from '@supabase/supabase-js';

import { completesWithin } from '@/lib/completesWithin';
import { supabase } from '@/lib/supabase';
import { refuseSignInCalls } from '@/lib/supabase/projectFetch';
import { sessionStorage } from '@/lib/supabase/sessionStorage';

import { logAuthError } from './failures';

const SIGN_OUT_WAIT_MS = 2_000;

/** Under which the main store holds the session. */
export const sessionKey = (): string => supabase.auth['storageKey'];

/** What names a session for all its life, while its tokens change. */
export function sessionIdOf(accessToken: string): string | undefined {
  try {
    return JSON.parse(atob(accessToken.split('.')[1]!.replace(/-/g, '+').replace(/_/g, '/'))).session_id;
  } catch {
    return undefined;
  }
}

let endedSessionId: string | undefined;

/** An answer that was under way during a sign-out makes the client keep the ended session again. */
export const hasEnded = (session: Session): boolean =>
  endedSessionId !== undefined && endedSessionId === sessionIdOf(session.access_token);

/**
 * The session as it lies on the device. The client would renew one that has run out before it answers, and says
 * "nobody" while it cannot: neither the start nor a shopper without a connection should depend on that.
 */
export async function readDeviceSession(): Promise<Session | null> {
  const session: Partial<Session> | null = JSON.parse((await sessionStorage.getItem(sessionKey())) ?? 'null');
  return session?.access_token && session.user?.id ? (session as Session) : null;
}

/** Ends the session on this device in every case, and at the backend if that can be reached. */
export async function endDeviceSession(): Promise<void> {
  const session = await readDeviceSession().catch(() => null);
  if (session) endedSessionId = sessionIdOf(session.access_token);
  // Left to itself, the client keeps a session that it could not end at the backend.
  await sessionStorage.removeItem(sessionKey());
  refuseSignInCalls();
  const ending = Promise.all([
    // The shopper stays signed in on their other phones.
    session && supabase.auth.admin.signOut(session.access_token, 'local'),
    supabase.auth.signOut({ scope: 'local' }),
  ]);
  await completesWithin(ending, SIGN_OUT_WAIT_MS).catch((error) => logAuthError('Error signing out:', error));
}
