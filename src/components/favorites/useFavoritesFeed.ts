import { useEffect } from 'react';
import { useStore } from 'zustand';

import { createFavoritesFeed, type FavoritesFeedQuery } from '@/lib/likes/createFavoritesFeed';
import { useDislikedAsins } from '@/stores/dislikes-store';
import { dedupeDealsByKey } from '@korvanta/utils/deals/dealKeys';

import { useScoped } from './useScoped';

interface FeedOptions extends Partial<FavoritesFeedQuery> {
  ownerId: string | undefined;
  enabled?: boolean;
}

/** The shopper's recommendations, without repeats and hidden deals. They start anew for another owner or query. */
export function useFavoritesFeed(options: FeedOptions) {
  const { ownerId, enabled = true, filterQuery = '', excludeLiked = false } = options;
  const requestKey = ownerId && enabled ? [ownerId, filterQuery, excludeLiked].join('\u0000') : undefined;
  const { store, cursorRef, loadPage, loadMore } = useScoped(requestKey, () =>
    createFavoritesFeed(requestKey ? { filterQuery, excludeLiked } : undefined),
  );
  const { deals, ...progress } = useStore(store);
  const dislikedAsins = useDislikedAsins();

  useEffect(() => void loadPage(1), [loadPage]);

  const shown = dedupeDealsByKey(deals).filter((deal) => !dislikedAsins.has(deal.asin));
  return { ...progress, deals: shown, cursorRef, loadPage, loadMore };
}

export type FavoritesFeed = ReturnType<typeof useFavoritesFeed>;
