import type { Session } from '@supabase/supabase-js';

import { answerWithin } from '@/lib/completesWithin';
import { supabase } from '@/lib/supabase';

const RENEWAL_WAIT_MS = 5000;

/**
 * The session with a token that holds, or null where nobody is signed in. Fails where it has run out and cannot be
 * renewed soon: the client would go on trying, and then ask in nobody's name.
 */
export async function readLiveSession(): Promise<Session | null> {
  const reading = supabase.auth.getSession();
  const { data, error } = await answerWithin(reading, RENEWAL_WAIT_MS, 'The session was not renewed in time');
  if (error) throw error;
  return data.session;
}
