import { useEffect } from 'react';

import { type Analytics, createAnalytics } from '@/lib/analytics/createAnalytics';
import { usePostHog } from '@/lib/analytics/PostHogContext';
import { installAppStateFlushListener, setLatestPosthogRef } from '@/lib/analytics/postHogRegistry';
import { installPowerUserActiveDayListener } from '@/lib/appsflyer/powerUser';
import type { ProductAnalyticsClient } from '@korvanta/analytics/client';

installAppStateFlushListener();
installPowerUserActiveDayListener();

let withoutClient: Analytics | undefined;
const byClient = new WeakMap<ProductAnalyticsClient, Analytics>();

/** One facade for each client, so that every screen holds the same operations. */
function analyticsOf(client: ProductAnalyticsClient | null): Analytics {
  if (!client) return (withoutClient ??= createAnalytics(null));
  const analytics = byClient.get(client) ?? createAnalytics(client);
  byClient.set(client, analytics);
  return analytics;
}

/** The one way to report what a shopper does. The operations stay the same as long as the client does. */
export function useAnalytics(): Analytics {
  const client = usePostHog();
  useEffect(() => setLatestPosthogRef(client), [client]);
  return analyticsOf(client);
}
