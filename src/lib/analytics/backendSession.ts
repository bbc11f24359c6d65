import { readDeviceSession } from '@/lib/auth/deviceSession';
import { supabase } from '@/lib/supabase';

/** From here on the client would renew the session before it answers. */
const RENEWAL_MARGIN_MS = 90_000;

/** The client answers in its turn, which on a busy start comes too late for a request. It is asked only to renew. */
async function readSession() {
  const held = await readDeviceSession().catch(() => undefined);
  if (held === null) return null;
  if (held?.expires_at && held.expires_at * 1000 - Date.now() > RENEWAL_MARGIN_MS) return held;
  return (await supabase.auth.getSession()).data.session;
}

/** Who is signed in and what proves it; nothing when nobody is, or when it cannot be read. */
export async function readBackendSession(): Promise<{ userId: string; accessToken: string } | undefined> {
  try {
    const session = await readSession();
    return session ? { userId: session.user.id, accessToken: session.access_token } : undefined;
  } catch {
    return undefined;
  }
}

export const readAccessToken = async (): Promise<string | undefined> =>
  (await readBackendSession())?.accessToken;
