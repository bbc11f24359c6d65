import { type PropsWithChildren, useEffect } from 'react';
import { useTranslations } from 'use-intl';
import { useStore } from 'zustand';

import { useAuth } from '@/hooks/useAuth';
import { type FavoriteItem, type Favorites, FavoritesContext } from '@/hooks/useFavorites';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { useStableHandler } from '@/hooks/useStableHandler';
import { useAuthSheetStore } from '@/stores/auth-sheet-store';

import { createFollows, listOf } from './marks/createFollows';
import { toastOfMark } from './marks/toastOfMark';
import { useScoped } from './useScoped';

const TOAST_MS = 6000;

/** Holds what the signed-in shopper follows in the selected market. */
export function FavoritesProvider({ children }: PropsWithChildren) {
  const t = useTranslations('components.pages.favorites');
  const { user } = useAuth();
  const follows = useScoped(`${useSelectedMarket()}:${user?.id}`, () => createFollows(!!user));
  const lists = useStore(follows.store);

  useEffect(() => follows.leave, [follows]);
  // Also with each renewal of the session, which brings in what other devices have followed.
  useEffect(() => void follows.refresh(), [follows, user]);

  const toggleAsMember = useStableHandler(async (item: FavoriteItem) => {
    const isNew = await follows.toggle(item).catch((failure) => {
      void toastOfMark(t('saveFailed'), { tone: 'error' });
      throw failure;
    });
    if (!isNew || item.type === 'brand') return;
    const name = item.name?.trim();
    const thanks = name ? t('collectionLiked', { name }) : t('collectionLikedFallback');
    void toastOfMark(thanks, { tone: 'success', duration: TOAST_MS });
  });
  /** Runs once a guest who pressed a heart has signed in: their account may follow the item already. */
  const followAsMember = useStableHandler(async (item: FavoriteItem) => {
    await follows.refresh();
    if (!follows.heldAs(item)) await toggleAsMember(item).catch(() => {});
  });
  const toggleFavorite = useStableHandler(async (item: FavoriteItem) => {
    if (user) return toggleAsMember(item);
    useAuthSheetStore.getState().presentAuthSheet('register', () => void followAsMember(item));
  });

  const favorites: Favorites = {
    ...lists,
    isFavorite: (type, slug) => lists[listOf(type)].some((item) => item.slug === slug),
    toggleFavorite,
    refresh: follows.refresh,
  };
  return <FavoritesContext value={favorites}>{children}</FavoritesContext>;
}
