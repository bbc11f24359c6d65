import { useSyncExternalStore } from 'react';

import { usePostHog, usePostHogContext } from '@/lib/analytics/PostHogContext';
import { readFlag } from '@korvanta/analytics/client';
import type { FeatureFlagKey, FeatureFlagValue } from '@korvanta/constants';

const subscribeToNothing = () => () => {};

/**
 * The flag's current value, admin overrides included; undefined until the flags have loaded. A change reaches
 * the reader. Reading reports no exposure to an experiment.
 */
export function useFeatureFlag(key: FeatureFlagKey | null): FeatureFlagValue {
  const { posthog, featureFlagsReady } = usePostHogContext();
  const value = useSyncExternalStore(
    posthog ? posthog.onFeatureFlags.bind(posthog) : subscribeToNothing,
    () => (key && posthog ? readFlag(posthog, key) : undefined),
  );
  return featureFlagsReady ? value : undefined;
}

/** What the flag brings along, as the analytics service has it. */
export function useFeatureFlagPayload(key: FeatureFlagKey): unknown {
  const value = useFeatureFlag(key);
  const posthog = usePostHog();
  return value === undefined ? undefined : posthog?.getFeatureFlagPayload(key);
}
