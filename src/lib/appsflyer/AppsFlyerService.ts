import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { appAttribution } from '@/lib/platform/app-attribution';
import type { EventProperties, ProductAnalyticsClient } from '@korvanta/analytics/client';

const API = { context: LOG_CONTEXTS.API };

/** The install-attribution service. What comes before `initialize` has completed is dropped. */
export class AppsFlyerService {
  private initializing: Promise<void> | null = null;
  private isInitialized = false;
  private isStartRequested = false;
  private isStarted = false;
  private posthog: ProductAnalyticsClient | null = null;

  /** Sets the service up, once. With `deferStart` it waits for `start` before it reports anything. */
  async initialize({
    posthog,
    deferStart = false,
  }: { posthog?: ProductAnalyticsClient | null; deferStart?: boolean } = {}): Promise<void> {
    if (posthog) this.setPostHogInstance(posthog);
    if (this.initializing) return;
    this.initializing = appAttribution.initialize();
    try {
      await this.initializing;
      this.isInitialized = true;
      if (!deferStart || this.isStartRequested) await this.start();
    } catch (error) {
      this.initializing = null;
      logger.error(API, 'AppsFlyer initialization failed:', error);
    }
  }

  async start(): Promise<void> {
    this.isStartRequested = true;
    if (!this.isInitialized || this.isStarted) return;
    this.isStarted = true;
    try {
      await appAttribution.start();
    } catch (error) {
      logger.error(API, 'AppsFlyer start failed:', error);
    }
  }

  setPostHogInstance(client: ProductAnalyticsClient): void {
    this.posthog = client;
  }

  trackEvent(name: string, values: EventProperties = {}): void {
    if (!this.isInitialized) {
      logger.warn(API, 'AppsFlyer not initialized. Event not tracked:', name);
      return;
    }
    try {
      appAttribution.logEvent(name, values);
    } catch (error) {
      logger.error(API, 'AppsFlyer event tracking failed:', error);
    }
  }

  setUserId(userId: string): void {
    if (!this.isInitialized) {
      logger.warn(API, 'AppsFlyer not initialized. User ID not set.');
      return;
    }
    try {
      appAttribution.setCustomerUserId(userId);
    } catch (error) {
      logger.error(API, 'Failed to set AppsFlyer user ID:', error);
    }
  }
}

export const appsFlyerService = new AppsFlyerService();
