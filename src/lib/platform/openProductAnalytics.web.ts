import type { ProductAnalyticsClient } from '@korvanta/analytics/client';
import { POSTHOG_API_KEY, POSTHOG_HOST } from '@korvanta/constants';

import { LocalAnalyticsClient } from './LocalAnalyticsClient';
import { POSTHOG_OPTIONS } from './posthogOptions';

async function loadPostHog(): Promise<ProductAnalyticsClient> {
  const { PostHog } = await import('posthog-react-native');
  return new PostHog(POSTHOG_API_KEY, { ...POSTHOG_OPTIONS, host: POSTHOG_HOST });
}

/** The service's library is large, so it is loaded only where there is an account. */
export function openProductAnalytics(): ProductAnalyticsClient | Promise<ProductAnalyticsClient> {
  return POSTHOG_API_KEY ? loadPostHog() : new LocalAnalyticsClient();
}
