import { AuthLanding } from '@/components/auth/AuthLanding';
import { useAuth } from '@/hooks/useAuth';

import { RegionSwitcher } from './RegionSwitcher';
import { AccountPage } from './tab/AccountPage';

/** The last tab: everything about the shopper, or the invitation to become one. */
export function ProfileScreen() {
  const { user } = useAuth();
  if (user) return <AccountPage key={user.id} userId={user.id} />;
  return (
    <AuthLanding>
      <RegionSwitcher />
    </AuthLanding>
  );
}
