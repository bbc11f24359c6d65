import { createContext, useContext } from 'react';

import type { DislikeContext } from '@korvanta/dislikes';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

/** Hiding and restoring never fail: each gives whether the deal now stands as asked. */
export interface Dislikes {
  dislike(deal: ProductDeal, context: DislikeContext): Promise<boolean>;
  undislike(deal: ProductDeal, context: DislikeContext): Promise<boolean>;
  refreshDislikes(): Promise<void>;
}

/** Filled by the dislikes provider. */
export const DislikesContext = createContext<Dislikes | null>(null);

/** Hides a deal from the shopper's lists, and brings it back. */
export function useDislikes(): Dislikes {
  const dislikes = useContext(DislikesContext);
  if (!dislikes) throw new Error('useDislikes must be used within a DislikesProvider');
  return dislikes;
}
