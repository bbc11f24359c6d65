import { completesWithin } from '@/lib/completesWithin';
import { logger } from '@/lib/logger';
import { deviceInfo } from '@/lib/platform/deviceInfo';
import { tiktokCredentials, tiktokEvents, type TikTokParameters } from '@/lib/platform/tiktokEvents';
import { runningUpdate } from '@/lib/platform/updates';
import type { ProductData } from '@korvanta/analytics/productData';
import type { TikTokUserData } from '@korvanta/analytics/userData';
import { errorText } from '@korvanta/utils/errorText';
import { withoutUnset } from '@korvanta/utils/withoutUnset';

import { buildProductParams } from './buildProductParams';

const INIT_LIMIT_MS = 6_000;
const TIMED_OUT = 'init callback timed out — proceeding optimistically (SDK active)';

/** The client on iOS reads the first, that on Android only the second. */
const contentsOf = (id: string) => ({ CONTENT_ID: id, CONTENTS: [{ CONTENT_ID: id, QUANTITY: 1 }] });

/**
 * TikTok's business events. Events from before `initialize` are dropped; who the shopper is, is told only
 * with their permission, as soon as there is one. No operation fails.
 */
export class TikTokService {
  private isInitialized = false;
  private mayTrack = false;
  private pendingUserData: TikTokUserData | null = null;
  private lastInitError: string | null = null;
  private readonly hasCredentials = Boolean(tiktokCredentials.appId && tiktokCredentials.clientKey);
  private readonly isDebug = runningUpdate.channel === 'staging';

  async initialize(mayTrack = false): Promise<void> {
    this.mayTrack = mayTrack;
    if (this.isInitialized) return;
    if (!this.hasCredentials) {
      this.lastInitError = 'missing app id or access token';
      logger.warn('[TikTok] Missing TIKTOK_APP_ID or TIKTOK_CLIENT_KEY. SDK not initialized');
      return;
    }
    try {
      const answered = await completesWithin(
        tiktokEvents.initialize(tiktokCredentials, this.isDebug),
        INIT_LIMIT_MS,
      );
      this.isInitialized = true;
      this.lastInitError = answered ? null : TIMED_OUT;
      const facts = {
        appId: deviceInfo.applicationId,
        ttAppId: tiktokCredentials.appId,
        debug: this.isDebug,
        att: this.mayTrack,
        timedOut: !answered,
      };
      const listed = Object.entries(facts).map(([name, value]) => `${name}=${value}`);
      logger.log(`[TikTok] SDK initialized (${listed.join(', ')})`);
    } catch (error) {
      this.lastInitError = errorText(error);
      logger.warn('[TikTok] Failed to initialize SDK', error);
      return;
    }
    if (this.mayTrack && this.pendingUserData) await this.setUserData(this.pendingUserData);
  }

  setAdvertiserTrackingEnabled(mayTrack: boolean): void {
    const isNew = mayTrack && !this.mayTrack;
    this.mayTrack = mayTrack;
    logger.log(`[TikTok] Advertiser tracking set to ${mayTrack}`);
    if (isNew && this.isInitialized && this.pendingUserData) void this.setUserData(this.pendingUserData);
  }

  /** The state of the SDK, for reports. */
  getDiagnostics() {
    return {
      tiktok_initialized: this.isInitialized,
      tiktok_advertiser_tracking_enabled: this.mayTrack,
      tiktok_has_credentials: this.hasCredentials,
      tiktok_init_error: this.lastInitError ?? 'none',
      tiktok_debug_mode: this.isDebug,
      tiktok_channel: this.isDebug ? 'staging' : 'other',
    };
  }

  trackContentView(contentId: string, contentType = 'product'): Promise<void> {
    return this.trackContentEvent('VIEW_CONTENT', {
      CONTENT_TYPE: contentType,
      ...contentsOf(contentId),
    });
  }

  trackProductContentView(product: ProductData): Promise<void> {
    return this.trackContentEvent('VIEW_CONTENT', buildProductParams(product));
  }

  trackSearch(query: string): Promise<void> {
    return this.send('[TikTok] Failed to track Search', () =>
      tiktokEvents.trackEvent('Search', undefined, { query }),
    );
  }

  trackAddToWishlist(
    contentId: string,
    contentType: string,
    value?: number,
    currency = 'USD',
  ): Promise<void> {
    return this.trackContentEvent('ADD_TO_WISHLIST', {
      ...contentsOf(contentId),
      CONTENT_TYPE: contentType,
      CURRENCY: currency,
      ...(value !== undefined && { VALUE: value }),
    });
  }

  trackProductInitiatedCheckout(product: ProductData): Promise<void> {
    return this.trackContentEvent('CHECK_OUT', buildProductParams(product));
  }

  trackCompleteRegistration(method: string): Promise<void> {
    return this.send('[TikTok] Failed to track Registration', () =>
      tiktokEvents.trackEvent('Registration', undefined, { method }),
    );
  }

  trackPushTokenObtained(): Promise<void> {
    return this.send('[TikTok] Failed to track push token event', () =>
      tiktokEvents.trackCustomEvent('obtain_push_token'),
    );
  }

  trackContentEvent(name: string, parameters: TikTokParameters): Promise<void> {
    return this.send(`[TikTok] Failed to track content event ${name}`, () =>
      tiktokEvents.trackContentEvent(name, parameters),
    );
  }

  /** What is known of the same shopper stays: a sign-in tells no more than the id. */
  async setUserData(news: TikTokUserData): Promise<void> {
    const known = this.pendingUserData?.externalId === news.externalId ? this.pendingUserData : undefined;
    const data = { ...known, ...withoutUnset(news) };
    this.pendingUserData = data;
    const userId = data.externalId.trim();
    if (!this.isInitialized || !this.mayTrack || !userId) return;
    try {
      await tiktokEvents.identify(
        userId,
        data.externalUserName?.trim() || userId,
        data.phone?.trim() ?? '',
        data.email?.trim() ?? '',
      );
    } catch (error) {
      logger.warn('[TikTok] Failed to identify user', error);
    }
  }

  async resetUser(): Promise<void> {
    this.pendingUserData = null;
    if (!this.isInitialized) return;
    try {
      await tiktokEvents.logout();
    } catch (error) {
      logger.warn('[TikTok] Failed to logout', error);
    }
  }

  async flushIfDebug(): Promise<void> {
    if (!this.isDebug || !this.isInitialized) return;
    try {
      await tiktokEvents.flush();
    } catch (error) {
      logger.warn('[TikTok] Failed to flush events', error);
    }
  }

  private async send(failure: string, work: () => Promise<unknown>): Promise<void> {
    if (!this.isInitialized) return;
    try {
      await work();
      await this.flushIfDebug();
    } catch (error) {
      logger.warn(failure, error);
    }
  }
}

export const tiktokService = new TikTokService();
