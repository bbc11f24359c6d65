import { useIsAdmin } from '@/stores/user-profile-store';
import { isRetailerVisible } from '@korvanta/marketplace';
import { STORE_FILTER_OPTIONS, type StoreFilter } from '@korvanta/utils/deals/storeFilters';

import { useMarketplaceCapabilities } from './useMarketplace';

/** The stores of this market that this shopper may see, in the order of the choices. */
export function useMarketStores(): StoreFilter[] {
  const market = useMarketplaceCapabilities();
  const isAdmin = useIsAdmin();
  const retailers: readonly string[] = market.retailers;
  return STORE_FILTER_OPTIONS.filter(
    (store) => retailers.includes(store) && isRetailerVisible(market, store, isAdmin),
  );
}
