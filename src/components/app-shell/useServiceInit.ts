import { useEffect } from 'react';
import { useTranslations } from 'use-intl';

import { usePostHog } from '@/lib/analytics/PostHogContext';
import { startMarketingServices } from '@/lib/analytics/startMarketingServices';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { configureAndroidSystemChrome } from '@/lib/platform/configureAndroidSystemChrome';
import { platformName } from '@/lib/platform/device';
import { setQuickActions } from '@/lib/platform/quickActions';

import { buildQuickActions } from './quickActions';

/** Starts the services of the device. */
export function useServiceInit(): void {
  const posthog = usePostHog();
  const t = useTranslations('native.quickActions');

  useEffect(() => void configureAndroidSystemChrome().catch(warn), []);
  useEffect(() => void setQuickActions(buildQuickActions(t, platformName)).catch(warn), [t]);

  useEffect(() => void startMarketingServices(posthog), [posthog]);
}

const warn = (error: unknown) =>
  logger.warn({ context: LOG_CONTEXTS.UI }, 'A service of the device did not start:', error);
