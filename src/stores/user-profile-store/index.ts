export { claimProfile, isNobodyHere, useIsAdmin, useProfileSettled, useUserProfileStore } from './store';
export type { UserProfile } from './userProfile';
