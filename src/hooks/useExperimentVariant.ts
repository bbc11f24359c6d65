import { useEffect, useRef } from 'react';

import { usePostHog } from '@/lib/analytics/PostHogContext';
import type { FeatureFlagKey, FeatureFlagValue } from '@korvanta/constants';

import { useFeatureFlag } from './useFeatureFlag';

/**
 * The shopper's arm of an experiment, reported once as seen. Null where no experiment applies; undefined
 * until the flags have loaded.
 */
export function useExperimentVariant(key: FeatureFlagKey | null): FeatureFlagValue {
  const posthog = usePostHog();
  const value = useFeatureFlag(key);
  const reported = useRef<string>(undefined);

  // Runs after every render: nothing else tells when the shopper's id changes by signing in.
  useEffect(() => {
    if (!posthog || key === null || value === undefined) return;
    const exposure = `${key}::${posthog.getDistinctId()}::${value}`;
    if (exposure === reported.current) return;
    reported.current = exposure;
    posthog.capture('$feature_flag_called', { $feature_flag: key, $feature_flag_response: value });
  });
  return value;
}
