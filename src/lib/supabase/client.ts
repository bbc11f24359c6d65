import { createClient, navigatorLock, type SupabaseClient } from '@supabase/supabase-js';

import { SUPABASE_ANON_KEY, SUPABASE_URL } from '@korvanta/constants';

import { createProjectFetch } from './projectFetch';
import { createSessionRenewal } from './sessionRenewal';
import { sessionStorage } from './sessionStorage';

/** For a 401: renews the session once if the refused Authorization header was ours, and gives the new token. */
export const renewRefusedSession = createSessionRenewal(() => supabase.auth);

/**
 * A browser's tabs share the session under a lock. Left to itself, a call that has waited five seconds steals it, and
 * the slow call that held it fails. Every request has a time limit, so waiting is safe.
 */
const patientLock: typeof navigatorLock = (name, timeout, work) =>
  navigatorLock(name, timeout > 0 ? -1 : timeout, work);

/** The one client of the backend project: sign-in, tables, procedures and files. */
export const supabase: SupabaseClient = createClient(SUPABASE_URL, SUPABASE_ANON_KEY, {
  global: { fetch: createProjectFetch(renewRefusedSession) },
  auth: {
    storage: sessionStorage,
    autoRefreshToken: true,
    persistSession: true,
    lock: globalThis.navigator?.locks ? patientLock : undefined,
    // A session is never taken from an incoming link.
    detectSessionInUrl: false,
  },
});

/** For what everybody may read. It asks at once, where `supabase` first looks for a session, which takes its time. */
export const publicProject: SupabaseClient = createClient(SUPABASE_URL, SUPABASE_ANON_KEY, {
  accessToken: async () => null,
  global: { fetch: createProjectFetch(async () => undefined) },
});
