import { useLayoutEffect, useRef } from 'react';

import { useAuth } from '@/hooks/useAuth';
import { useFilters } from '@/hooks/useFilters';
import { useLikes } from '@/hooks/useLikes';
import { type DealList, useLoadDeals } from '@/hooks/useLoadDeals';
import { stillLiked } from '@/lib/likes/likedPages';
import { useLikesStore } from '@/stores/likes-store';
import type { FunnelContinuation } from '@/stores/selected-deal-store';
import { dedupeDealsByKey, getDealKey } from '@korvanta/utils/deals/dealKeys';
import { buildBackendParamsFromFilters } from '@korvanta/utils/deals/dealListQuery';
import type { FilterState } from '@korvanta/utils/deals/filterState';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { useFavoritesFeed } from '../useFavoritesFeed';

export function filterQueryOf(filters: FilterState): string {
  const query = buildBackendParamsFromFilters(filters);
  query.delete('page');
  query.delete('limit');
  return query.toString();
}

/** The liked deals that the screen's filters ask for and, once the last has come, the recommendations. */
export function useLikedDeals() {
  const ownerId = useAuth().user?.id;
  const { refreshLikes } = useLikes();
  const filterQuery = filterQueryOf(useFilters().values);
  const loader = useLoadDeals({ likedOnly: true, getLikes: useLikesStore.getState });
  const likedKeys = useLikesStore((state) => state.likedKeys);
  const areLikesLoading = useLikesStore((state) => state.isLoading);
  const haveLikesFailed = useLikesStore((state) => state.hasLoadFailed && state.likedKeys.size === 0);

  const loaded = dedupeDealsByKey(stillLiked(loader.deals, likedKeys));
  const hasError = loader.hasError || haveLikesFailed;
  const isReloading = loader.isReloading || areLikesLoading;
  const isComplete = !loader.loading && !isReloading && !hasError && !loader.hasMore;

  const feed = useFavoritesFeed({ ownerId, enabled: isComplete, filterQuery, excludeLiked: true });
  // If no liked deal has been loaded, those that the shopper likes among the recommendations are shown, not the empty
  // state.
  const liked = loaded.length > 0 ? loaded : stillLiked(feed.deals, likedKeys);
  const likedDealKeys = new Set(liked.map((deal) => getDealKey(deal)));
  const recommendations = feed.deals.filter((deal) => !likedDealKeys.has(getDealKey(deal)));

  const allDealsRef = useRef<ProductDeal[]>([]);
  const continuationRef = useRef<FunnelContinuation>(null);
  useLayoutEffect(() => {
    allDealsRef.current = [...liked, ...recommendations];
    continuationRef.current = {
      ...(loader.continuationRef.current ?? {
        query: filterQuery,
        nextPage: 1,
        cursor: null,
        exploreVariant: 'lgbm',
        isCollectionPage: true,
      }),
      tail: {
        kind: 'favorites_feed',
        filterQuery,
        excludeLiked: true,
        active: isComplete,
        cursor: feed.cursorRef.current,
        hasMore: !feed.initialLoaded || feed.hasMore,
      },
    };
  });

  const list: DealList = {
    ...loader,
    deals: liked,
    hasError,
    isReloading,
    // Without the likes no loaded deal is shown, which is no reason to ask for more.
    hasMore: loader.hasMore && !haveLikesFailed,
    retry() {
      if (!haveLikesFailed) return loader.retry();
      void refreshLikes();
      return loader.loadDeals(1);
    },
  };
  return { list, filterQuery, feed, recommendations, allDealsRef, continuationRef };
}
