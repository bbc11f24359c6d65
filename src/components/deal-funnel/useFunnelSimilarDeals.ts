import { useEffect, useState } from 'react';
import { useStore } from 'zustand';

import { clearMemoryGauge } from '@/lib/memory/marks';

import { createSimilarDeals, type SimilarDealsLoader } from './more/createSimilarDeals';

/** A loader that lives as long as its host; its two operations never change. */
export function useFunnelSimilarDeals(): SimilarDealsLoader {
  const [loader] = useState(createSimilarDeals);
  useEffect(() => () => ['similar_cache_keys', 'similar_cache_deals'].forEach(clearMemoryGauge), []);
  return useStore(loader);
}
