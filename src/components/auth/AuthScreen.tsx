import { goBackOr } from '@/lib/navigation/moves';

import { AuthLanding } from './AuthLanding';

/** The welcome as a screen of its own. It covers the tabs, so a guest who would rather not sign in needs a way back. */
export function AuthScreen() {
  return <AuthLanding onBack={() => goBackOr('/(tabs)/home')} />;
}
