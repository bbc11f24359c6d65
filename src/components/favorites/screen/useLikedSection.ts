import { useMemo } from 'react';

import { useLikes } from '@/hooks/useLikes';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { getLikeMarketplaceId } from '@/lib/likes/likedEntries';
import { useLikesStore } from '@/stores/likes-store';

import { usePagedLikedDeals } from './usePagedLikedDeals';

/** The selected market's likes, as the favorites screen shows them. */
export function useLikedSection(ownerId: string | undefined) {
  const market = useSelectedMarket();
  const { refreshLikes } = useLikes();
  const likes = useLikesStore((state) => state.likedProducts);
  const areLikesLoading = useLikesStore((state) => state.isLoading);
  const hasLoadFailed = useLikesStore((state) => state.hasLoadFailed);

  const references = useMemo(
    () =>
      likes
        .filter((like) => like.asin && like.marketplace_id === getLikeMarketplaceId({}, market))
        .map(({ asin, deal_hash }) => ({ asin, deal_hash })),
    [likes, market],
  );
  const { deals, loading, settled, error, hasMore, loadMore, retry } = usePagedLikedDeals(
    ownerId,
    references,
    areLikesLoading,
    market,
  );
  const likesFailed = hasLoadFailed && references.length === 0;

  return {
    deals,
    count: references.length,
    loading,
    error,
    hasMore,
    likesFailed,
    settled: settled && !areLikesLoading,
    isShown: deals.length > 0 || loading || hasMore || error || likesFailed,
    loadMore,
    retry: likesFailed ? refreshLikes : retry,
  };
}

export type LikedSection = ReturnType<typeof useLikedSection>;
