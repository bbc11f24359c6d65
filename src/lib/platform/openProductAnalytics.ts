import { PostHog } from 'posthog-react-native';

import type { ProductAnalyticsClient } from '@korvanta/analytics/client';
import { POSTHOG_API_KEY, POSTHOG_HOST } from '@korvanta/constants';

import { LocalAnalyticsClient } from './LocalAnalyticsClient';
import { POSTHOG_OPTIONS } from './posthogOptions';

/** Creates the client. It is there at once, except in a browser that still has to fetch its code. */
export function openProductAnalytics(): ProductAnalyticsClient | Promise<ProductAnalyticsClient> {
  return POSTHOG_API_KEY
    ? new PostHog(POSTHOG_API_KEY, { ...POSTHOG_OPTIONS, host: POSTHOG_HOST })
    : new LocalAnalyticsClient();
}
