import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { buildMetaExtInfo } from '@/lib/platform/deviceInfo';
import { metaEvents, type MetaParameters, type MetaUserFields } from '@/lib/platform/metaEvents';
import { runningUpdate } from '@/lib/platform/updates';
import type { ProductData } from '@korvanta/analytics/productData';
import type { MetaUserData } from '@korvanta/analytics/userData';

import { buildProductParams } from './buildProductParams';

const ANALYTICS = { context: LOG_CONTEXTS.ANALYTICS };
const NO_ADVERTISER_ID = '00000000-0000-0000-0000-000000000000';
const NOT_INITIALISED = 'meta SDK not initialised';

const NOBODY: MetaUserFields = {
  email: '',
  firstName: '',
  lastName: '',
  phone: '',
  dateOfBirth: '',
  gender: '',
  city: '',
  state: '',
  zip: '',
  country: '',
};

/** How Meta can link an ad that was clicked to what happens in the app. */
export interface MetaClickSignals {
  event_id: string;
  anon_id?: string;
  madid?: string;
  advertiser_tracking_enabled: boolean;
  application_tracking_enabled: true;
  extinfo: string[];
}

async function orElse<Value, Fallback>(read: Promise<Value>, fallback: Fallback): Promise<Value | Fallback> {
  try {
    return await read;
  } catch {
    return fallback;
  }
}

/** Whom Meta takes the shopper for, and whether it may track them; what cannot be read counts as none. */
const readIdentifiers = () =>
  Promise.all([
    orElse(metaEvents.getAnonymousId(), null),
    orElse(metaEvents.getAdvertiserId(), null),
    orElse(metaEvents.getAdvertiserTrackingEnabled(), false),
  ]);

/**
 * Meta's app events. Events from before `initialize` are dropped; who the shopper is and that the app was
 * opened is told once it has completed. No operation fails.
 */
export class MetaService {
  private isInitialized = false;
  private pendingUserId: string | null = null;
  private pendingUserData: MetaUserData | null = null;
  /** Somebody has left before the SDK was there, which remembers them from the last start. */
  private isResetPending = false;
  private isActivationRequested = false;
  private isActivationPending = false;
  /** The shopper's answer, as far as it is known. */
  private mayTrack = false;
  private readonly isDiagnostic = runningUpdate.channel === 'staging';

  async initialize(mayTrack = false): Promise<void> {
    if (this.isInitialized) return this.setAdvertiserTrackingEnabled(mayTrack);
    this.diag('initialize() start, advertiserTrackingEnabled=', mayTrack);
    try {
      await metaEvents.initialize();
      this.isInitialized = true;
      if (this.isResetPending) this.forgetUser();
      await this.setAdvertiserTrackingEnabled(mayTrack);
      this.diag('initialize() done, initialized=', this.isInitialized);
      if (this.pendingUserId) this.setUserId(this.pendingUserId);
      if (this.pendingUserData) this.setUserData(this.pendingUserData);
      if (this.isActivationPending) {
        this.isActivationPending = false;
        this.logActivateApp();
      }
    } catch (error) {
      this.diag('initialize() THREW:', String(error));
      logger.warn(ANALYTICS, 'meta Failed to initialise SDK', error);
    }
  }

  /** Reports that the app was opened, once per process. */
  activateApp(): void {
    if (this.isActivationRequested) return;
    this.isActivationRequested = true;
    if (this.isInitialized) this.logActivateApp();
    else this.isActivationPending = true;
  }

  logActivateApp(): void {
    this.logEvent('fb_mobile_activate_app');
  }

  logEvent(name: string, parameters: MetaParameters = {}): void {
    if (!this.isInitialized) {
      this.diag('DROPPED (sdk not initialized):', name);
      logger.warn(ANALYTICS, NOT_INITIALISED);
      return;
    }
    try {
      metaEvents.logEvent(name, Number(parameters._valueToSum ?? 0), parameters);
      if (!this.isDiagnostic) return;
      metaEvents.flush();
      this.diag('logged + flushed:', name, parameters);
    } catch (error) {
      this.diag('logEvent THREW:', name, String(error));
      logger.warn(ANALYTICS, `meta Failed to log event ${name}`, error);
    }
  }

  trackCompleteRegistration(method: string): void {
    this.logEvent('fb_mobile_complete_registration', { fb_registration_method: method });
  }

  trackContentView(contentType: string, contentId: string): void {
    this.logEvent('fb_mobile_content_view', { fb_content_type: contentType, fb_content_id: contentId });
  }

  trackProductContentView(product: ProductData): void {
    this.logEvent('fb_mobile_content_view', buildProductParams(product));
  }

  trackSearch(query: string): void {
    this.logEvent('fb_mobile_search', { fb_search_string: query, fb_success: '1' });
  }

  trackAddToWishlist(contentType: string, contentId: string, value?: number, currency = 'USD'): void {
    this.logEvent('fb_mobile_add_to_wishlist', {
      fb_content_type: contentType,
      fb_content_id: contentId,
      fb_currency: currency,
      ...(value !== undefined && { _valueToSum: value }),
    });
  }

  trackProductInitiatedCheckout(product: ProductData, retailer: string, eventId: string): void {
    this.logEvent('fb_mobile_initiated_checkout', {
      ...buildProductParams(product),
      fb_num_items: 1,
      retailer,
      ...(eventId && { event_id: eventId }),
    });
  }

  trackPushTokenObtained(): void {
    this.logEvent('fb_mobile_obtain_push_token');
  }

  async getClickSignals(eventId: string): Promise<MetaClickSignals> {
    const [anonymousId, advertiserId, isTrackingEnabled] = await readIdentifiers();
    return {
      event_id: eventId,
      ...(anonymousId && { anon_id: anonymousId }),
      ...(advertiserId && { madid: advertiserId }),
      advertiser_tracking_enabled: Boolean(isTrackingEnabled),
      application_tracking_enabled: true,
      extinfo: buildMetaExtInfo(),
    };
  }

  /** The state of the SDK, for reports. The advertising id is in it only with the shopper's permission. */
  async getDiagnostics() {
    const [anonymousId, advertiserId, isTrackingEnabled] = await readIdentifiers();
    return {
      meta_initialized: this.isInitialized,
      meta_advertiser_tracking_enabled: isTrackingEnabled,
      meta_has_idfa: Boolean(advertiserId) && advertiserId !== NO_ADVERTISER_ID,
      meta_idfa: (this.mayTrack && advertiserId) || 'null',
      meta_anon_id: anonymousId || 'null',
      meta_channel: this.isDiagnostic ? 'staging' : 'other',
    };
  }

  async setAdvertiserTrackingEnabled(mayTrack: boolean): Promise<void> {
    this.mayTrack = mayTrack;
    this.diag('setAdvertiserTrackingEnabled:', mayTrack);
    try {
      await metaEvents.setAdvertiserTrackingEnabled(mayTrack);
    } catch (error) {
      logger.warn(ANALYTICS, 'meta Failed to set advertiser tracking flag', error);
    }
  }

  /** The link of the ad that led to the installation. */
  async getDeferredAppLink(): Promise<string | null> {
    if (!this.isInitialized) {
      logger.warn(ANALYTICS, NOT_INITIALISED);
      return null;
    }
    try {
      return await metaEvents.fetchDeferredAppLink();
    } catch (error) {
      logger.warn(ANALYTICS, 'meta Failed to fetch deferred app link', error);
      return null;
    }
  }

  setUserId(userId: string): void {
    this.pendingUserId = userId;
    this.whenInitialized('meta Failed to set user ID', () => metaEvents.setUserId(userId));
  }

  setUserData(data: MetaUserData): void {
    this.pendingUserData = data;
    const keys = Object.keys(data).join(',') || '(none)';
    this.diag('setUserData keys:', keys, 'initialized=', this.isInitialized);
    this.whenInitialized('meta Failed to set user data', () =>
      metaEvents.setUserData({ ...NOBODY, ...data }),
    );
  }

  resetUser(): void {
    this.pendingUserId = null;
    this.pendingUserData = null;
    if (this.isInitialized) this.forgetUser();
    else this.isResetPending = true;
  }

  private forgetUser(): void {
    this.isResetPending = false;
    this.whenInitialized('meta Failed to reset user', () => {
      metaEvents.setUserId(null);
      metaEvents.setUserData(NOBODY);
    });
  }

  private whenInitialized(failure: string, work: () => void): void {
    if (!this.isInitialized) {
      logger.warn(ANALYTICS, NOT_INITIALISED);
      return;
    }
    try {
      work();
    } catch (error) {
      logger.warn(ANALYTICS, failure, error);
    }
  }

  /** Test builds tell what they hand over, in release builds too. */
  private diag(...pieces: unknown[]): void {
    if (this.isDiagnostic) logger.release('[META-DIAG]', ...pieces);
  }
}

export const metaService = new MetaService();
