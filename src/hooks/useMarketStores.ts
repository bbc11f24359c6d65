import { marketStores } from '@/lib/marketplace/marketStores';
import { useIsAdmin } from '@/stores/user-profile-store';
import type { StoreFilter } from '@korvanta/utils/deals/storeFilters';

import { useMarketplaceCapabilities } from './useMarketplace';

/** The stores of this market that this shopper may see, in the order of the choices. */
export const useMarketStores = (): StoreFilter[] => marketStores(useMarketplaceCapabilities(), useIsAdmin());
