import { supabase } from '@/lib/supabase';

/** Who is signed in and what proves it; nothing when nobody is, or when it cannot be read. */
export async function readBackendSession(): Promise<{ userId: string; accessToken: string } | undefined> {
  try {
    const { session } = (await supabase.auth.getSession()).data;
    return session ? { userId: session.user.id, accessToken: session.access_token } : undefined;
  } catch {
    return undefined;
  }
}

export const readAccessToken = async (): Promise<string | undefined> =>
  (await readBackendSession())?.accessToken;
