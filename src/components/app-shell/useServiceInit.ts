import { useEffect, useState } from 'react';
import { useTranslations } from 'use-intl';

import { useAnalytics } from '@/hooks/useAnalytics';
import { usePostHog } from '@/lib/analytics/PostHogContext';
import { startMarketingServices } from '@/lib/analytics/startMarketingServices';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { platformName } from '@/lib/platform/device';
import { setQuickActions } from '@/lib/platform/quick-actions';
import { configureAndroidSystemChrome } from '@/lib/platform/system-chrome';
import { migrateFromAsyncStorageIfNeeded, migrateOnboardingKeys } from '@/lib/storage';

import { buildQuickActions } from './quickActions';

/** Starts the services of the device. True once what is stored has moved to where the screens read it. */
export function useServiceInit(): boolean {
  const { track, registerProperties } = useAnalytics();
  const posthog = usePostHog();
  const t = useTranslations('native.quickActions');
  const [isReady, setIsReady] = useState(false);

  useEffect(() => void configureAndroidSystemChrome().catch(warn), []);
  useEffect(() => void setQuickActions(buildQuickActions(t, platformName)).catch(warn), [t]);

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

const warn = (error: unknown) =>
  logger.warn({ context: LOG_CONTEXTS.UI }, 'A service of the device did not start:', error);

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
