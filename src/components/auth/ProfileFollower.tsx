import { useUserProfile } from '@/hooks/useUserProfile';

/** Keeps the held profile the signed-in shopper's, so that rights are known on screens that never ask for it. */
export function ProfileFollower() {
  useUserProfile();
  return null;
}
