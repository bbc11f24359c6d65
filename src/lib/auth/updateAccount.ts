import type { AuthError } from '@supabase/supabase-js';

import { supabase } from '@/lib/supabase';

/** Changes what this shopper's account holds beside its name; nothing, where somebody else has signed in meanwhile. */
export async function updateAccount(userId: string, data: object): Promise<{ error: AuthError | null }> {
  const { session } = (await supabase.auth.getSession()).data;
  return session?.user.id === userId ? supabase.auth.updateUser({ data }) : { error: null };
}
