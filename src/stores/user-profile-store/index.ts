export { claimProfile, useIsAdmin, useProfileSettled, useUserProfileStore } from './store';
export type { UserProfile } from './userProfile';
