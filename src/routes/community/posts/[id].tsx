import { CommunityGate } from '@/components/community/CommunityGate';
import { CommunityPostScreen } from '@/components/community/CommunityPostScreen';

export default function CommunityPostScreenRoute() {
  return (
    <CommunityGate>
      <CommunityPostScreen />
    </CommunityGate>
  );
}
