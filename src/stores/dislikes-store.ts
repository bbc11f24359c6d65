import { create } from 'zustand';

/** The products that the shopper does not want to see. The set is replaced, never changed. */
export const useDislikesStore = create<{ dislikedAsins: ReadonlySet<string> }>()(() => ({
  dislikedAsins: new Set(),
}));

export const useDislikedAsins = (): ReadonlySet<string> => useDislikesStore((state) => state.dislikedAsins);
