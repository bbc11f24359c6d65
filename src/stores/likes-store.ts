import { create } from 'zustand';

import { getLikeKey, type LikedDealEntry, toLikeKeySet } from '@/lib/likes/likedEntries';

interface LikesState {
  /** There is no usable list yet. */
  isLoading: boolean;
  /** The last failure, of a load or of a press. */
  error: Error | null;
  /** The last load failed, and none has succeeded: the list may lack likes. */
  hasLoadFailed: boolean;
  /** Newest first. */
  likedProducts: readonly LikedDealEntry[];
  likedKeys: ReadonlySet<string>;
  /** By like key, for the deals whose heart was pressed on this device. */
  likeCounts: ReadonlyMap<string, number>;
  /** Ends when the backend has answered every press on a heart so far, or has had time to. */
  settled: Promise<unknown>;
  setLoading(isLoading: boolean): void;
  setError(error: Error | null): void;
  /** An updater that gives the same list back changes nothing. */
  setLikedProducts(update: (likes: readonly LikedDealEntry[]) => readonly LikedDealEntry[]): void;
  adjustLikeCount(asin: string, marketplaceId: string, baseCount: number, delta: number): void;
}

/** The signed-in shopper's likes, of all marketplaces. */
export const useLikesStore = create<LikesState>()((set, get) => ({
  isLoading: true,
  error: null,
  hasLoadFailed: false,
  likedProducts: [],
  likedKeys: new Set(),
  likeCounts: new Map(),
  settled: Promise.resolve(),

  setLoading: (isLoading) => set({ isLoading }),
  setError: (error) => set({ error }),

  setLikedProducts(update) {
    const likedProducts = update(get().likedProducts);
    if (likedProducts !== get().likedProducts) set({ likedProducts, likedKeys: toLikeKeySet(likedProducts) });
  },

  adjustLikeCount(asin, marketplaceId, baseCount, delta) {
    const key = getLikeKey(asin, marketplaceId);
    const count = Math.max(0, (get().likeCounts.get(key) ?? baseCount) + delta);
    set({ likeCounts: new Map(get().likeCounts).set(key, count) });
  },
}));

export const useIsLiked = (asin: string, marketplaceId: string): boolean =>
  useLikesStore((state) => state.likedKeys.has(getLikeKey(asin, marketplaceId)));

export const useLikeCount = (asin: string, marketplaceId: string): number | null =>
  useLikesStore((state) => state.likeCounts.get(getLikeKey(asin, marketplaceId)) ?? null);
