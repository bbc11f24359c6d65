import { queryClient } from '@/lib/queryClient';
import {
  getMarketplaceCapabilities,
  getSelectedMarket,
  isRetailerVisible,
  type MarketplaceCapabilities,
} from '@korvanta/marketplace';
import { STORE_FILTER_OPTIONS, type StoreFilter } from '@korvanta/utils/deals/storeFilters';

import { capabilitiesQuery } from './capabilitiesQuery';

/** The stores of a market that the shopper may see, in the order of the choices. */
export const marketStores = (market: MarketplaceCapabilities, isAdmin: boolean): StoreFilter[] =>
  STORE_FILTER_OPTIONS.filter(
    (store) =>
      (market.retailers as readonly string[]).includes(store) && isRetailerVisible(market, store, isAdmin),
  );

/**
 * The stores that the catalog includes in "all stores", as far as the device knows. Any other store has to be named, by
 * admins too.
 */
export function storesOfAll(): StoreFilter[] {
  const market = getSelectedMarket();
  const answer = queryClient.getQueryData(capabilitiesQuery(market).queryKey);
  return marketStores(answer?.descriptor ?? getMarketplaceCapabilities(market), false);
}
