import { createContext, use } from 'react';

import { useAnalytics } from '@/hooks/useAnalytics';
import type { Analytics } from '@/lib/analytics/createAnalytics';

import { chooseExperiment, experimentTags } from './onboardingExperiment';

export const OnboardingExperimentContext = createContext(chooseExperiment(null));

/** Analytics whose every event names the arm that the shopper is in. */
export function useOnboardingAnalytics(): Analytics {
  const analytics = useAnalytics();
  const tags = experimentTags(use(OnboardingExperimentContext));
  return { ...analytics, track: (event, properties) => analytics.track(event, { ...properties, ...tags }) };
}
