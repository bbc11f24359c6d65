import { Redirect, useRouter } from 'expo-router';
import { useEffect } from 'react';

import {
  isRevylSkipEnabled,
  persistRevylOnboardingSkip,
  requestRevylOnboardingSkipSync,
} from '@/lib/revyl/onboardingSkip';

/** Keeps the tutorial away from a test run, now and after its next start, and goes home. */
export function SkipOnboardingScreen() {
  const router = useRouter();

  useEffect(() => {
    let isMounted = true;
    const goHome = () => isMounted && router.replace('/(tabs)/home');
    requestRevylOnboardingSkipSync();
    // A tutorial that comes back at the next start is no reason to stay here.
    persistRevylOnboardingSkip().then(goHome, goHome);
    return () => {
      isMounted = false;
    };
  }, [router]);

  return isRevylSkipEnabled() ? null : <Redirect href="/" />;
}
