import { EmailPreferenceScreen } from '@/components/auth/EmailPreferenceScreen';
import { MemberOnly } from '@/components/auth/MemberOnly';

export default function EmailPreferenceRoute() {
  return (
    <MemberOnly>
      <EmailPreferenceScreen />
    </MemberOnly>
  );
}
