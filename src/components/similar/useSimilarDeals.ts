import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';

import { useAnalytics } from '@/hooks/useAnalytics';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { useVisibleDeals } from '@/hooks/useVisibleDeals';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { api } from '@korvanta/api';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { buildSimilarResultsPageEvent, updateSimilarDisplayOrder } from '@korvanta/utils/similarSession';

export const SIMILAR_SOURCE = 'similar_page';
const NO_DEALS: ProductDeal[] = [];

/** The deals that are like a title. Each answer is reported, so that later clicks can be tied to it. */
export function useSimilarDeals(title: string | undefined) {
  const { track } = useAnalytics();

  async function fetchSimilarDeals(anchor: string) {
    const deals = await api.deals.getSimilar({ title: anchor, limit: 100 }).catch((error) => {
      logger.error({ context: LOG_CONTEXTS.UI }, '[Similar] Error fetching similar deals:', error);
      throw error;
    });
    const page = { deals, source: SIMILAR_SOURCE, platform: 'native', anchor: { title: anchor } };
    track('similar_results_page', buildSimilarResultsPageEvent(page));
    return deals;
  }

  const { data, dataUpdatedAt, isError, isFetching, refetch } = useQuery({
    queryKey: ['similar-deals', useSelectedMarket(), title],
    queryFn: () => fetchSimilarDeals(title ?? ''),
    enabled: Boolean(title),
    gcTime: 0,
    retry: false,
    networkMode: 'always',
    refetchOnWindowFocus: false,
  });
  const visible = useVisibleDeals(data ?? NO_DEALS);
  // Each answer counts its deals anew, also when it brings the same ones.
  useEffect(() => {
    const asins = visible.map(({ asin }) => asin);
    updateSimilarDisplayOrder(SIMILAR_SOURCE, asins);
  }, [visible, dataUpdatedAt]);
  return {
    deals: data && visible,
    hasFailed: !title || (isError && !isFetching),
    isRefreshing: isFetching && data !== undefined,
    refresh: () => title && refetch(),
  };
}
