import { createStore } from 'zustand';

import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { setMemoryGauge } from '@/lib/memory/marks';
import { api } from '@korvanta/api';
import { getProductKey, isSameProduct } from '@korvanta/utils/deals/dealKeys';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { deduplicateByKey } from '@korvanta/utils/general';

export interface SimilarDeals {
  similarItems: ProductDeal[];
  isLoadingSimilar: boolean;
  isLoadingMoreSimilar: boolean;
  hasMoreSimilar: boolean;
  /** The last request has failed. */
  hasFailedSimilar: boolean;
}

export interface SimilarDealsLoader extends SimilarDeals {
  loadSimilar(deal: ProductDeal): Promise<void>;
  loadMoreSimilar(deal: ProductDeal): Promise<void>;
}

interface Gathered {
  deals: ProductDeal[];
  hasMore: boolean;
  limit: number;
}

const STEP = 12;
const MOST_DEALS = 48;
const MOST_SEEDS = 8;
const NOTHING: Gathered = { deals: [], hasMore: false, limit: 0 };
const AT_REST = { isLoadingSimilar: false, isLoadingMoreSimilar: false, hasFailedSimilar: false };

/** The backend has no pages here: each further one is the whole list again, longer. */
async function gatherMore(seed: ProductDeal, before: Gathered): Promise<Gathered> {
  const limit = Math.min(before.limit + STEP, MOST_DEALS);
  const answer = await api.deals.getSimilar({ title: seed.title, asin: seed.asin, limit });
  const others = answer.filter((deal) => !isSameProduct(deal, seed));
  const deals = deduplicateByKey(
    [...before.deals, ...others],
    (deal) => deal.deal_hash || deal.id || deal.asin,
  );
  return {
    deals,
    limit,
    hasMore: answer.length >= limit && limit < MOST_DEALS && deals.length > before.deals.length,
  };
}

/**
 * Deals like the one last asked for. It remembers those of the last few, and never shows a late answer. Where the
 * shopper wants to see none of them, it goes on looking.
 */
export const createSimilarDeals = (isWanted: (deal: ProductDeal) => boolean = () => true) =>
  createStore<SimilarDealsLoader>((set, get) => {
    const recent = new Map<string, Gathered>();
    let shown = NOTHING;
    let latestLoad = 0;

    function remember(seed: ProductDeal, gathered: Gathered) {
      const key = getProductKey(seed);
      if (!key) return;
      recent.delete(key);
      recent.set(key, gathered);
      if (recent.size > MOST_SEEDS) recent.delete([...recent.keys()][0]!);
      setMemoryGauge('similar_cache_keys', recent.size);
      setMemoryGauge('similar_cache_deals', [...recent.values()].flatMap(({ deals }) => deals).length);
    }

    function show(gathered: Gathered, state: Partial<SimilarDeals>) {
      shown = gathered;
      set({ similarItems: gathered.deals, hasMoreSimilar: gathered.hasMore, ...AT_REST, ...state });
    }

    async function load(seed: ProductDeal) {
      const thisLoad = ++latestLoad;
      let gathered = shown;
      let hasFailedSimilar = false;
      try {
        do gathered = await gatherMore(seed, gathered);
        while (gathered.hasMore && !gathered.deals.some(isWanted));
        remember(seed, gathered);
      } catch (error) {
        hasFailedSimilar = true;
        logger.error({ context: LOG_CONTEXTS.DEALS }, '[FunnelRelatedDeals] similar fetch failed:', error);
      }
      if (thisLoad === latestLoad) show(gathered, { hasFailedSimilar });
    }

    return {
      similarItems: [],
      hasMoreSimilar: false,
      ...AT_REST,
      async loadSimilar(seed) {
        const known = recent.get(getProductKey(seed));
        show(known ?? NOTHING, { isLoadingSimilar: !known });
        if (!known) return load(seed);
        latestLoad += 1;
        remember(seed, known);
      },
      async loadMoreSimilar(seed) {
        if (!shown.hasMore || get().isLoadingMoreSimilar) return;
        set({ isLoadingMoreSimilar: true });
        await load(seed);
      },
    };
  });
