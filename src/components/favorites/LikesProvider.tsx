import { type PropsWithChildren, useLayoutEffect, useState } from 'react';
import { useTranslations } from 'use-intl';

import { useAnalytics } from '@/hooks/useAnalytics';
import { useAuth } from '@/hooks/useAuth';
import { type Likes, LikesContext } from '@/hooks/useLikes';
import { useStableHandler } from '@/hooks/useStableHandler';
import { getLikeKey } from '@/lib/likes/likedEntries';
import { useLikesStore } from '@/stores/likes-store';
import { useNotificationPermission } from '@/stores/notification-permission-store';

import { loadLikes, persistLikedProducts, setLikesOwner, toggleDealLike } from './marks/accountLikes';

interface LikesProviderProps extends PropsWithChildren {
  /** Off for a second provider outside the first one's tree: it shares the store that the first one loads. */
  hydrate?: boolean;
}

/** Loads the likes of whoever is signed in, and lets every heart change them. */
export function LikesProvider({ children, hydrate = true }: LikesProviderProps) {
  const { user, loading } = useAuth();
  const userId = user?.id;
  const errorText = useTranslations('contexts.likes.errors');
  const { track } = useAnalytics();
  const requestPrompt = useNotificationPermission((permission) => permission.requestReenablePromptAfterLike);

  const refreshLikes = useStableHandler(() => loadLikes({ errorText }));
  const toggleLike = useStableHandler((...press: Parameters<Likes['toggleLike']>) =>
    toggleDealLike({ track, errorText, requestPrompt }, ...press),
  );
  const [likes] = useState<Likes>({
    toggleLike,
    refreshLikes,
    isLiked: (asin, marketplaceId) => useLikesStore.getState().likedKeys.has(getLikeKey(asin, marketplaceId)),
    getLikeCount: (asin, marketplaceId) =>
      useLikesStore.getState().likeCounts.get(getLikeKey(asin, marketplaceId)) ?? null,
  });

  useLayoutEffect(() => {
    // A session that has not settled yet is no sign-out.
    if (!hydrate || loading) return;
    setLikesOwner(userId);
    void refreshLikes();
    return persistLikedProducts();
  }, [hydrate, loading, userId, refreshLikes]);

  return <LikesContext value={likes}>{children}</LikesContext>;
}
