import type { User } from '@supabase/supabase-js';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Profiler } from 'react';

import { AuthContext } from '@/hooks/useAuth';
import { requestPhotoPermission } from '@/lib/platform/photoPicker';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { useUserProfileStore, type UserProfile } from '@/stores/user-profile-store';
import { renderScreen } from '@/testing/renderScreen';

import { AccountPage } from './AccountPage';
import { AvatarEditor } from '../avatar/AvatarEditor';

const mockBadges = { isLoading: false, progress: 0, topBadge: null };
jest.mock('@/components/badges/profileBadges', () => ({
  useBadgeStanding: () => mockBadges,
  ProfileBadgeShowcase: () => null,
  ProfileBadgeUnlocks: () => null,
}));
jest.mock('@/components/promotions/MembershipProfileOffers', () => ({ MembershipProfileOffers: () => null }));
jest.mock('@/components/preferences/ShoppingPreferencesIntro', () => ({
  ShoppingPreferencesIntro: () => null,
}));
jest.mock('@/components/savings/TotalSavingsCard', () => ({ TotalSavingsCard: () => null }));
jest.mock('@/hooks/useDeferredMount', () => ({ useDeferredMount: () => true }));
jest.mock('@/hooks/useMarketplace', () => ({
  useMarketplaceCapabilities: () => ({ features: {} }),
  useSelectedMarket: () => 'US',
}));
jest.mock('@/lib/platform/photoPicker');
jest.mock('@/lib/platform/showSystemAlert');
jest.mock('@/lib/supabase', () => ({}));
jest.mock('@/stores/user-profile-store/fetchSharedProfile');

async function showMiasPage(held: Partial<UserProfile>, provider = 'email') {
  const user = { id: 'mia', identities: [{ provider }] } as User;
  useUserProfileStore.setState({ profile: { email: '', ...held } as UserProfile });
  const onDraw = jest.fn();
  renderScreen(
    <AuthContext value={{ user, session: null, loading: false, signOut: jest.fn() }}>
      <Profiler id="page" onRender={onDraw}>
        <AccountPage userId="mia" />
      </Profiler>
    </AuthContext>,
  );
  await act(async () => {});
  return onDraw;
}

test('scrolling draws nothing again', async () => {
  const onDraw = await showMiasPage({ id: 'mia', full_name: 'Mia' });
  onDraw.mockClear();
  for (const y of [30, 60, 120, 400]) {
    const size = { contentSize: { height: 2000 }, layoutMeasurement: { height: 800 } };
    fireEvent.scroll(screen.getByTestId('profile-scroll'), {
      nativeEvent: { contentOffset: { y }, ...size },
    });
  }
  expect(onDraw).not.toHaveBeenCalled();
});

test("another account's profile is never shown", async () => {
  await showMiasPage({ id: 'ada', full_name: 'Ada', is_admin: true });
  expect(screen.queryByText(/Ada|Admin/, { includeHiddenElements: true })).toBeNull();
});

test.each([
  ['email', 1],
  ['google', 0],
])('who joined with %s finds %i ways to change a password', async (provider, ways) => {
  await showMiasPage({ id: 'mia', full_name: 'Mia' }, provider);
  expect(screen.queryAllByText('Change Password')).toHaveLength(ways);
});

test('neither silent badges nor a silent account keep the way out from the shopper', async () => {
  jest.useFakeTimers();
  mockBadges.isLoading = true;
  await showMiasPage({ id: 'mia', full_name: 'Mia' });
  expect(screen.queryByTestId('sign-out-button')).toBeNull();
  act(() => jest.advanceTimersByTime(3000));
  screen.getByTestId('sign-out-button');

  act(() => useUserProfileStore.setState({ profile: null }));
  act(() => jest.advanceTimersByTime(8000));
  screen.getByTestId('sign-out-button');
  fireEvent.press(screen.getByRole('button', { name: 'Retry' }));
  expect(screen.queryByTestId('sign-out-button')).toBeNull();
  mockBadges.isLoading = false;
  jest.useRealTimers();
});

test('a refused permission is named, and the picker can be opened again', async () => {
  await showMiasPage({ id: 'mia', full_name: 'Mia' });
  jest.mocked(requestPhotoPermission).mockResolvedValue(false);
  const { avatar } = screen.UNSAFE_getByType(AvatarEditor).props;
  await act(() => avatar.pickImage('camera'));
  expect(showSystemAlert).toHaveBeenCalledWith('Error', 'Camera access is needed to take a photo');
  expect(screen.getByRole('button', { name: 'Edit profile picture' })).not.toBeBusy();
});
