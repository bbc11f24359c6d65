import { useEffect, useState } from 'react';

import { useAnalytics } from '@/hooks/useAnalytics';
import { usePostHog } from '@/lib/analytics/PostHogContext';
import { startMarketingServices } from '@/lib/analytics/startMarketingServices';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { migrateFromAsyncStorageIfNeeded, migrateOnboardingKeys } from '@/lib/storage';

/** Starts the services of the device. True once what is stored has moved to where the screens read it. */
export function useServiceInit(): boolean {
  const { track, registerProperties } = useAnalytics();
  const posthog = usePostHog();
  const [isReady, setIsReady] = useState(false);

  useEffect(() => void startMarketingServices(posthog), [posthog]);

  useEffect(() => {
    let isCurrent = true;
    void migrateStorage({ track, registerProperties }).then(() => isCurrent && setIsReady(true));
    return () => {
      isCurrent = false;
    };
  }, [track, registerProperties]);

  return isReady;
}

async function migrateStorage(
  analytics: Parameters<typeof migrateFromAsyncStorageIfNeeded>[0],
): Promise<void> {
  try {
    await migrateFromAsyncStorageIfNeeded(analytics);
    await migrateOnboardingKeys();
    logger.debug({ context: LOG_CONTEXTS.DEBUG }, '[Migrations] complete');
  } catch (error) {
    logger.warn({ context: LOG_CONTEXTS.UI }, 'Failed to run startup migrations:', error);
  }
}
