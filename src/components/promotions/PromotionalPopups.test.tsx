import { act, render } from '@testing-library/react-native';

import { useTutorialStore } from '@/components/onboarding/tutorial-store';
import { AuthContext } from '@/hooks/useAuth';
import { onModalPagesGiveWay } from '@/lib/navigation/giveWay';
import { usePromotionalPopupStore } from '@/stores/promotional-popup-store';
import { useRouterStore } from '@/stores/router-store';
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

const guest = { user: null, session: null, loading: false, signOut: async () => {} };
const renderForGuest = () =>
  render(<PromotionalPopups />, {
    wrapper: ({ children }) => <AuthContext value={guest}>{children}</AuthContext>,
  });

test.each([
  ['a popup waits for the end of the tutorial, in which a member signs in', {}, undefined, 'returning_users'],
  ['a mandatory one does not wait', { is_mandatory: true }, 'new_users', 'new_users'],
])('%s', async (_, row, duringTutorial, afterwards) => {
  Object.assign(mockRows[0]!, row);
  usePromotionalPopupStore.setState(usePromotionalPopupStore.getInitialState());
  useTutorialStore.setState({ firstRun: 'due' });
  useUserProfileStore.getState().clearCache();
  const active = () => usePromotionalPopupStore.getState().activePopup?.id;

  renderForGuest();
  await act(async () => {});
  expect(active()).toBe(duringTutorial);

  const profile = { id: 'mia', created_at: '2020-01-01T00:00:00Z' } as UserProfile;
  await act(async () => useUserProfileStore.setState({ profile }));
  await act(async () => useTutorialStore.setState({ firstRun: 'over' }));
  expect(active()).toBe(afterwards);
});

test('no modal page lies over an update that must be made', async () => {
  renderForGuest();
  await act(async () => {});
  act(() => usePromotionalPopupStore.setState({ isMandatoryUpdate: true }));
  const close = jest.fn();
  const stop = onModalPagesGiveWay(close);
  act(() => useRouterStore.setState({ pathname: '/giveaway' }));
  expect(close).toHaveBeenCalledTimes(1);
  stop();
});
