import { CommunityGate } from '@/components/community/CommunityGate';
import { CommunityUserProfileScreen } from '@/components/community/CommunityUserProfileScreen';
import { FEATURE_FLAG_KEYS } from '@korvanta/constants';

export default function CommunityUserProfileScreenRoute() {
  return (
    <CommunityGate alsoRequire={FEATURE_FLAG_KEYS.PUBLIC_USER_PROFILES}>
      <CommunityUserProfileScreen />
    </CommunityGate>
  );
}
