import {
  getItemPlatformFromDealHash,
  getItemProductIdFromDealHash,
} from '@korvanta/utils/deals/itemPlatforms';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { resolveCustomDealRetailer } from '@korvanta/utils/deals/retailerIdentity';
import { getRetailerProductId } from '@korvanta/utils/deals/retailerProductIds';

/** Their links always pass the backend's redirect, also those of deals that were entered by hand. */
export const REDIRECT_LINK_PLATFORMS: readonly string[] = ['bestbuy', 'target', 'ebay', 'wayfair'];

export interface DeeplinkIdentity {
  /** The retailer, in lower case. */
  platform: string;
  /** What the retailer knows the product by; empty when that cannot be told. */
  asin: string;
}

export function getDeeplinkIdentity(deal: ProductDeal): DeeplinkIdentity {
  const retailer = deal.is_custom ? resolveCustomDealRetailer(deal) : '';
  if (REDIRECT_LINK_PLATFORMS.includes(retailer)) {
    return { platform: retailer, asin: getRetailerProductId(deal) ?? '' };
  }
  return {
    platform: deal.platform?.trim().toLowerCase() || getItemPlatformFromDealHash(deal.deal_hash) || 'amazon',
    asin: deal.asin?.trim() || getItemProductIdFromDealHash(deal.deal_hash) || '',
  };
}
