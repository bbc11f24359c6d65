import { appsFlyerService } from '@/lib/appsflyer/AppsFlyerService';
import { firebaseAnalyticsService } from '@/lib/firebase/FirebaseAnalyticsService';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { metaService } from '@/lib/meta/MetaService';
import { getTrackingPermission } from '@/lib/platform/trackingPermission';
import { tiktokService } from '@/lib/tiktok/TikTokService';
import type { ProductAnalyticsClient } from '@korvanta/analytics/client';

const UI = { context: LOG_CONTEXTS.UI };

/**
 * Starts the four marketing services beside each other; another call only tells them news. Until the shopper
 * has been asked for permission to track, Meta's activation and the attribution wait. Never fails.
 */
export async function startMarketingServices(posthog: ProductAnalyticsClient | null): Promise<void> {
  try {
    const { status, granted } = await getTrackingPermission();
    const deferStart = status === 'undetermined';
    const starts = await Promise.allSettled([
      firebaseAnalyticsService.initialize(granted),
      metaService.initialize(granted).then(() => deferStart || metaService.activateApp()),
      tiktokService.initialize(granted),
      appsFlyerService.initialize({ posthog, deferStart }),
    ]);
    for (const start of starts) {
      if (start.status === 'rejected') logger.warn(UI, 'Tracking SDK init failed:', start.reason);
    }
  } catch (error) {
    logger.warn(UI, 'Failed to initialize tracking SDKs:', error);
  }
}
