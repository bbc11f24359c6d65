import { FEATURE_FLAG_KEYS } from '@korvanta/constants';

import { useFeatureFlag } from './useFeatureFlag';

/** A flag that is still loading, or holds a variant, counts as off. */
export function useCommunityEnabled(): boolean {
  return useFeatureFlag(FEATURE_FLAG_KEYS.COMMUNITY) === true;
}

/** Whether authors' names and pictures open their profiles. */
export function usePublicProfilesEnabled(): boolean {
  const isOn = useFeatureFlag(FEATURE_FLAG_KEYS.PUBLIC_USER_PROFILES) === true;
  return useCommunityEnabled() && isOn;
}

export function useProfileBadgesEnabled(): boolean {
  const isOn = useFeatureFlag(FEATURE_FLAG_KEYS.PROFILE_BADGES) === true;
  return useCommunityEnabled() && isOn;
}
