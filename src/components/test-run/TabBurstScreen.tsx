import { Redirect, useLocalSearchParams } from 'expo-router';
import { useLayoutEffect } from 'react';

import { persistRevylOnboardingSkip } from '@/lib/revyl/onboardingSkip';
import { isRevylTestRuntime } from '@/lib/revyl/runtime';
import { requestRevylTabBurst } from '@/lib/revyl/tabBurst';
import { parseRevylTabBurstQuery, planRevylTabBurst } from '@/lib/revyl/testHooks';
import { asText } from '@korvanta/utils/texts';

/** Has the tabs pressed in quick succession, and goes to where they are. */
export function TabBurstScreen() {
  const params = useLocalSearchParams();
  const taps = asText(params.taps);
  const intervalMs = asText(params.intervalMs);
  const isTestRun = isRevylTestRuntime();

  useLayoutEffect(() => {
    if (!isTestRun) return;
    persistRevylOnboardingSkip().catch(() => {});
    requestRevylTabBurst(planRevylTabBurst(parseRevylTabBurstQuery(taps, intervalMs)));
  }, [isTestRun, taps, intervalMs]);

  return <Redirect href={isTestRun ? '/(tabs)/home' : '/'} />;
}
