import { type ReactNode, useEffect, useState, useSyncExternalStore } from 'react';

import { type AnalyticsConnection, connectAnalytics } from '@/lib/analytics/connectAnalytics';
import { PostHogContext } from '@/lib/analytics/PostHogContext';
import { LOG_CONTEXTS, logger } from '@/lib/logger';

import { useAdminFlagOverrides } from './useAdminFlagOverrides';
import { useBackendUrlFlag } from './useBackendUrlFlag';

/** Null while the client's code is being fetched. */
function useAnalyticsConnection(): AnalyticsConnection | null {
  const [opened] = useState(connectAnalytics);
  const [connection, setConnection] = useState(opened instanceof Promise ? null : opened);

  useEffect(() => {
    if (!(opened instanceof Promise)) return;
    let isMounted = true;
    opened.then(
      (next) => isMounted && setConnection(next),
      (error) => logger.warn({ context: LOG_CONTEXTS.API }, '[Analytics] PostHog did not start', error),
    );
    return () => {
      isMounted = false;
    };
  }, [opened]);
  return connection;
}

const subscribeToNothing = () => () => {};

/** Gives the screens below it the product-analytics client and its feature flags. */
export function PostHogProviderWrapper({ children }: { children: ReactNode }) {
  const connection = useAnalyticsConnection();
  const posthog = connection?.client ?? null;
  const featureFlagsReady = useSyncExternalStore(
    connection ? connection.experiments.onReady : subscribeToNothing,
    () => connection?.experiments.areFlagsReady ?? false,
  );
  useBackendUrlFlag(posthog);
  useAdminFlagOverrides(posthog);

  return <PostHogContext value={{ posthog, featureFlagsReady }}>{children}</PostHogContext>;
}
