import { createClient, type SupabaseClient } from '@supabase/supabase-js';

import { SUPABASE_ANON_KEY, SUPABASE_URL } from '@korvanta/constants';

import { createProjectFetch } from './projectFetch';
import { createSessionRenewal } from './sessionRenewal';
import { sessionStorage } from './sessionStorage';

/** For a 401: renews the session once if the refused Authorization header was ours, and gives the new token. */
export const renewRefusedSession = createSessionRenewal(() => supabase.auth);

/** The one client of the backend project: sign-in, tables, procedures and files. */
export const supabase: SupabaseClient = createClient(SUPABASE_URL, SUPABASE_ANON_KEY, {
  global: { fetch: createProjectFetch(renewRefusedSession) },
  auth: {
    storage: sessionStorage,
    autoRefreshToken: true,
    persistSession: true,
    // A session is never taken from an incoming link.
    detectSessionInUrl: false,
  },
});
