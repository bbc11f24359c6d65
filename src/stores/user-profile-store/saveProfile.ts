import { failureMessage } from '@/lib/auth/failures';
import { updateAccount } from '@/lib/auth/updateAccount';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { supabase } from '@/lib/supabase';
import { withoutUnset } from '@korvanta/utils/withoutUnset';

import { claimProfile, useUserProfileStore } from './store';
import type { UserProfile } from './userProfile';

/** All that an edit saves; any other field would only look saved. */
export type ProfileChanges = Partial<Pick<UserProfile, 'full_name' | 'subscribed_to_emails'>>;

export type ProfileUpdateResult =
  { success: true; error?: undefined } | { success?: undefined; error: string };

/** Saves changes to the held profile. Once the shopper has changed, it leaves the store alone. */
export async function saveProfile(
  profile: UserProfile,
  { full_name, subscribed_to_emails }: ProfileChanges,
  fallbackText: () => string,
): Promise<ProfileUpdateResult> {
  const isCurrent = claimProfile(profile.id);
  const changes: ProfileChanges = withoutUnset({ full_name, subscribed_to_emails });
  const { setLoading, setError, setProfile } = useUserProfileStore.getState();
  setLoading(true);
  setError(null);
  try {
    if (Object.keys(changes).length > 0) {
      const { error } = await updateAccount(profile.id, changes);
      if (error) throw error;
    }
    const { error } = await supabase.from('users').upsert({
      id: profile.id,
      full_name: full_name ?? profile.full_name,
      updated_at: new Date().toISOString(),
    });
    if (error) throw error;
    if (isCurrent()) setProfile({ ...(useUserProfileStore.getState().profile ?? profile), ...changes });
    return { success: true };
  } catch (failure) {
    logger.error({ context: LOG_CONTEXTS.UI }, 'Error updating profile:', failure);
    const error = failureMessage(failure) ?? fallbackText();
    if (isCurrent()) setError(error);
    return { error };
  } finally {
    if (isCurrent()) setLoading(false);
  }
}
