import { capturePostHogEvent, flushPostHog } from '@/lib/analytics/postHogRegistry';
import { appsFlyerService } from '@/lib/appsflyer/AppsFlyerService';
import { completesWithin } from '@/lib/completesWithin';
import { firebaseAnalyticsService } from '@/lib/firebase/FirebaseAnalyticsService';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { platformName } from '@/lib/platform/device';
import { UNSENT_EVENTS_WAIT_MS } from '@/lib/platform/unsentEvents';
import type { Market } from '@korvanta/marketplace';

export const MARKET_SWITCHED_EVENT = 'market_switched';

/** Reports that the shopper changes markets, and waits a moment for the report to leave. Never fails. */
export async function trackMarketSwitch(
  from_market: Market,
  to_market: Market,
  trigger: string,
): Promise<void> {
  try {
    const properties = { from_market, to_market, trigger, platform_os: platformName };
    capturePostHogEvent(MARKET_SWITCHED_EVENT, { ...properties, $set: { selected_market: to_market } });
    appsFlyerService.trackEvent(MARKET_SWITCHED_EVENT, properties);
    firebaseAnalyticsService.logEvent(MARKET_SWITCHED_EVENT, properties);
    await completesWithin(flushPostHog(), UNSENT_EVENTS_WAIT_MS);
  } catch (error) {
    logger.warn({ context: LOG_CONTEXTS.API }, '[Analytics] market switch tracking failed', error);
  }
}
