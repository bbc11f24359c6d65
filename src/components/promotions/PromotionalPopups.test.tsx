import { act, render } from '@testing-library/react-native';

import { useTutorialStore } from '@/components/onboarding/tutorial-store';
import { AuthContext } from '@/hooks/useAuth';
import { usePromotionalPopupStore } from '@/stores/promotional-popup-store';
import { useUserProfileStore } from '@/stores/user-profile-store';
import type { UserProfile } from '@/stores/user-profile-store';

import { PromotionalPopups } from './PromotionalPopups';

const mockRows = [{ audience: 'new_users' }, { audience: 'returning_users' }].map((row) => ({
  id: row.audience,
  type: 'promotional',
  title: 'Hello',
  display_frequency: 'once',
  platforms: ['native'],
  ...row,
}));
jest.mock('@/lib/supabase', () => {
  const query: object = new Proxy(
    {},
    { get: (_, step) => () => (step === 'order' ? Promise.resolve({ data: mockRows }) : query) },
  );
  return { supabase: { from: () => query } };
});
jest.mock('./promotional-popup-sheet/PromotionalPopupSheet', () => ({ PromotionalPopupSheet: () => null }));

test.each([
  ['a popup waits for the end of the tutorial, in which a member signs in', {}, undefined, 'returning_users'],
  ['a mandatory one does not wait', { is_mandatory: true }, 'new_users', 'new_users'],
])('%s', async (_, row, duringTutorial, afterwards) => {
  Object.assign(mockRows[0]!, row);
  usePromotionalPopupStore.setState(usePromotionalPopupStore.getInitialState());
  useTutorialStore.setState({ firstRun: 'due' });
  useUserProfileStore.getState().clearCache();
  const active = () => usePromotionalPopupStore.getState().activePopup?.id;

  const guest = { user: null, session: null, loading: false, signOut: async () => {} };
  render(<PromotionalPopups />, {
    wrapper: ({ children }) => <AuthContext value={guest}>{children}</AuthContext>,
  });
  await act(async () => {});
  expect(active()).toBe(duringTutorial);

  const profile = { id: 'mia', created_at: '2020-01-01T00:00:00Z' } as UserProfile;
  await act(async () => useUserProfileStore.setState({ profile }));
  await act(async () => useTutorialStore.setState({ firstRun: 'over' }));
  expect(active()).toBe(afterwards);
});
