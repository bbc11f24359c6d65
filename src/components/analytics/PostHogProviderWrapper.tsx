import type { ProductAnalyticsClient } from '@korvanta/analytics/client';
import { type ReactNode, useEffect, useState } from 'react';

import { PostHogContext } from '@/lib/analytics/PostHogContext';
import { installSessionInterceptors } from '@/lib/analytics/sessionInterceptors';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { openProductAnalytics } from '@/lib/platform/product-analytics';

import { useAdminFlagOverrides } from './useAdminFlagOverrides';
import { useConnectedClient } from './useConnectedClient';

installSessionInterceptors();

/** The client, or null while its code is being fetched. */
function useProductAnalytics(): ProductAnalyticsClient | null {
  const [opened] = useState(openProductAnalytics);
  const [client, setClient] = useState(opened instanceof Promise ? null : opened);

  useEffect(() => {
    let isMounted = true;
    Promise.resolve(opened).then(
      (next) => isMounted && setClient(next),
      (error) => logger.warn({ context: LOG_CONTEXTS.API }, '[Analytics] PostHog did not start', error),
    );
    return () => {
      isMounted = false;
    };
  }, [opened]);
  return client;
}

/** Gives the screens below it the product-analytics client and its feature flags. */
export function PostHogProviderWrapper({ children }: { children: ReactNode }) {
  const posthog = useProductAnalytics();
  const featureFlagsReady = useConnectedClient(posthog);
  useAdminFlagOverrides(posthog);

  return <PostHogContext value={{ posthog, featureFlagsReady }}>{children}</PostHogContext>;
}
