import { capturePostHogEvent } from '@/lib/analytics/postHogRegistry';
import { trackingService } from '@/lib/attribution/TrackingService';
import { answerWithin, completesWithin } from '@/lib/completesWithin';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { platformName } from '@/lib/platform/device';
import { getCurrentUserId } from '@/lib/supabase/currentUser';
import { api, type DealDeeplink } from '@korvanta/api';
import { PARTNER_COLLECTION_SLUG } from '@korvanta/constants/affiliateTags';
import { DEFAULT_MARKET, getMarketplaceCapabilities, type Market, MARKETS } from '@korvanta/marketplace';
import { requireMarketAffiliateLink } from '@korvanta/utils/deals/affiliateMarket';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import type { DealDeeplinkOptions } from './deeplinkOptions';
import { isWebPage } from './isWebPage';
import { harlidTrackingOverride } from './partnerTag';

type LinkSource = 'deal' | 'custom_amazon_deal';

const USER_WAIT_MS = 1000;
/** The shopper is waiting on the button, and the client's own retries can take a minute. */
const GENERATOR_WAIT_MS = { withFallback: 4000, withoutFallback: 10_000 };
const AMAZON_APP_SCHEME = 'com.amazon.mobile.shopping.web://';
const FOREIGN_TAGS = new Set(
  MARKETS.map((market) => getMarketplaceCapabilities(market))
    .filter((market) => !market.is_default)
    .flatMap((market) => Object.values(market.affiliate)),
);

async function describeDevice() {
  const device = await trackingService.getDeviceInfo();
  return { device_info: device, device_id: device.uniqueId ?? undefined };
}

/** The user's id if it is known soon: a slow sign-in server must not keep the shopper from the store. */
async function userIdIfAtHand(): Promise<string | undefined> {
  const userId = getCurrentUserId();
  return (await completesWithin(userId, USER_WAIT_MS)) ? userId : undefined;
}

const linkWithin = (link: Promise<DealDeeplink>, milliseconds: number) =>
  answerWithin(link, milliseconds, 'The link generator did not answer in time');

/** Outside the default market only the generator knows the tag: without its answer there is no link. */
export async function generateMarketDeeplink(
  deal: ProductDeal,
  market: Market,
  options: DealDeeplinkOptions,
): Promise<DealDeeplink> {
  const request = {
    deal,
    platform_os: platformName,
    ...(await describeDevice()),
    posthog_user_id: trackingService.getPostHogUserId() ?? undefined,
    record_visit: options.recordVisit,
  };
  const link = await linkWithin(
    api.deeplink.generate(request, { marketplace: market, skipFallback: true }),
    GENERATOR_WAIT_MS.withoutFallback,
  );
  return requireMarketAffiliateLink(link, market);
}

/** The generator's link in the default market or, whatever goes wrong, a tagged one made on the device. */
export async function generateAmazonDeeplink(
  deal: ProductDeal,
  source: LinkSource,
  options: DealDeeplinkOptions,
): Promise<DealDeeplink> {
  const isAmazon = deal.platform === 'amazon';
  const harlidTag = isAmazon ? harlidTrackingOverride(options.collectionSlug) : undefined;
  if (harlidTag && options.recordVisit !== false) void captureHarlidOverrideApplied(deal.asin, harlidTag);

  try {
    const [device, userId] = await Promise.all([describeDevice(), userIdIfAtHand()]);
    const request = {
      deal,
      campaign_tracking_id: harlidTag,
      platform_os: platformName,
      collection_slug: options.collectionSlug || undefined,
      posthog_user_id: trackingService.getPostHogUserId() ?? undefined,
      ...device,
      user_id: userId,
      source_path_breakdown: options.sourcePathBreakdown,
      pessimistic_discounted_price: deal.new_price || -1,
      record_visit: options.recordVisit,
    };
    const link = await linkWithin(
      api.deeplink.generate(request, { marketplace: DEFAULT_MARKET }),
      GENERATOR_WAIT_MS.withFallback,
    );
    if (!isWebPage(link.https_url)) throw new Error('The link generator answered without a link');
    // A collection may have a tag of its own, which says nothing about this shopper.
    if (link.tracking_id && isAmazon && !options.collectionSlug) {
      void trackingService.rememberConfirmedTrackingId(link.tracking_id);
    }
    return link;
  } catch (error) {
    logger.error(
      { context: LOG_CONTEXTS.DEBUG },
      source === 'deal'
        ? 'Error generating deeplink, falling back to manual URL generation:'
        : 'Custom Amazon deeplink failed, falling back to tagged URL',
      error,
    );
    const merchantId = deal.merchant_id;
    return buildFallbackAmazonDeeplink({ source, asin: deal.asin, merchantId, harlidTag, error, options });
  }
}

interface Fallback {
  source: LinkSource;
  asin: string;
  merchantId?: string | null;
  harlidTag?: string;
  error: unknown;
  options: DealDeeplinkOptions;
}

async function buildFallbackAmazonDeeplink(fallback: Fallback): Promise<DealDeeplink> {
  const { source, asin, merchantId, harlidTag, error, options } = fallback;
  const tag = harlidTag ?? (await getFallbackTrackingId());
  const query = new URLSearchParams({
    th: '1',
    psc: '1',
    ...(merchantId && merchantId !== 'null' && { m: merchantId, smid: merchantId }),
    ...(tag && { tag }),
  });
  const page = `${getMarketplaceCapabilities(DEFAULT_MARKET).amazon_domain}/dp/${encodeURIComponent(asin)}?${query}`;

  capturePostHogEvent('deeplink_fallback', {
    source,
    asin,
    tracking_id: tag,
    harlid_override: Boolean(harlidTag),
    record_visit: options.recordVisit ?? null,
    collection_slug: options.collectionSlug ?? null,
    platform_os: platformName,
    ...describeDeeplinkError(error),
  });
  options.onOrganicFallback?.({ tag, platform: platformName });
  return {
    https_url: `https://${page}`,
    app_url: `${source === 'deal' ? AMAZON_APP_SCHEME : 'https://'}${page}`,
    tracking_id: tag,
  };
}

async function getFallbackTrackingId(): Promise<string> {
  const confirmed = await trackingService.getConfirmedTrackingId();
  if (confirmed) return confirmed;
  const stored = await trackingService.getTrackingId();
  return FOREIGN_TAGS.has(stored) ? trackingService.getDefaultTrackingId() : stored;
}

async function captureHarlidOverrideApplied(asin: string, tag: string): Promise<void> {
  const [storedTag, campaign] = await Promise.all([
    trackingService.getCampaignTrackingId(),
    trackingService.getCampaignData(),
  ]);
  capturePostHogEvent('harlid_affiliate_tag_override', {
    asin,
    collection_slug: PARTNER_COLLECTION_SLUG,
    forced_tag: tag,
    displaced_stored_tag: storedTag,
    attributed_media_source: campaign?.mediaSource ?? null,
    attributed_campaign: campaign?.campaign ?? null,
    platform_os: platformName,
  });
}

function describeDeeplinkError(error: unknown) {
  const status = (error as { statusCode?: unknown } | null | undefined)?.statusCode;
  return {
    error_name: error instanceof Error ? error.name : typeof error,
    status_code: typeof status === 'number' ? status : null,
    error_message: (error instanceof Error && error.message.slice(0, 200)) || null,
  };
}
