import type { AuthError, User } from '@supabase/supabase-js';

import { supabase } from '@/lib/supabase';

import { isServiceFailure } from './failures';

/** Fails where the server has not judged the shopper, as it is out of reach, broken or overrun. */
function assertJudged(error: AuthError | null): void {
  if (isServiceFailure(error) || error?.status === 429) throw error;
}

/** The signed-in shopper as the server knows them. Fails with `missing` where there is none. */
export async function readVerifiedUser(missing: string): Promise<User> {
  const { data, error } = await supabase.auth.getUser();
  assertJudged(error);
  if (!data.user) throw new Error(missing);
  return data.user;
}

/** Signs in anew to prove the password. */
export async function isPasswordRight(email: string, password: string): Promise<boolean> {
  const { error } = await supabase.auth.signInWithPassword({ email, password });
  assertJudged(error);
  return !error;
}
