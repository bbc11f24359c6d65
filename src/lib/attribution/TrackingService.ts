import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { platformName } from '@/lib/platform/device';
import { deviceInfo } from '@/lib/platform/deviceInfo';
import { getDeviceId } from '@/lib/platform/getDeviceId';
import { storage } from '@/lib/storage';
import type { ProductAnalyticsClient } from '@korvanta/analytics/client';
import { STORAGE_KEYS_TRACKING } from '@korvanta/constants';
import { DEFAULT_MARKET, getMarketplaceCapabilities } from '@korvanta/marketplace';
import { getAffiliateMarket } from '@korvanta/utils/deals/affiliateMarket';

const API = { context: LOG_CONTEXTS.API };
const { AMAZON_TRACKING_ID, APPSFLYER_CAMPAIGN } = STORAGE_KEYS_TRACKING;
const CONFIRMED_TRACKING_ID = 'amazon_confirmed_tracking_id';

/** The campaign that led to the installation, and the tracking id it brought. */
export interface CampaignTrackingRecord {
  campaign: string;
  mediaSource: string;
  trackingId: string;
  /** ISO time. */
  assignedAt: string;
}

interface DeviceInfo {
  platform: string;
  osVersion: string;
  model: string | null;
  manufacturer: string | null;
  appVersion: string | null;
  isTablet: boolean;
  uniqueId: string | null;
}

/** Affiliate tracking pays in the default market only. Fails for a marketplace that nobody knows. */
const isDefaultMarket = (marketplaceId?: string): boolean =>
  getMarketplaceCapabilities(getAffiliateMarket({ marketplace_id: marketplaceId })).is_default;

/** Which tracking ids links to Amazon carry, and who and what this device is to analytics. */
export class TrackingService {
  private posthog: ProductAnalyticsClient | null = null;

  setPostHogInstance(client: ProductAnalyticsClient | null): void {
    this.posthog = client;
  }

  getPostHogUserId(): string | null {
    try {
      return this.posthog?.getDistinctId() || null;
    } catch (error) {
      logger.error(API, 'Failed to get PostHog user ID:', error);
      return null;
    }
  }

  getPostHogAnonymousId(): string | null {
    try {
      return this.posthog?.getAnonymousId?.() || null;
    } catch {
      return null;
    }
  }

  async getDeviceInfo(): Promise<DeviceInfo> {
    const { appVersion, isTablet, manufacturer, model, osVersion } = deviceInfo;
    const uniqueId = await getDeviceId().catch(() => null);
    return { platform: platformName, osVersion, model, manufacturer, appVersion, isTablet, uniqueId };
  }

  async storeCampaignTrackingId(campaign: string, mediaSource: string, trackingId?: string): Promise<void> {
    try {
      const id = trackingId || this.getDefaultTrackingId();
      const record: CampaignTrackingRecord = {
        campaign,
        mediaSource,
        trackingId: id,
        assignedAt: new Date().toISOString(),
      };
      await storage.setItem(AMAZON_TRACKING_ID, id);
      await storage.setItem(APPSFLYER_CAMPAIGN, JSON.stringify(record));
    } catch (error) {
      logger.error(API, 'Failed to store campaign tracking ID:', error);
    }
  }

  /** The campaign's tracking id, else the default one. Fails outside the default market. */
  async getTrackingId(marketplaceId?: string): Promise<string> {
    const defaultId = this.getDefaultTrackingId(marketplaceId);
    try {
      return (await storage.getItem(AMAZON_TRACKING_ID)) || defaultId;
    } catch (error) {
      logger.error(API, 'Failed to get tracking ID:', error);
      return defaultId;
    }
  }

  /** The campaign's tracking id, where there is one and it applies. */
  async getCampaignTrackingId(marketplaceId?: string): Promise<string | null> {
    if (!isDefaultMarket(marketplaceId)) return null;
    try {
      return await storage.getItem(AMAZON_TRACKING_ID);
    } catch (error) {
      logger.error(API, 'Failed to get campaign tracking ID:', error);
      return null;
    }
  }

  async getCampaignData(): Promise<CampaignTrackingRecord | null> {
    try {
      return JSON.parse((await storage.getItem(APPSFLYER_CAMPAIGN)) ?? 'null');
    } catch (error) {
      logger.error(API, 'Failed to get campaign data:', error);
      return null;
    }
  }

  /** Fails with "affiliate_unavailable" outside the default market. */
  getDefaultTrackingId(marketplaceId?: string): string {
    if (!isDefaultMarket(marketplaceId)) throw new Error('affiliate_unavailable');
    return getMarketplaceCapabilities(DEFAULT_MARKET).affiliate.android;
  }

  async rememberConfirmedTrackingId(trackingId: string): Promise<void> {
    try {
      await storage.setItem(CONFIRMED_TRACKING_ID, JSON.stringify({ trackingId }));
    } catch (error) {
      logger.error(API, 'Failed to store confirmed tracking ID:', error);
    }
  }

  /** The id that the link backend confirmed last. It outlives a new campaign's id, as any link can bring one. */
  async getConfirmedTrackingId(): Promise<string | null> {
    try {
      const confirmed = JSON.parse((await storage.getItem(CONFIRMED_TRACKING_ID)) ?? 'null');
      return typeof confirmed?.trackingId === 'string' ? confirmed.trackingId : null;
    } catch {
      return null;
    }
  }

  async clearTrackingId(): Promise<void> {
    try {
      await storage.removeItem(AMAZON_TRACKING_ID);
      await storage.removeItem(APPSFLYER_CAMPAIGN);
      await storage.removeItem(CONFIRMED_TRACKING_ID);
    } catch (error) {
      logger.error(API, 'Failed to clear tracking ID:', error);
    }
  }
}

export const trackingService = new TrackingService();
