import { LOG_CONTEXTS, logger } from '@/lib/logger';
import {
  type FirebaseAnalytics,
  type FirebaseParameters,
  openFirebaseAnalytics,
} from '@/lib/platform/openFirebaseAnalytics';
import { LONGEST_FIREBASE_TEXT } from '@/lib/platform/silentFirebaseAnalytics';
import { isRecord } from '@korvanta/utils/isRecord';
import { cutText } from '@korvanta/utils/texts';

const ANALYTICS = { context: LOG_CONTEXTS.ANALYTICS };

/** The same, with no text longer than the service takes. */
function shortened(value: unknown): unknown {
  if (typeof value === 'string') return cutText(value, LONGEST_FIREBASE_TEXT);
  if (Array.isArray(value)) return value.map(shortened);
  if (!isRecord(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([name, part]) => [name, shortened(part)]));
}

/** Firebase Analytics. Whatever comes before `initialize` has completed is dropped. No operation fails. */
export class FirebaseAnalyticsService {
  private isInitialized = false;
  private analytics: FirebaseAnalytics | null = null;
  /** Undefined until the shopper's choice is known. */
  private isTrackingGranted: boolean | undefined;

  async initialize(isTrackingGranted = false): Promise<void> {
    if (this.isInitialized) return;
    this.isTrackingGranted ??= isTrackingGranted;
    try {
      this.analytics = await openFirebaseAnalytics();
      await this.analytics.enableCollection();
      this.isInitialized = true;
    } catch (error) {
      logger.warn(ANALYTICS, 'firebase initialize failed', error);
      return;
    }
    await this.applyConsent();
  }

  async setTrackingConsent(isGranted: boolean): Promise<void> {
    this.isTrackingGranted = isGranted;
    if (this.isInitialized) await this.applyConsent();
  }

  async applyConsent(): Promise<void> {
    const mayUseData = this.isTrackingGranted === true;
    try {
      await this.analytics?.setConsent({
        analytics_storage: true,
        ad_storage: true,
        ad_user_data: mayUseData,
        ad_personalization: mayUseData,
      });
    } catch (error) {
      logger.warn(ANALYTICS, 'firebase setConsent failed', error);
    }
  }

  logEvent(name: string, parameters: FirebaseParameters = {}): void {
    this.log(`logEvent(${name})`, name, parameters);
  }

  logScreenView(name: string, screenClass = name): void {
    const parameters = { screen_name: name, screen_class: screenClass };
    this.log(`logScreenView(${name})`, 'screen_view', parameters);
  }

  setUserId(userId: string): void {
    this.send('setUserId', (analytics) => analytics.setUserId(userId));
  }

  setUserProperty(name: string, value: string): void {
    this.send(`setUserProperty(${name})`, (analytics) => analytics.setUserProperty(name, value));
  }

  private log(operation: string, name: string, parameters: FirebaseParameters): void {
    this.send(operation, (analytics) =>
      analytics.logEvent(name, shortened(parameters) as FirebaseParameters),
    );
  }

  private send(operation: string, work: (analytics: FirebaseAnalytics) => Promise<void>): void {
    const { analytics } = this;
    if (!this.isInitialized || !analytics) return;
    (async () => work(analytics))().catch((error) =>
      logger.warn(ANALYTICS, `firebase ${operation} failed`, error),
    );
  }
}

export const firebaseAnalyticsService = new FirebaseAnalyticsService();
