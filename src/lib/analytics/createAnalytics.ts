import { setAppsFlyerUserId, trackAppsFlyer } from '@/lib/appsflyer/trackAppsFlyer';
import { setFirebaseUserId, trackFirebase } from '@/lib/firebase/trackFirebase';
import { guarded } from '@/lib/guarded';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { resetMetaUser, setMetaUserData, setMetaUserId, trackMeta } from '@/lib/meta/trackMeta';
import { resetTiktokUser, setTiktokUserData, trackTiktok } from '@/lib/tiktok/trackTiktok';
import {
  type EventProperties,
  forgetPerson,
  hasPersistedPropertiesReader,
  type ProductAnalyticsClient,
  REGISTERED_PROPERTIES_KEY,
} from '@korvanta/analytics/client';
import { toPostHogProps } from '@korvanta/analytics/eventProperties';
import type { FeatureFlagValue } from '@korvanta/constants';
import { prepareDealInteractionEvent } from '@korvanta/utils/deals/dealInteraction';

import { resetPostHogOnceReady } from './postHogRegistry';
import { recordDealInteractionBestEffort } from './recordDealInteraction';

const API = { context: LOG_CONTEXTS.API };

export interface Analytics {
  /**
   * Reports an event to every analytics service, on a later turn. Never throws and never waits. For an event
   * that tells how a shopper acts on a deal, it gives whether the deal backend accepted the record of it.
   */
  track(event: string, properties?: EventProperties): Promise<boolean> | undefined;
  /** Tells every service who the shopper is. */
  identify(userId: string, traits?: EventProperties): void;
  /** Forgets who the shopper was. */
  reset(): void;
  syncMetaUserTraits(traits: EventProperties): void;
  getDistinctId(): string | undefined;
  /** Adds properties that go with every later event of product analytics. */
  registerProperties(properties: EventProperties): Promise<void>;
  getRegisteredProperties(): EventProperties | undefined;
  getFeatureFlag(key: string): FeatureFlagValue;
}

export const createAnalytics = (client: ProductAnalyticsClient | null): Analytics => ({
  track(event, given) {
    const { analyticsProps: properties, interaction } = guarded('[Analytics] Event preparation failed', () =>
      prepareDealInteractionEvent(event, given),
    ) ?? { analyticsProps: given };
    const accepted = interaction && recordDealInteractionBestEffort(interaction);
    setTimeout(() => {
      guarded('[Analytics] PostHog capture failed', () => client?.capture(event, toPostHogProps(properties)));
      guarded('[Analytics] trackAppsFlyer failed', () => trackAppsFlyer(event, properties));
      guarded('[Analytics] trackMeta failed', () => trackMeta(event, properties));
      guarded('[Analytics] trackFirebase failed', () => trackFirebase(event, properties));
      guarded('[Analytics] trackTiktok failed', () => trackTiktok(event, properties));
    }, 0);
    return accepted;
  },

  identify(userId, traits) {
    guarded('[Analytics] PostHog identify failed', () => client?.identify(userId, toPostHogProps(traits)));
    setAppsFlyerUserId(userId);
    setMetaUserId(userId);
    setMetaUserData(traits);
    setFirebaseUserId(userId);
    setTiktokUserData(userId, traits);
  },

  reset() {
    if (client) guarded('[Analytics] PostHog reset failed', () => forgetPerson(client));
    else resetPostHogOnceReady();
    resetMetaUser();
    resetTiktokUser();
  },

  syncMetaUserTraits: setMetaUserData,

  getDistinctId: () =>
    guarded('[Analytics] PostHog getDistinctId failed', () => client?.getDistinctId?.() || undefined),

  async registerProperties(properties) {
    if (!client) {
      logger.warn(API, '[Analytics] PostHog not initialized, cannot register properties');
      return;
    }
    try {
      await client.register(properties);
    } catch (error) {
      logger.error(API, '[Analytics] Failed to register properties:', error);
    }
  },

  getRegisteredProperties: () =>
    guarded('[Analytics] Failed to get registered properties', () =>
      hasPersistedPropertiesReader(client)
        ? (client.getPersistedProperty(REGISTERED_PROPERTIES_KEY) as EventProperties | undefined)
        : undefined,
    ),

  getFeatureFlag: (key) =>
    guarded('[Analytics] PostHog getFeatureFlag failed', () => client?.getFeatureFlag?.(key)),
});
