import { readDeviceSession } from '@/lib/auth/deviceSession';
import { completesWithin } from '@/lib/completesWithin';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { afterFirstScreen } from '@/lib/navigation/afterFirstScreen';
import { appAttribution, type AttributionListeners } from '@/lib/platform/appAttribution';
import { platformName } from '@/lib/platform/device';
import { readLaunchLink } from '@/lib/platform/launchLink';
import { mmkv } from '@/lib/storage';
import type { EventProperties, ProductAnalyticsClient } from '@korvanta/analytics/client';
import { STORAGE_KEYS_TRACKING } from '@korvanta/constants';

import { markFirstLaunchWorkSettled, readFirstLaunchWork } from './firstLaunchWork';
import type { InstallContext } from './installReport';
import { logAppsFlyerEvent } from './logAppsFlyerEvent';
import { markPowerUserSdkStarted } from './powerUser';

const API = { context: LOG_CONTEXTS.API };

/** An update that restarts the app behind its skeleton waits for the work on the install, and no first screen comes. */
const FIRST_SCREEN_WAIT_MS = 2_000;

const logAs = (message: string) => (error: unknown) => logger.error(API, message, error);

/**
 * The install-attribution service. What comes before `initialize` has completed is dropped. The code for installs
 * and links loads when there is a report, and no operation fails.
 */
export class AppsFlyerService implements InstallContext {
  posthog: ProductAnalyticsClient | null = null;
  sdkInitAt = 0;
  launchUrl: Promise<string | null> | null = null;
  private initializing: Promise<void> | null = null;
  private isInitialized = false;
  private isStartRequested = false;
  private isStarted = false;
  private toldUserId: string | undefined;

  private readonly listeners: AttributionListeners = {
    onConversionData: (report) => this.workOnInstall((install) => install.handleConversionData(report, this)),
    onDeepLink: (report) => {
      if (report.deepLinkStatus !== 'FOUND') return;
      import('./attributionLinks')
        .then((links) => links.handleDeepLink(report, this.posthog))
        .catch(logAs('[AppsFlyer] Failed to follow a link:'));
    },
  };

  /** Sets the service up, once. With `deferStart` it waits for `start` before it reports anything. */
  async initialize({
    posthog,
    deferStart = false,
  }: { posthog?: ProductAnalyticsClient | null; deferStart?: boolean } = {}): Promise<void> {
    if (posthog) this.setPostHogInstance(posthog);
    if (this.initializing) return;
    this.sdkInitAt = Date.now();
    this.launchUrl = readLaunchLink();
    this.initializing = appAttribution.initialize(this.listeners);
    try {
      await this.initializing;
      this.isInitialized = true;
      // The service forgets the shopper with the end of the app.
      readDeviceSession()
        .then((session) => session && !this.toldUserId && this.tellUserId(session.user.id))
        .catch(logAs('Failed to set AppsFlyer user ID:'));
      if (!deferStart || this.isStartRequested) await this.start();
    } catch (error) {
      this.initializing = null;
      logger.error(API, 'AppsFlyer initialization failed:', error);
      markFirstLaunchWorkSettled();
    }
  }

  async start(): Promise<void> {
    this.isStartRequested = true;
    if (!this.isInitialized || this.isStarted) return;
    this.isStarted = true;
    try {
      await appAttribution.start();
      markPowerUserSdkStarted();
      if (readFirstLaunchWork()?.pending.length)
        this.workOnInstall((install) => install.runFirstLaunchWork(this));
    } catch (error) {
      logger.error(API, 'AppsFlyer start failed:', error);
      markFirstLaunchWorkSettled();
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
      logAppsFlyerEvent(name, values);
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
      this.tellUserId(userId);
      this.linkAppsFlyerIdToPostHog(userId).catch(logAs('Failed to link AppsFlyer ID to PostHog:'));
    } catch (error) {
      logger.error(API, 'Failed to set AppsFlyer user ID:', error);
    }
  }

  async getAppsFlyerId(): Promise<string | null> {
    if (!this.isInitialized) {
      logger.warn(API, 'AppsFlyer not initialized. Skipping getAppsFlyerId.');
      return null;
    }
    try {
      return await appAttribution.getId();
    } catch (error) {
      logger.error(API, 'Failed to get AppsFlyer ID:', error);
      return null;
    }
  }

  /** Opens the link that the install came by, once. Tells whether there was one. */
  async handleDeferredDeepLink(): Promise<boolean> {
    try {
      if (!mmkv.contains(STORAGE_KEYS_TRACKING.DEFERRED_DEEPLINK)) return false;
      return await (await import('./attributionLinks')).openDeferredDeepLink();
    } catch (error) {
      logger.error(API, '[AppsFlyer] Failed to handle deferred deeplink:', error);
      return false;
    }
  }

  private tellUserId(userId: string): void {
    if (userId !== this.toldUserId) appAttribution.setCustomerUserId(userId);
    this.toldUserId = userId;
  }

  private workOnInstall(work: (install: typeof import('./installReport')) => Promise<void>): void {
    void completesWithin(afterFirstScreen(), FIRST_SCREEN_WAIT_MS)
      .then(() => import('./installReport'))
      .then(work)
      .catch(logAs('[AppsFlyer] Failed to persist first-launch work:'))
      .then(markFirstLaunchWorkSettled);
  }

  private async linkAppsFlyerIdToPostHog(userId: string): Promise<void> {
    const { posthog } = this;
    const id = posthog && (await this.getAppsFlyerId());
    if (!posthog || !id) return;
    await posthog.register({ appsflyer_id: id });
    posthog.identify(userId, { appsflyer_id: id, attribution_platform: platformName });
  }
}

export const appsFlyerService = new AppsFlyerService();
