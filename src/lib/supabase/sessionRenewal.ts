import type { SupabaseClient } from '@supabase/supabase-js';

import { monotonicNow } from '@korvanta/api/requestUrl';

/** A server that refuses every token must not make each request a renewal. */
const PAUSE_BETWEEN_RENEWALS_MS = 60_000;

type Auth = Pick<SupabaseClient['auth'], 'getSession' | 'refreshSession'>;

/**
 * Makes the function to call after a 401: it takes the refused Authorization header, and renews the session if the
 * token was ours. All who were refused with that token share the one renewal. Gives the new token, if any; never fails.
 */
export function createSessionRenewal(getAuth: () => Auth) {
  let last: { refused: string; at: number; token: Promise<string | undefined> } | undefined;

  async function renew(refused: string): Promise<string | undefined> {
    const { session } = (await getAuth().getSession()).data;
    if (last && monotonicNow() - last.at < PAUSE_BETWEEN_RENEWALS_MS) {
      return session && last.refused === refused ? last.token : undefined;
    }
    if (!session || refused !== `Bearer ${session.access_token}`) return undefined;
    const token = getAuth()
      .refreshSession()
      .then(({ data }) => data.session?.access_token);
    last = { refused, at: monotonicNow(), token };
    return token;
  }

  return (refused: string) => renew(refused).catch(() => undefined);
}
