import { useMemo } from 'react';

import { visibleDeals } from '@/lib/deals/blockedStores';
import { useDislikedAsins } from '@/stores/dislikes-store';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { useBlockedStores } from './useDealPreferences';

/** The deals without those of blocked stores and hidden ones; the same array while there are neither. */
export function useVisibleDeals(deals: ProductDeal[], likedOnly?: boolean): ProductDeal[] {
  const blockedStores = useBlockedStores(likedOnly);
  const dislikedAsins = useDislikedAsins();
  return useMemo(() => {
    const allowed = visibleDeals(deals, blockedStores);
    return dislikedAsins.size === 0 ? allowed : allowed.filter(({ asin }) => !dislikedAsins.has(asin));
  }, [deals, blockedStores, dislikedAsins]);
}
