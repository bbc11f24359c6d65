import { useMemo } from 'react';

import { visibleDeals } from '@/lib/deals/blockedStores';
import { useDislikedAsins } from '@/stores/dislikes-store';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { useBlockedStores } from './useDealPreferences';

/** The deals without those of blocked stores and those that the shopper has hidden. The same list until one changes. */
export function useVisibleDeals(deals: ProductDeal[]): ProductDeal[] {
  const blockedStores = useBlockedStores();
  const dislikedAsins = useDislikedAsins();
  return useMemo(
    () => visibleDeals(deals, blockedStores).filter(({ asin }) => !dislikedAsins.has(asin)),
    [deals, blockedStores, dislikedAsins],
  );
}
