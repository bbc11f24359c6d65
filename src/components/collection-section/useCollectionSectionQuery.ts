import { useInfiniteQuery, useQueryClient } from '@tanstack/react-query';
import { Image } from 'expo-image';
import { useEffect, useMemo, useRef } from 'react';
import { PixelRatio } from 'react-native';

import { useSelectedMarket } from '@/hooks/useMarketplace';
import { useVisibleDeals } from '@/hooks/useVisibleDeals';
import { isPromoSpotlightCollection } from '@/lib/collections/promoSpotlight';
import {
  clearCollectionCache,
  COLLECTION_QUERY_STALE_TIME,
  collectionPage,
  flattenCollectionPages,
  getCollectionSectionQueryKey,
  getNextCollectionPageParam,
  loadCollectionPage,
} from '@/lib/collections/sectionPages';
import type { ProductDeal } from '@korvanta/utils';
import { resolveCarouselImageUrl } from '@korvanta/utils/deals/retailerImages';

import { usePromoCodeSpotlight } from './usePromoCodeSpotlight';

interface CardOfShelf {
  cardWidth: number;
  cardVariant: string;
}

interface CollectionSectionOptions extends CardOfShelf {
  slug: string;
  limit: number;
  /** Shown as the first page. */
  initialDeals?: ProductDeal[];
  infiniteScrollEnabled: boolean;
  /** Each new value but 0 starts the shelf anew. */
  refreshTrigger?: number;
}

/** The addresses that the cards of these deals will ask for. */
export function getCollectionImageUrls(
  shelf: CardOfShelf & { deals: readonly ProductDeal[]; devicePixelRatio: number },
): string[] {
  const sizing = {
    layoutWidth: shelf.cardWidth,
    dpr: shelf.devicePixelRatio,
    context: `shared-deal-card-${shelf.cardVariant}`,
  };
  const addresses = shelf.deals.map((deal) =>
    resolveCarouselImageUrl(deal.image || deal.image_ids?.[0], sizing),
  );
  return [...new Set(addresses.filter(Boolean))];
}

/** The deals of a collection's shelf, page by page, without those of blocked stores and hidden ones. */
export function useCollectionSectionQuery(options: CollectionSectionOptions) {
  const { slug, limit, initialDeals, infiniteScrollEnabled, cardWidth, cardVariant, refreshTrigger } =
    options;
  const market = useSelectedMarket();
  const cache = useQueryClient();
  const prefetchedShelf = useRef<string>(undefined);

  const { data, error, isPending, isFetching, isFetchingNextPage, hasNextPage, fetchNextPage } =
    useInfiniteQuery({
      queryKey: getCollectionSectionQueryKey(slug, limit, market),
      async queryFn({ pageParam }) {
        const page = await loadCollectionPage(slug, pageParam, limit, market);
        if (pageParam > 1 && page.deals.length > 0) {
          const urls = getCollectionImageUrls({
            deals: page.deals,
            cardWidth,
            cardVariant,
            devicePixelRatio: PixelRatio.get(),
          });
          Image.prefetch(urls, 'disk').catch(() => {});
        }
        return page;
      },
      initialPageParam: 1,
      getNextPageParam: getNextCollectionPageParam,
      initialData: initialDeals?.length
        ? { pages: [collectionPage({ deals: initialDeals, has_next: true }, 1, limit)], pageParams: [1] }
        : undefined,
      staleTime: COLLECTION_QUERY_STALE_TIME,
      // A shelf with a trigger starts anew by that when the app or its network comes back.
      refetchOnWindowFocus: refreshTrigger === undefined,
      refetchOnReconnect: refreshTrigger === undefined,
      // What the device has kept needs no network.
      networkMode: 'offlineFirst',
    });

  useEffect(() => {
    if (!refreshTrigger) return;
    const queryKey = getCollectionSectionQueryKey(slug, limit, market);
    // All pages that it holds, so that a shelf pushed far sideways stays where it is.
    void clearCollectionCache(slug).then(() => cache.invalidateQueries({ queryKey, exact: true }));
  }, [cache, refreshTrigger, slug, limit, market]);

  const loaded = useMemo(() => flattenCollectionPages(data?.pages), [data]);
  const pinned = usePromoCodeSpotlight(loaded, isPromoSpotlightCollection(slug));
  const deals = useVisibleDeals(pinned);

  async function loadNextPage() {
    if (!infiniteScrollEnabled || !hasNextPage || isFetchingNextPage) return;
    // The end is announced once. While the shelf is being renewed, this waits for that, and then asks.
    if (isFetching) await fetchNextPage({ cancelRefetch: false });
    await fetchNextPage({ cancelRefetch: false });
  }

  /** For the start of a drag: the first one brings the second page. */
  function prefetchOnInteraction() {
    const shelf = `${slug}:${limit}`;
    if (prefetchedShelf.current === shelf || data?.pages.length !== 1) return;
    prefetchedShelf.current = shelf;
    void loadNextPage();
  }

  return { deals, error, isFetchingNextPage, isLoading: isPending, loadNextPage, prefetchOnInteraction };
}
