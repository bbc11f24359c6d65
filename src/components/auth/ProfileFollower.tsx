import { useAppActivity } from '@/hooks/useAppActivity';
import { useUserProfile } from '@/hooks/useUserProfile';

/**
 * Keeps the held profile the signed-in shopper's, so that rights are known on screens that never ask for it. Whenever
 * the app comes back, an old one is read anew: another phone may have changed it.
 */
export function ProfileFollower() {
  const { refresh } = useUserProfile();
  useAppActivity(({ type }) => {
    if (type === 'foreground') void refresh();
  });
  return null;
}
