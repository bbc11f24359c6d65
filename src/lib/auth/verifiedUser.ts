import { isAuthRetryableFetchError, type User } from '@supabase/supabase-js';

import { supabase } from '@/lib/supabase';

/** The signed-in shopper as the server knows them. Fails with `missing` where there is none. */
export async function readVerifiedUser(missing: string): Promise<User> {
  const { data, error } = await supabase.auth.getUser();
  // No answer does not mean that there is nobody.
  if (isAuthRetryableFetchError(error)) throw error;
  if (!data.user) throw new Error(missing);
  return data.user;
}

/** Signs in anew to prove the password. Fails where the server has not answered, which proves nothing. */
export async function isPasswordRight(email: string, password: string): Promise<boolean> {
  const { error } = await supabase.auth.signInWithPassword({ email, password });
  if (isAuthRetryableFetchError(error)) throw error;
  return !error;
}
