import { createContext, useContext } from 'react';

import type { ProductAnalyticsClient } from '@korvanta/analytics/client';

interface PostHogContextValue {
  /** Null until the client has been set up. */
  posthog: ProductAnalyticsClient | null;
  /** True from the first load of the flags on. */
  featureFlagsReady: boolean;
}

export const PostHogContext = createContext<PostHogContextValue>({ posthog: null, featureFlagsReady: false });

export const usePostHogContext = (): PostHogContextValue => useContext(PostHogContext);

export const usePostHog = (): ProductAnalyticsClient | null => usePostHogContext().posthog;
