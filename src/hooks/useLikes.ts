import { createContext, useContext } from 'react';

import { getLikeMarketplaceId } from '@/lib/likes/likedEntries';
import { useAuthSheetStore } from '@/stores/auth-sheet-store';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

/**
 * These functions never change, so a component that holds them is not drawn again. To follow a like, use `useIsLiked`
 * of the likes store.
 */
export interface Likes {
  isLiked(asin: string, marketplaceId: string): boolean;
  /** Null until the deal's heart was pressed on this device. */
  getLikeCount(asin: string, marketplaceId: string): number | null;
  /** Changes the heart at once, and takes that back if it could not be saved. Never fails; does nothing for a guest. */
  toggleLike(
    deal: ProductDeal,
    onUpdate?: (deal: ProductDeal & { isLiked?: boolean }) => void,
    source?: string,
    sourcePathBreakdown?: string[],
  ): Promise<void>;
  refreshLikes(): Promise<void>;
}

/** Filled by the likes provider. */
export const LikesContext = createContext<Likes | null>(null);

export function useLikes(): Likes {
  const likes = useContext(LikesContext);
  if (!likes) throw new Error('useLikes must be used within a LikesProvider');
  return likes;
}

/** For the heart of a guest: asks them to sign in, and then likes the deal, unless their account does already. */
export function signInToLike(
  likes: Likes,
  deal: ProductDeal,
  source?: string,
  sourcePathBreakdown?: string[],
) {
  useAuthSheetStore.getState().presentAuthSheet('register', async () => {
    await likes.refreshLikes();
    if (likes.isLiked(deal.asin, getLikeMarketplaceId(deal))) return;
    await likes.toggleLike(deal, undefined, source, sourcePathBreakdown);
  });
}
