import { queryOptions, useQueries, useQuery } from '@tanstack/react-query';

import { useFavorites } from '@/hooks/useFavorites';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { dealsOfAnswer } from '@/lib/deals/fetchDealsPage';
import { api, type BrandSummary } from '@korvanta/api';
import type { Market } from '@korvanta/marketplace';

import { picturedTopDeal } from './FollowedBrandCard';

const MOST_IMAGE_LOOKUPS = 24;
const STALE_MS = 5 * 60_000;

const brandImageQuery = (market: Market, brandName: string) =>
  queryOptions({
    queryKey: ['followed-brand-image', market, brandName],
    queryFn: async () =>
      dealsOfAnswer(await api.deals.list({ brandName, per_page: 4 })).find((deal) => deal.image)?.image ??
      null,
    staleTime: STALE_MS,
  });

/** The followed brands with their colours and pictures, which are asked for only while they are shown. */
export function useFollowedBrands(isShown: boolean) {
  const market = useSelectedMarket();
  const { brands: followed } = useFavorites();
  const { data, isPending, refetch } = useQuery({
    queryKey: ['followed-brand-list', market],
    queryFn: () => api.brands.list({ top_deals_count: 4, include_top_deal: true }),
    enabled: isShown && followed.length > 0,
    staleTime: (query) => (query.state.data?.length ? STALE_MS : 0),
  });

  const entries = followed.map((item) => {
    const placeholder: BrandSummary = { brand_name: item.name || item.slug, slug: item.slug, deals_count: 0 };
    return { item, brand: data?.find(({ slug }) => slug === item.slug) ?? placeholder };
  });
  const unpictured = entries.filter(({ brand }) => !picturedTopDeal(brand)).slice(0, MOST_IMAGE_LOOKUPS);
  const images = useQueries({
    // The list brings most pictures itself, so it goes first.
    queries: unpictured.map(({ brand }) => ({
      ...brandImageQuery(market, brand.brand_name),
      enabled: isShown && !isPending,
    })),
  });

  return {
    entries: entries.map((entry) => ({ ...entry, fallbackImage: images[unpictured.indexOf(entry)]?.data })),
    /** Asks again for a list that failed or came empty. */
    retry() {
      if (isShown && followed.length > 0 && !data?.length) void refetch({ cancelRefetch: false });
    },
  };
}

export type FollowedBrandEntry = ReturnType<typeof useFollowedBrands>['entries'][number];
