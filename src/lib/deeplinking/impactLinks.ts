import {
  BEST_BUY_TRACKING_BASE,
  WALMART_SOURCE_ID,
  WALMART_TRACKING_BASE,
} from '@korvanta/constants/retailerTrackingHosts';
import { getAffiliateMarket } from '@korvanta/utils/deals/affiliateMarket';
import { extractBestBuySkuFromUrl } from '@korvanta/utils/deals/retailerProductIds';
import { isHostOf } from '@korvanta/utils/webAddress';

import { isPartnerCollection } from './partnerTag';
import { WALMART_HOME, walmartProductPage } from './retailerAppLinks';

export interface ImpactLinkOptions {
  platformOS?: string;
  collectionSlug?: string;
  posthogUserId?: string;
  marketplaceId?: string;
}

/** What the affiliate network carries along to the product page `u`, in the order that it expects. */
export function buildImpactParams(
  subId1: string,
  u: string,
  options: ImpactLinkOptions = {},
): URLSearchParams {
  const platform = options.platformOS?.trim().toLowerCase() ?? '';
  const subId2 = isPartnerCollection(options.collectionSlug) ? `${platform}-harlid` : platform;
  const subId3 = options.posthogUserId?.trim().replaceAll('|', '');
  return new URLSearchParams({ u, subId1, ...(subId2 && { subId2 }), ...(subId3 && { subId3 }) });
}

export function buildBestBuyImpactLink(
  itemId: string,
  destination: string,
  options?: ImpactLinkOptions,
): string {
  const url = new URL(destination);
  if (url.protocol !== 'https:' || url.username || url.password || !isHostOf('bestbuy.com', url.hostname)) {
    throw new Error('destination must be an absolute Best Buy HTTPS URL');
  }
  const sku = itemId || extractBestBuySkuFromUrl(url.href) || '';
  return `${BEST_BUY_TRACKING_BASE}?${buildImpactParams(sku, url.href, options)}`;
}

/** Fails with "affiliate_unavailable" outside the United States. */
export function buildWalmartImpactLink(itemId: string, options: ImpactLinkOptions = {}): string {
  if (getAffiliateMarket({ marketplace_id: options.marketplaceId }) !== 'US') {
    throw new Error('affiliate_unavailable');
  }
  if (!itemId) return WALMART_HOME;
  const params = buildImpactParams(itemId, walmartProductPage(itemId), options);
  params.append('sourceid', WALMART_SOURCE_ID);
  params.append('veh', 'aff');
  return `${WALMART_TRACKING_BASE}?${params}`;
}
