import { useEffect, useState } from 'react';

import { useFeatureFlag } from '@/hooks/useFeatureFlag';
import { usePostHogContext } from '@/lib/analytics/PostHogContext';
import { appPreferencesMmkv } from '@/lib/storage';
import type { FeatureFlagKey } from '@korvanta/constants';

/** Whether a flag is on. Last time's answer holds until the flags are there, or a tab would be renamed at each start. */
export function useTabFlag(key: FeatureFlagKey): boolean {
  const storageKey = `tab_flag:${key}`;
  const [wasOn] = useState(() => appPreferencesMmkv.getBoolean(storageKey) === true);
  const isOn = useFeatureFlag(key) === true;
  const { featureFlagsReady } = usePostHogContext();

  useEffect(() => {
    if (featureFlagsReady) appPreferencesMmkv.set(storageKey, isOn);
  }, [featureFlagsReady, isOn, storageKey]);
  return featureFlagsReady ? isOn : wasOn;
}
