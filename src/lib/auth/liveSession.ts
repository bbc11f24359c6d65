import type { Session } from '@supabase/supabase-js';

import { completesWithin } from '@/lib/completesWithin';
import { supabase } from '@/lib/supabase';

const RENEWAL_WAIT_MS = 5000;

/**
 * The session with a token that holds, or null where nobody is signed in. Fails where it has run out and cannot be
 * renewed soon: the client would go on trying, and then ask in nobody's name.
 */
export async function readLiveSession(): Promise<Session | null> {
  const reading = supabase.auth.getSession();
  if (!(await completesWithin(reading, RENEWAL_WAIT_MS)))
    throw new Error('The session was not renewed in time');
  const { data, error } = await reading;
  if (error) throw error;
  return data.session;
}
