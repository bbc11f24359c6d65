import { act, renderHook } from '@testing-library/react-native';

import { useFeatureFlagOverridesStore } from '@/stores/feature-flag-overrides';
import { useUserProfileStore, type UserProfile } from '@/stores/user-profile-store';
import type { ProductAnalyticsClient } from '@korvanta/analytics/client';

import { useAdminFlagOverrides } from './useAdminFlagOverrides';

test('stored flags hold for admins, and are taken off for whoever comes after them', async () => {
  const overrideFeatureFlag = jest.fn();
  const reloadFeatureFlagsAsync = jest.fn();
  const client = { overrideFeatureFlag, reloadFeatureFlagsAsync } as unknown as ProductAnalyticsClient;
  const { setProfile, clearCache } = useUserProfileStore.getState();
  const adminArrives = () => act(async () => setProfile({ is_admin: true } as UserProfile));
  await act(async () => useFeatureFlagOverridesStore.getState().setOverride('community-v2', false));
  renderHook(() => useAdminFlagOverrides(client));
  expect(overrideFeatureFlag).not.toHaveBeenCalled();

  await adminArrives();
  await act(async () => clearCache());
  expect(overrideFeatureFlag.mock.calls).toEqual([[{ 'community-v2': false }], [null]]);
  expect(reloadFeatureFlagsAsync).toHaveBeenCalledTimes(2);

  useFeatureFlagOverridesStore.getState().clearAll();
  await adminArrives();
  expect(overrideFeatureFlag).toHaveBeenCalledTimes(2);
});
