import { create } from 'zustand';

import type { DislikedEntry } from '@korvanta/dislikes';

interface DislikesState {
  /** There is no usable list yet. */
  isLoading: boolean;
  error: Error | null;
  dislikedProducts: readonly DislikedEntry[];
  /** Replaced, never changed. */
  dislikedAsins: ReadonlySet<string>;
  setLoading(isLoading: boolean): void;
  setError(error: Error | null): void;
  /** An updater that gives the same list back changes nothing, and neither does one empty list for another. */
  setDislikedProducts(update: (entries: readonly DislikedEntry[]) => readonly DislikedEntry[]): void;
}

/** The products that the shopper does not want to see. */
export const useDislikesStore = create<DislikesState>()((set, get) => ({
  isLoading: true,
  error: null,
  dislikedProducts: [],
  dislikedAsins: new Set(),

  setLoading: (isLoading) => set({ isLoading }),
  setError: (error) => set({ error }),

  setDislikedProducts(update) {
    const held = get().dislikedProducts;
    const dislikedProducts = update(held);
    if (dislikedProducts === held || dislikedProducts.length + held.length === 0) return;
    set({ dislikedProducts, dislikedAsins: new Set(dislikedProducts.map(({ asin }) => asin)) });
  },
}));

export const useDislikedAsins = (): ReadonlySet<string> => useDislikesStore((state) => state.dislikedAsins);

export const useIsDisliked = (asin: string): boolean =>
  useDislikesStore((state) => state.dislikedAsins.has(asin));
