import { trackingService } from '@/lib/attribution/TrackingService';
import { platformName } from '@/lib/platform/device';
import { api } from '@korvanta/api';

import type { DeeplinkIdentity } from './deeplinkIdentity';
import type { DealDeeplinkOptions } from './deeplinkOptions';

const ON_EBAY = /^https:\/\/([a-z0-9-]+\.)*ebay\.com(\/|$)/i;

const attribution = (options: DealDeeplinkOptions) => ({
  collection_slug: options.collectionSlug || undefined,
  posthog_user_id: trackingService.getPostHogUserId() ?? undefined,
});

export function buildWalmartTrackingRedirect(itemId: string, options: DealDeeplinkOptions): string {
  return api.deeplink.getRedirectUrl({
    asin: itemId,
    platform: 'walmart',
    platform_os: platformName,
    ...attribution(options),
    visit_recorded: options.recordVisit === false ? '1' : undefined,
  });
}

/** The address at which the backend counts the click and leads on; none for a retailer that it doesn't serve. */
export function buildRedirectLink(
  { platform, asin }: DeeplinkIdentity,
  productUrl: string | null | undefined,
  options: DealDeeplinkOptions,
): string | undefined {
  const redirectTo = (
    destination: string,
    id: string | undefined,
    more?: { source_path_breakdown?: string },
  ) =>
    api.deeplink.getRedirectUrl({
      asin: id,
      platform,
      platform_os: platformName,
      destination_url: destination,
      ...attribution(options),
      ...more,
    });

  switch (platform) {
    case 'walmart':
      return buildWalmartTrackingRedirect(asin, options);
    case 'ebay': {
      const destination = productUrl || (asin && `https://www.ebay.com/itm/${asin}`);
      return ON_EBAY.test(destination) ? redirectTo(destination, asin || undefined) : destination;
    }
    case 'bestbuy':
      return api.deeplink.getRedirectUrl({
        asin,
        platform,
        destination_url: productUrl || `https://www.bestbuy.com/site/-/${asin}.p?skuId=${asin}`,
        platform_os: platformName,
        ...attribution(options),
      });
    case 'target':
      return redirectTo(productUrl || `https://www.target.com/p/-/A-${asin}`, asin);
    case 'wayfair': {
      if (!productUrl && !asin) return '';
      const path = options.sourcePathBreakdown;
      return redirectTo(productUrl ?? '', asin || undefined, {
        source_path_breakdown: path?.length ? JSON.stringify(path) : undefined,
      });
    }
    default:
      return undefined;
  }
}
