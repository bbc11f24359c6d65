import { useState } from 'react';
import { useStore } from 'zustand';

import { createSimilarDeals, type SimilarDealsLoader } from './more/createSimilarDeals';

/** A loader that lives as long as its host; its two operations never change. */
export function useFunnelSimilarDeals(): SimilarDealsLoader {
  const [loader] = useState(createSimilarDeals);
  return useStore(loader);
}
