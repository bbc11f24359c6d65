import { MemberOnly } from '@/components/auth/MemberOnly';
import { BadgesScreen } from '@/components/badges/BadgesScreen';

export default function BadgesRoute() {
  return (
    <MemberOnly>
      <BadgesScreen />
    </MemberOnly>
  );
}
