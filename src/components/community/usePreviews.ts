import { useQuery } from '@tanstack/react-query';

import { useSelectedMarket } from '@/hooks/useMarketplace';
import { articlePreviewQuery, dealPreviewQuery } from '@/lib/community/previews';
import { queryClient } from '@/lib/queryClient';
import type { BlogPost } from '@korvanta/api';
import { communityProductKey, type CommunityProductRef } from '@korvanta/community-composer/products';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

export type CommunityPreviewState<Item> =
  { status: 'ready'; item: Item } | { status: 'loading' | 'missing'; item?: undefined };

const LOADING = { status: 'loading' } as const;
const MISSING = { status: 'missing' } as const;

function previewState<Item>(item: Item | null | undefined, isPending: boolean): CommunityPreviewState<Item> {
  if (item) return { status: 'ready', item };
  return isPending ? LOADING : MISSING;
}

export function useCommunityDealPreview(
  product: CommunityProductRef | null,
): CommunityPreviewState<ProductDeal> | null {
  const query = dealPreviewQuery(useSelectedMarket(), product ? communityProductKey(product) : '');
  const { data, isPending } = useQuery({ ...query, enabled: product !== null }, queryClient);
  return product && previewState(data, isPending);
}

export function useCommunityArticlePreview(
  slug: string | null | undefined,
): CommunityPreviewState<BlogPost> | null {
  const query = articlePreviewQuery(useSelectedMarket(), slug ?? '');
  const { data, isPending } = useQuery({ ...query, enabled: Boolean(slug) }, queryClient);
  return slug ? previewState(data, isPending) : null;
}
