import { useAppActivity } from '@/hooks/useAppActivity';
import { useUserProfile } from '@/hooks/useUserProfile';

/**
 * Keeps the held profile the signed-in shopper's, so that rights are known on screens that never ask for it. Whenever
 * the app or its network comes back, a missing one is read, and an old one anew: another phone may have changed it.
 */
export function ProfileFollower() {
  const { refresh } = useUserProfile();
  useAppActivity((event) => {
    if (event.type === 'foreground' || (event.type === 'network' && event.isOnline)) void refresh();
  });
  return null;
}
