import { useEffect } from 'react';

import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { applyFeatureFlagOverrides, useFeatureFlagOverridesStore } from '@/stores/feature-flag-overrides';
import { useIsAdmin, useProfileSettled, useUserProfileStore } from '@/stores/user-profile-store';
import type { ProductAnalyticsClient } from '@korvanta/analytics/client';

/** Lays an admin's stored flags over the loaded ones, and takes them off for anybody else. */
export function useAdminFlagOverrides(client: ProductAnalyticsClient | null): void {
  const hasAdminProfile = useIsAdmin();
  const isSettled = useProfileSettled();
  // A generation above 0 tells a sign-out from a start, at which nobody is known yet.
  const isSignedOut = useUserProfileStore((state) => state.requestGeneration > 0 && !state.requestUserId);
  const isAdmin = isSettled || isSignedOut ? hasAdminProfile : undefined;

  useEffect(() => {
    const { persist } = useFeatureFlagOverridesStore;
    const apply = () => {
      const { overrides } = useFeatureFlagOverridesStore.getState();
      const hasOverrides = Object.keys(overrides).length > 0;
      if (!client || !persist.hasHydrated() || isAdmin === undefined || (isAdmin && !hasOverrides)) return;
      // The client tells the screens of a change only with a new load, which a start without such flags does not need.
      const change = hasOverrides
        ? applyFeatureFlagOverrides(client, isAdmin ? overrides : {})
        : client.overrideFeatureFlag(null);
      Promise.resolve(change).catch((error) =>
        logger.warn({ context: LOG_CONTEXTS.FLAGS }, '[Analytics] Flag overrides failed', error),
      );
    };
    apply();
    return persist.onFinishHydration(apply);
  }, [client, isAdmin]);
}
