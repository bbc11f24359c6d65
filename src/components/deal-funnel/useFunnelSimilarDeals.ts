import { useEffect, useState } from 'react';
import { useStore } from 'zustand';

import { useBlockedStores } from '@/hooks/useDealPreferences';
import { useStableHandler } from '@/hooks/useStableHandler';
import { isDealAllowed } from '@/lib/deals/blockedStores';
import { clearMemoryGauge } from '@/lib/memory/marks';
import { useDislikedAsins } from '@/stores/dislikes-store';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { createSimilarDeals, type SimilarDealsLoader } from './more/createSimilarDeals';

/**
 * A loader that lives as long as its host; its two operations never change. It shows no deal of a blocked store and
 * none that the shopper has hidden.
 */
export function useFunnelSimilarDeals(): SimilarDealsLoader {
  const blockedStores = useBlockedStores();
  const dislikedAsins = useDislikedAsins();
  const isWanted = (deal: ProductDeal) => isDealAllowed(deal, blockedStores) && !dislikedAsins.has(deal.asin);
  const isWantedNow = useStableHandler(isWanted);
  const [loader] = useState(() => createSimilarDeals(isWantedNow));
  useEffect(() => () => ['similar_cache_keys', 'similar_cache_deals'].forEach(clearMemoryGauge), []);
  const similar = useStore(loader);
  return { ...similar, similarItems: similar.similarItems.filter(isWanted) };
}
