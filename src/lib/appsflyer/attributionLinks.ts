import { type Href, router } from 'expo-router';

import { trackingService } from '@/lib/attribution/TrackingService';
import { guarded } from '@/lib/guarded';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { extractReferralCode, getAppsFlyerDeepLinkRoute } from '@/lib/navigation/attributionLinkRoutes';
import { askModalPagesToGiveWay, askOverlaysToGiveWay } from '@/lib/navigation/giveWay';
import { returnToTabs } from '@/lib/navigation/moves';
import { NavigationState } from '@/lib/navigation/navigation-state';
import { isTabRoute } from '@/lib/navigation/typedInternalRoutes';
import type { AttributionData, DeepLinkReport } from '@/lib/platform/appAttribution';
import { platformName } from '@/lib/platform/device';
import { waitForPromptTurn } from '@/lib/prompts/promptTurn';
import { holdsSecret, redactLink } from '@/lib/redactLink';
import { insertAppReferralIfNotExists } from '@/lib/referrals';
import { mmkv, readJson } from '@/lib/storage';
import type { ProductAnalyticsClient } from '@korvanta/analytics/client';
import { STORAGE_KEYS_TRACKING } from '@korvanta/constants';
import { isRecord } from '@korvanta/utils/isRecord';

import { textAt } from './attribution-payload';

const API = { context: LOG_CONTEXTS.API };
const { DEFERRED_DEEPLINK, REFERRAL_ID } = STORAGE_KEYS_TRACKING;

/** The link that an install came by, kept until the shopper is ready for it. */
export interface DeferredDeepLink {
  deep_link_value: string;
  campaign?: string;
  media_source?: string;
  amazon_tracking_id?: string;
}

export function readDeepLink(data: AttributionData): DeferredDeepLink | null {
  const value = textAt(data, 'deep_link_value');
  if (!value || holdsSecret(value)) return null;
  return {
    deep_link_value: value,
    campaign: textAt(data, 'campaign'),
    media_source: textAt(data, 'media_source'),
    amazon_tracking_id: textAt(data, 'amazon_tracking_id'),
  };
}

/** From now on links to Amazon carry the campaign's tracking id, where it brings one. */
export async function adoptTrackingId(data: AttributionData): Promise<void> {
  const trackingId = textAt(data, 'amazon_tracking_id');
  if (!trackingId) return;
  const [campaign = '', mediaSource = ''] = [textAt(data, 'campaign'), textAt(data, 'media_source')];
  await trackingService.storeCampaignTrackingId(campaign, mediaSource, trackingId);
}

/** True when there was no friend's code, or the backend has answered about it. */
export async function captureReferral(data: AttributionData): Promise<boolean> {
  const code = extractReferralCode(data);
  if (!code) return true;
  try {
    mmkv.set(REFERRAL_ID, code);
    return !(await insertAppReferralIfNotExists(code))?.isUnanswered;
  } catch (error) {
    logger.error(API, 'Failed to capture referral code:', error);
    return false;
  }
}

export function saveDeferredDeepLink(link: DeferredDeepLink): boolean {
  try {
    mmkv.set(DEFERRED_DEEPLINK, JSON.stringify(link));
    logger.debug(API, '[AppsFlyer] Saved deferred deeplink:', redactLink(link.deep_link_value));
    return true;
  } catch (error) {
    logger.error(API, '[AppsFlyer] Failed to save deferred deeplink:', error);
    return false;
  }
}

function open({ deep_link_value: value }: DeferredDeepLink): void {
  const route = getAppsFlyerDeepLinkRoute(value);
  NavigationState.runWhenReady(() => {
    askOverlaysToGiveWay();
    askModalPagesToGiveWay();
    if (isTabRoute(route)) returnToTabs(route as Href);
    else router.push(route as Href);
  });
}

/**
 * Opens the kept link, once. Tells whether there was one. It can be reported late, and must not close what the shopper
 * has opened since.
 */
export async function openDeferredDeepLink(): Promise<boolean> {
  let giveBackTurn = () => {};
  await new Promise<void>((resolve) => {
    giveBackTurn = waitForPromptTurn(resolve);
  });
  giveBackTurn();
  const kept = readJson(mmkv, DEFERRED_DEEPLINK);
  mmkv.remove(DEFERRED_DEEPLINK);
  const link = isRecord(kept) && readDeepLink(kept);
  if (!link) return false;
  void adoptTrackingId(kept);
  open(link);
  logger.debug(API, '[AppsFlyer] Handled deferred deeplink:', redactLink(link.deep_link_value));
  return true;
}

/** The door for session links decides whether this device has asked for one. */
function offerSession(data: AttributionData): void {
  const link = textAt(data, 'link');
  if (data.scheme !== 'korvanta' || !link?.includes('access_token=')) return;
  import('@/lib/auth/sessionLinks')
    .then((door) => door.createSessionFromUrl(link.replace(/^korvanta:\/*/, 'korvanta:///')))
    .catch((error) => logger.error(API, 'Failed to create session from OAuth deep link:', error));
}

export function handleDeepLink(report: DeepLinkReport, posthog: ProductAnalyticsClient | null): void {
  const data = isRecord(report.data) ? report.data : {};
  const link = readDeepLink(data);
  void captureReferral(data);
  if (report.isDeferred) {
    if (link) saveDeferredDeepLink(link);
  } else {
    void adoptTrackingId(data);
    if (link) open(link);
    else offerSession(data);
  }
  guarded('Failed to send deep link data to PostHog:', () =>
    posthog?.capture('appsflyer_deep_link_opened', {
      ...(link && { deep_link_value: redactLink(link.deep_link_value) }),
      status: report.status,
      platform: platformName,
      timestamp: new Date().toISOString(),
    }),
  );
}
