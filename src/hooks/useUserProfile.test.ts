import { fetchSharedProfile } from '@/stores/user-profile-store/fetchSharedProfile';
import { renderScreenHook } from '@/testing/renderScreen';

import { useUserProfile } from './useUserProfile';

let mockUserId = 'mia';
jest.mock('./useAuth', () => ({ useAuth: () => ({ user: { id: mockUserId }, loading: false }) }));
jest.mock('@/stores/user-profile-store/fetchSharedProfile', () => ({ fetchSharedProfile: jest.fn() }));
jest.mock('@/stores/user-profile-store/saveProfile');

test('a closed screen still loads for its shopper, and nothing once somebody else is there', async () => {
  const sheet = renderScreenHook(() => useUserProfile());
  const { refetch } = sheet.result.current;
  sheet.unmount();
  const loadsAfter = async () => {
    jest.mocked(fetchSharedProfile).mockClear();
    await refetch(true);
    return jest.mocked(fetchSharedProfile).mock.calls.map(([userId]) => userId);
  };
  expect(await loadsAfter()).toEqual(['mia']);
  mockUserId = 'theo';
  renderScreenHook(() => useUserProfile());
  expect(await loadsAfter()).toEqual([]);
});
