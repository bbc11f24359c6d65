import { queryOptions } from '@tanstack/react-query';

import { queryClient } from '@/lib/queryClient';
import { api, type CommunityPost, statusCodeOf } from '@korvanta/api';
import {
  communityProductKey,
  fetchCommunityProductDeals,
  getCommunityPostProduct,
} from '@korvanta/community-composer/products';
import { getSelectedMarket, type Market } from '@korvanta/marketplace';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { pause } from '@korvanta/utils/pause';

import { logCommunityFailure } from './logCommunityFailure';

const BATCH_WINDOW_MS = 16;
const HOUR_MS = 3_600_000;

/** An answer, also "there is none", holds for the whole run. After a failure the next card asks again. */
const FOR_THE_RUN = {
  staleTime: Infinity,
  gcTime: Infinity,
  networkMode: 'always',
  refetchOnWindowFocus: false,
} as const;

const isGone = (error: unknown) => statusCodeOf(error) === 404;

async function loadBatch(keys: string[]) {
  const failures = new Map<string, unknown>();
  try {
    const deals = await fetchCommunityProductDeals(keys, {
      getByAsins: (asins) => api.deals.getByAsins(asins),
      getByHash: (hash) =>
        api.deals.getByHash(hash).catch((error: unknown) => {
          if (!isGone(error)) failures.set(hash, error);
          return null;
        }),
    });
    return { deals, failures };
  } catch (error) {
    logCommunityFailure('deal previews', error);
    throw error;
  }
}

let nextBatch: { keys: Set<string>; result: ReturnType<typeof loadBatch> } | null = null;

function startBatch() {
  const keys = new Set<string>();
  const result = pause(BATCH_WINDOW_MS).then(() => {
    nextBatch = null;
    return loadBatch([...keys]);
  });
  return { keys, result };
}

async function loadInBatch(key: string): Promise<ProductDeal | null> {
  nextBatch ??= startBatch();
  nextBatch.keys.add(key);
  const { deals, failures } = await nextBatch.result;
  if (failures.has(key)) throw failures.get(key);
  return deals.get(key) ?? null;
}

export const dealPreviewQuery = (market: Market, productKey: string) =>
  queryOptions({
    queryKey: ['community-deal-preview', market, productKey],
    queryFn: () => loadInBatch(productKey),
    ...FOR_THE_RUN,
    // Prices change: the old ones stand only until the new ones are there.
    staleTime: HOUR_MS,
    refetchOnWindowFocus: true,
  });

/** A list mounts its cards one by one as it scrolls; asked for together, a page's deals share one request. */
export function prefetchDealPreviews(posts: readonly CommunityPost[]): void {
  for (const product of posts.map(getCommunityPostProduct)) {
    if (product)
      void queryClient.prefetchQuery(dealPreviewQuery(getSelectedMarket(), communityProductKey(product)));
  }
}

export const articlePreviewQuery = (market: Market, slug: string) =>
  queryOptions({
    queryKey: ['community-article-preview', market, slug],
    async queryFn() {
      try {
        const article = await api.blog.getBySlug(slug);
        return article?.slug ? article : null;
      } catch (error) {
        logCommunityFailure('article preview', error);
        if (isGone(error)) return null;
        throw error;
      }
    },
    ...FOR_THE_RUN,
  });
