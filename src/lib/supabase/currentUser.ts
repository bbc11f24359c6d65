import { isAuthSessionMissingError } from '@supabase/supabase-js';

import { completesWithin } from '@/lib/completesWithin';
import { logger } from '@/lib/logger';

import { supabase } from './client';

/** The client renews a session that has run out before it names it. */
const RENEWAL_WAIT_MS = 1500;

/** Undefined until the client's first authentication event, null while nobody is signed in. */
let knownUserId: string | null | undefined;

supabase.auth.onAuthStateChange((_event, session) => {
  knownUserId = session?.user.id ?? null;
});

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
    const { data, error } = await supabase.auth.getUser();
    if (error && !isAuthSessionMissingError(error)) throw error;
    return data.user?.id;
  } catch (error) {
    logger.error('[supabase] getVerifiedUserId failed', error);
    return undefined;
  }
}
