import { isAuthSessionMissingError, type UserResponse } from '@supabase/supabase-js';

import { completesWithin } from '@/lib/completesWithin';
import { logger } from '@/lib/logger';

import { supabase } from './client';

/** The client renews a session that has run out before it names it. */
const RENEWAL_WAIT_MS = 1500;

/** Undefined until the client's first authentication event, null while nobody is signed in. */
let knownUserId: string | null | undefined;

/** The server's last word on the account, until this device changes it or somebody else signs in. */
let lastAnswer: Promise<UserResponse> | undefined;

supabase.auth.onAuthStateChange((event, session) => {
  const userId = session?.user.id ?? null;
  const isSame = knownUserId === undefined || userId === knownUserId;
  if (!isSame || event === 'USER_UPDATED') lastAnswer = undefined;
  knownUserId = userId;
});

/** The account as the server has it now. */
export function askForAccount(): Promise<UserResponse> {
  lastAnswer = supabase.auth.getUser();
  return lastAnswer;
}

/** The account as it was last read, for who saves nothing there. Asks only where there is no answer. */
export async function readAccount(): Promise<UserResponse> {
  const asked = lastAnswer;
  if (!asked) return askForAccount();
  const answer = await asked.catch(() => undefined);
  return answer?.data.user && asked === lastAnswer ? answer : askForAccount();
}

/** The signed-in shopper's id as this device knows it, without asking the server. Never fails. */
export async function getCurrentUserId(): Promise<string | undefined> {
  if (knownUserId !== undefined) return knownUserId ?? undefined;
  try {
    const reading = supabase.auth.getSession();
    if (!(await completesWithin(reading, RENEWAL_WAIT_MS))) return undefined;
    const { data, error } = await reading;
    if (error) throw error;
    return data.session?.user.id;
  } catch (error) {
    logger.error('[supabase] getCurrentUserId failed', error);
    return undefined;
  }
}

/** The signed-in shopper's id as the server confirms it. Never fails. */
export async function getVerifiedUserId(): Promise<string | undefined> {
  try {
    const { data, error } = await readAccount();
    if (error && !isAuthSessionMissingError(error)) throw error;
    return data.user?.id;
  } catch (error) {
    logger.error('[supabase] getVerifiedUserId failed', error);
    return undefined;
  }
}
