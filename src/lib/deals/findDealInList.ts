import { fetchCollectionItems } from '@korvanta/collections/catalog';
import { getMarketplaceCapabilities, getSelectedMarket } from '@korvanta/marketplace';
import type { KeyedDeal } from '@korvanta/utils/deals/dealKeys';

import { TOP_PICKS_SLUG } from './topPicksSource';

/** A hash names one offer: where it is given, another offer for the same product will not do. */
export function findDealIndexInList(deals: readonly KeyedDeal[], dealHash?: string, asin?: string): number {
  if (dealHash) return deals.findIndex((deal) => deal.deal_hash === dealHash);
  return asin ? deals.findIndex((deal) => deal.asin === asin) : -1;
}

/** Whether a link's deal can be shown in the top tab. Never fails. */
export async function checkDealInHotDeals(dealHash?: string, asin?: string) {
  const isAskable = (dealHash || asin) && getMarketplaceCapabilities(getSelectedMarket()).features.top_deals;
  const page = isAskable ? await fetchCollectionItems(TOP_PICKS_SLUG, { limit: 50 }).catch(() => null) : null;
  const dealIndex = findDealIndexInList(page?.deals ?? [], dealHash, asin);
  return dealIndex < 0
    ? ({ inHotDeals: false } as const)
    : ({ inHotDeals: true, category: TOP_PICKS_SLUG, dealIndex } as const);
}
