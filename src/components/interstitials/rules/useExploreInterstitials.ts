import { useQuery } from '@tanstack/react-query';

import { useBlockedStores } from '@/hooks/useDealPreferences';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { visibleDeals } from '@/lib/deals/blockedStores';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { queryClient } from '@/lib/queryClient';
import { fetchCollectionItems } from '@korvanta/collections/catalog';
import { getCollectionSlugForCategory } from '@korvanta/interstitials/hotCollections';
import { CONFIG_STALE_TIME } from '@korvanta/interstitials/rules';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

const PRELOAD_SIZE = 7;

/** The first deals of the category's hot collection; none until they are there, and none if they fail. */
export function useExploreInterstitials({
  category,
  disabled,
}: {
  category: string;
  disabled: boolean;
}): readonly ProductDeal[] {
  const market = useSelectedMarket();
  const blockedStores = useBlockedStores();
  const slug = getCollectionSlugForCategory(category, market);
  const { data } = useQuery(
    {
      queryKey: ['hot-deals-card', market, slug],
      queryFn: () =>
        fetchCollectionItems(slug, { page: 1, limit: PRELOAD_SIZE, marketplace: market }).catch((error) => {
          logger.error({ context: LOG_CONTEXTS.UI }, `Failed to preload ${slug} page 1:`, error);
          throw error;
        }),
      enabled: !disabled,
      staleTime: CONFIG_STALE_TIME,
      refetchOnWindowFocus: false,
      refetchOnReconnect: false,
    },
    queryClient,
  );
  return visibleDeals(data?.deals ?? [], blockedStores);
}
