import { applyFeatureFlagOverrides, useFeatureFlagOverridesStore } from '@/stores/feature-flag-overrides';
import { useUserProfileStore } from '@/stores/user-profile-store';
import type { ProductAnalyticsClient } from '@korvanta/analytics/client';
import { FEATURE_FLAG_KEYS } from '@korvanta/constants';

const { OUTAGE_GATE } = FEATURE_FLAG_KEYS;

/**
 * Loads the flags again. This also ends an outage that an admin has switched on for this device: the outage screen
 * covers the switch, so there is no other way.
 */
export async function checkOutage(client: ProductAnalyticsClient | null): Promise<void> {
  const { overrides, clearOverride } = useFeatureFlagOverridesStore.getState();
  if (overrides[OUTAGE_GATE] === undefined) {
    await client?.reloadFeatureFlagsAsync();
    return;
  }
  clearOverride(OUTAGE_GATE);
  const isAdmin = useUserProfileStore.getState().profile?.is_admin === true;
  await applyFeatureFlagOverrides(client, isAdmin ? useFeatureFlagOverridesStore.getState().overrides : {});
}
