import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { handOffDeal } from './handOffDeal';

export interface OpenDealOptions {
  deal: ProductDeal;
  collectionSlug?: string;
  sourcePathBreakdown?: string[];
}

/**
 * The one door to the retailer, for every screen on which a shopper gets a deal. Completes when the store is open,
 * or when the shopper has been told that it is not. Never rejects.
 */
export async function openDealAndMaybeShowSurvey({
  deal,
  collectionSlug,
  sourcePathBreakdown,
}: OpenDealOptions): Promise<void> {
  await handOffDeal(deal, { collectionSlug, sourcePathBreakdown });
}
