import { MemberOnly } from '@/components/auth/MemberOnly';
import { NotificationPreferencesScreen } from '@/components/profile/NotificationPreferencesScreen';

export default function NotificationPreferencesRoute() {
  return (
    <MemberOnly>
      <NotificationPreferencesScreen />
    </MemberOnly>
  );
}
