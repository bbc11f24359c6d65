import { createClient } from '@supabase/supabase-js';

import { SUPABASE_ANON_KEY, SUPABASE_URL } from '@korvanta/constants';

import { sessionStorage } from './sessionStorage';

/** The one client of the backend project: sign-in, tables, procedures and files. */
export const supabase = createClient(SUPABASE_URL, SUPABASE_ANON_KEY, {
  auth: {
    storage: sessionStorage,
    autoRefreshToken: true,
    persistSession: true,
    // A session is never taken from an incoming link.
    detectSessionInUrl: false,
  },
});
