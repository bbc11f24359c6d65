import { hasPassword } from '@/lib/auth/hasPassword';
import { sessionTokenHeaders } from '@/lib/auth/newsletter';
import { isPasswordRight, readVerifiedUser } from '@/lib/auth/verifiedUser';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { sendAndMakeSure } from '@/lib/lostAnswers';
import { forgetDevicePreferences } from '@/lib/preferences/preferencesStorage';
import { forgetSavedFilters } from '@/lib/savedFilters';
import { supabase } from '@/lib/supabase';
import { unsubscribeFromNewsletter } from '@korvanta/api/newsletter';

/** What a shopper must enter, beside the keyword, to show that the account is theirs. */
export type AccountDeletionVerification = 'password' | 'email' | 'none';

/** Apple may hide the address even from its owner, so nothing is asked of an account that has only Apple. */
export function getAccountDeletionVerification(
  identities: readonly { provider: string }[] | undefined,
): AccountDeletionVerification {
  if (hasPassword(identities)) return 'password';
  return identities?.length === 1 && identities[0]?.provider === 'apple' ? 'none' : 'email';
}

export const matchesAccountDeletionConfirmation = (text: string, keyword: string): boolean =>
  text.trim() === keyword;

interface Deletion {
  proof: AccountDeletionVerification | null;
  entries: { password: string; email: string };
  /** The text of the failure where nobody is signed in. */
  missingUser: string;
  signOut: () => Promise<void>;
}

async function deleteUser(): Promise<true> {
  const { error } = await supabase.rpc('delete_user');
  if (error) throw error;
  return true;
}

/** Any other refusal may only mean that the session is over. */
async function isUserGone(): Promise<boolean> {
  const { error } = await supabase.auth.getUser();
  return error?.code === 'user_not_found';
}

/** Where the backend refuses, this fails and the shopper stays signed in. */
export async function deleteAccountAndSignOut(
  deletion: Deletion,
): Promise<'deleted' | 'wrongPassword' | 'wrongEmail'> {
  const { proof, entries, missingUser, signOut } = deletion;
  const { email, id } = await readVerifiedUser(missingUser);
  const { data, error: sessionError } = await supabase.auth.getSession();
  if (sessionError) throw sessionError;
  if (!email || !data.session || !proof) throw new Error(missingUser);

  if (proof === 'password' && !(await isPasswordRight(email, entries.password))) return 'wrongPassword';
  if (proof === 'email' && entries.email.trim().toLowerCase() !== email.toLowerCase()) return 'wrongEmail';

  const newsletter = await unsubscribeFromNewsletter(email, sessionTokenHeaders(data.session));
  if (newsletter.error) {
    logger.error({ context: LOG_CONTEXTS.UI }, 'Error unsubscribing from newsletter:', newsletter.error);
  }
  await sendAndMakeSure(deleteUser, isUserGone);
  forgetDevicePreferences(id);
  forgetSavedFilters(id);
  await signOut();
  return 'deleted';
}
