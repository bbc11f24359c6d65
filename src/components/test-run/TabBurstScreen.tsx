import { Redirect, useLocalSearchParams } from 'expo-router';
import { useLayoutEffect } from 'react';

import { persistRevylOnboardingSkip } from '@/lib/revyl/onboardingSkip';
import { isRevylTestRuntime } from '@/lib/revyl/runtime';
import { requestRevylTabBurst } from '@/lib/revyl/tabBurst';
import { parseRevylTabBurstQuery, planRevylTabBurst } from '@/lib/revyl/testHooks';

const single = (value: string | string[] | undefined) => (typeof value === 'string' ? value : undefined);

/** Has the tabs pressed in quick succession, and goes to where they are. */
export function TabBurstScreen() {
  const params = useLocalSearchParams();
  const taps = single(params.taps);
  const intervalMs = single(params.intervalMs);
  const isTestRun = isRevylTestRuntime();

  useLayoutEffect(() => {
    if (!isTestRun) return;
    persistRevylOnboardingSkip().catch(() => {});
    requestRevylTabBurst(planRevylTabBurst(parseRevylTabBurstQuery(taps, intervalMs)));
  }, [isTestRun, taps, intervalMs]);

  return <Redirect href={isTestRun ? '/(tabs)/home' : '/'} />;
}
