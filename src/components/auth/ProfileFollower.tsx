import { useAppActivity } from '@/hooks/useAppActivity';
import { useUserProfile } from '@/hooks/useUserProfile';
import { useUserProfileStore } from '@/stores/user-profile-store';

/**
 * Keeps the held profile the signed-in shopper's, so that rights are known on screens that never ask for it. Whenever
 * the app comes back, an old one is read anew: another phone may have changed it.
 */
export function ProfileFollower() {
  const { refetch } = useUserProfile();
  useAppActivity(async ({ type }) => {
    if (type !== 'foreground') return;
    await refetch();
    const { profile, setError } = useUserProfileStore.getState();
    // Nobody has asked for this, so a failure takes no page away.
    if (profile) setError(null);
  });
  return null;
}
