import { LOG_CONTEXTS, logger } from '@/lib/logger';
import type { DealDeeplink } from '@korvanta/api';
import { DEFAULT_MARKET } from '@korvanta/marketplace';
import { getAffiliateMarket } from '@korvanta/utils/deals/affiliateMarket';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { resolveCustomDealRetailer } from '@korvanta/utils/deals/retailerIdentity';
import {
  getAmazonAsinForCustomDeal,
  getWalmartItemIdForDeal,
} from '@korvanta/utils/deals/retailerProductIds';

import { generateAmazonDeeplink, generateMarketDeeplink } from './amazonDeeplink';
import { getDeeplinkIdentity, REDIRECT_LINK_PLATFORMS } from './deeplinkIdentity';
import type { DealDeeplinkOptions } from './deeplinkOptions';
import { buildRedirectLink, buildWalmartTrackingRedirect } from './redirectLinks';

const directDeeplink = (url: string): DealDeeplink => ({ https_url: url, app_url: url, tracking_id: '' });

/**
 * The link that opens a deal at its retailer and credits the purchase to us. In the default market there always is
 * one, though it may be empty; elsewhere, and for a deal whose market cannot be told, this can fail.
 */
export async function generateDeeplink(
  deal: ProductDeal,
  options: DealDeeplinkOptions = {},
): Promise<DealDeeplink> {
  const market = getAffiliateMarket(deal);
  const identity = getDeeplinkIdentity(deal);
  if (market !== DEFAULT_MARKET) return generateMarketDeeplink({ ...deal, ...identity }, market, options);

  const isRedirected = REDIRECT_LINK_PLATFORMS.includes(identity.platform);
  if (
    deal.is_custom &&
    deal.product_url &&
    !REDIRECT_LINK_PLATFORMS.includes(resolveCustomDealRetailer(deal))
  ) {
    return generateCustomDealDeeplink(deal, deal.product_url, options);
  }
  if (!identity.asin && !isRedirected) {
    logger.warn({ context: LOG_CONTEXTS.DEBUG }, 'Skipping deeplink generation for deal without an ASIN');
    return directDeeplink(deal.product_url ?? '');
  }
  const redirect = buildRedirectLink(identity, deal.product_url, options);
  if (redirect !== undefined) return directDeeplink(redirect);
  return generateAmazonDeeplink({ ...deal, ...identity }, 'deal', options);
}

async function generateCustomDealDeeplink(
  deal: ProductDeal,
  productUrl: string,
  options: DealDeeplinkOptions,
): Promise<DealDeeplink> {
  const retailer = resolveCustomDealRetailer(deal);
  const itemId = retailer === 'walmart' && getWalmartItemIdForDeal(deal);
  if (itemId) return directDeeplink(buildWalmartTrackingRedirect(itemId, options));

  const asin = retailer === 'amazon' && getAmazonAsinForCustomDeal(deal);
  if (!asin) return directDeeplink(productUrl);
  const amazonDeal = { ...deal, asin, platform: 'amazon', merchant_id: deal.merchant_id ?? '' };
  return generateAmazonDeeplink(amazonDeal, 'custom_amazon_deal', options);
}
