import { createContext, useContext } from 'react';

import type { FavoriteItem } from '@korvanta/api/endpoints/favorites';

export type { FavoriteItem };

export interface Favorites {
  brands: readonly FavoriteItem[];
  /** Everything followed that is no brand. */
  categories: readonly FavoriteItem[];
  isFavorite: (type: string, slug: string) => boolean;
  /** Changes the lists at once; rejects after putting them back when the change could not be saved. */
  toggleFavorite: (item: FavoriteItem) => Promise<void>;
  /** Until the first load for this shopper and market has ended. */
  isLoading: boolean;
  /** No load has succeeded so far. */
  hasFailed?: boolean;
  refresh: () => Promise<void>;
}

/** Filled by the favorites provider. */
export const FavoritesContext = createContext<Favorites | null>(null);

/** What the shopper follows in the selected market. */
export function useFavorites(): Favorites {
  const favorites = useContext(FavoritesContext);
  if (!favorites) throw new Error('useFavorites must be used within FavoritesProvider');
  return favorites;
}
