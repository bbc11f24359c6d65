import { act, renderHook } from '@testing-library/react-native';

import { setAdminStatus } from '@/stores/admin-status-store';
import { useFeatureFlagOverridesStore } from '@/stores/feature-flag-overrides';
import type { ProductAnalyticsClient } from '@korvanta/analytics/client';

import { useAdminFlagOverrides } from './useAdminFlagOverrides';

test('stored flags hold for admins, and are taken off for whoever comes after them', async () => {
  const overrideFeatureFlag = jest.fn();
  const client = { overrideFeatureFlag } as unknown as ProductAnalyticsClient;
  const becomes = (isAdmin: boolean | undefined) => act(async () => setAdminStatus(isAdmin));
  await act(async () => useFeatureFlagOverridesStore.getState().setOverride('community-v2', false));
  renderHook(() => useAdminFlagOverrides(client));
  expect(overrideFeatureFlag).not.toHaveBeenCalled();

  await becomes(true);
  await becomes(undefined);
  await becomes(false);
  expect(overrideFeatureFlag.mock.calls).toEqual([[{ 'community-v2': false }], [null]]);

  useFeatureFlagOverridesStore.getState().clearAll();
  await becomes(true);
  expect(overrideFeatureFlag).toHaveBeenCalledTimes(2);
});
