import type { Market } from '@korvanta/marketplace';
import type { ProductDeal } from '@korvanta/utils';
import { parsePreferredSizes } from '@korvanta/utils/deals/preferredSizes';

import { isNative } from '../build';
import type { ApiClient } from '../client';
import { getRequestTimeout } from '../config';
import { TimeoutError } from '../errors';
import { pathSegment } from '../query';
import type { ApiRequestOptions, QueryParams } from '../types';
import {
  catalogDeal,
  catalogDeals,
  type DealsByKey,
  platformDeal,
  platformDeals,
  type RawDeal,
  transformBulkDeals,
} from './rawDealLists';

/** A position in a sorted list. The backend makes it and gets it back for the next page. */
export interface DealListCursor {
  rank?: number | null;
  score?: number | null;
  hash?: string | null;
  value?: string | number | null;
  walmart_offset?: number | null;
  retailer_mix_variant?: string | null;
}

interface DealListPage {
  deals: ProductDeal[];
  next_cursor?: DealListCursor | null;
  has_more?: boolean;
}

/** A bare list, or a page that says how to go on. */
export type DealListAnswer = ProductDeal[] | DealListPage;

export interface PromoCodeSpotlight {
  id: string;
  startsAt: string;
  endsAt: string;
  deal: ProductDeal;
}

interface DealDetailExtra {
  showCommissionAndCC?: boolean;
  epcUserId?: string | null;
  platform?: string | null;
}

interface SimilarDealsInput {
  title?: string | null;
  asin?: string | null;
  parent_asin?: string | null;
  limit?: number | null;
}

interface VariantsRequestItem {
  deal_hash: string;
  platform?: string;
}

interface ManualDealReport {
  deal_hash: string;
  reasons: string[];
  reported_from: string;
}

const LIST_TIMEOUT_MS = 10_000;

/** Where the catalog serves one deal. */
export const dealDetailHashPath = (dealHash: string): string => `/deals/detail/hash/${pathSegment(dealHash)}`;

export const dealsEndpoints = {
  /** Polled, so a failure is neither retried nor reported. */
  getPromoCodeSpotlight:
    (client: ApiClient) =>
    async (market?: Market): Promise<PromoCodeSpotlight | null> => {
      const answer = await client.get<(Omit<PromoCodeSpotlight, 'deal'> & { deal: RawDeal }) | null>(
        '/deals/promo-spotlight',
        {},
        { marketplace: market, cache: 'no-store', skipFallback: true, retries: 1, silent: true },
      );
      return answer ? { ...answer, deal: catalogDeal(answer.deal) } : null;
    },

  list:
    (client: ApiClient) =>
    async (params: QueryParams = {}, options: ApiRequestOptions = {}): Promise<DealListAnswer> => {
      const sizes = params.preferredSizes;
      const isSlow = isNative || parsePreferredSizes(typeof sizes === 'string' ? sizes : null).length > 0;
      const timeout = options.timeout ?? (isSlow ? LIST_TIMEOUT_MS : undefined);
      const answer = await client.get<unknown>('/deals', params, { ...options, timeout });
      if (!answer) throw new TimeoutError('Deals request timed out (empty response)');
      if (Array.isArray(answer)) return platformDeals(answer);
      const page = answer as DealListPage;
      return { ...page, deals: platformDeals(page.deals) };
    },

  getByHashes:
    (client: ApiClient) =>
    async (
      hashes: readonly string[],
      { fallback, ...options }: ApiRequestOptions & { fallback?: boolean } = {},
    ): Promise<DealsByKey> => {
      const params = fallback === false ? { ...options.params, fallback: 'false' } : options.params;
      return transformBulkDeals(
        await client.post<object>('/deals/detail/hashes', hashes, { ...options, params }),
      );
    },

  getVariantsByHashes:
    (client: ApiClient) =>
    async (
      items: readonly VariantsRequestItem[],
      options?: ApiRequestOptions,
    ): Promise<Record<string, ProductDeal[]>> => {
      const answer = await client.post<object>('/deals/detail/variants', items, options);
      return Object.fromEntries(
        Object.entries(answer).flatMap(([hash, variants]) =>
          Array.isArray(variants) ? [[hash, platformDeals(variants)]] : [],
        ),
      );
    },

  getByAsins:
    (client: ApiClient) =>
    async (asins: readonly string[], options?: ApiRequestOptions): Promise<DealsByKey> =>
      transformBulkDeals(await client.post<object>('/deals/detail/asins', asins, options)),

  getDescriptions:
    (client: ApiClient) =>
    async (asins: readonly string[]): Promise<Record<string, string>> => {
      const answer = await client.get<{ descriptions?: Record<string, string> }>('/deals/descriptions', {
        asins: asins.join(','),
      });
      return answer.descriptions ?? {};
    },

  /** The filters that are stored with a collection, in `parameters` or in the answer itself. */
  getCollectionParams:
    (client: ApiClient) =>
    (id: string, options?: ApiRequestOptions): Promise<Record<string, unknown>> =>
      client.get('/deals/collections/params', { id }, options),

  getByHash:
    (client: ApiClient) =>
    async (
      hash: string,
      includeVariants = false,
      { showCommissionAndCC, epcUserId, platform }: DealDetailExtra = {},
      options?: ApiRequestOptions,
    ): Promise<ProductDeal> => {
      const params = {
        include_variants: includeVariants,
        showCommissionAndCC: showCommissionAndCC ? 'true' : undefined,
        epcUserId,
        platform,
      };
      return platformDeal(await client.get<RawDeal>(dealDetailHashPath(hash), params, options));
    },

  getBySmartSlug:
    (client: ApiClient) =>
    async (slug: string, includeVariants = false, options?: ApiRequestOptions): Promise<ProductDeal> => {
      const path = `/deals/detail/slug/${pathSegment(slug)}`;
      return catalogDeal(await client.get<RawDeal>(path, { include_variants: includeVariants }, options));
    },

  getById:
    (client: ApiClient) =>
    async (id: string): Promise<ProductDeal> =>
      catalogDeal(await client.get<RawDeal>('/deals/deal', { id })),

  getSimilar:
    (client: ApiClient) =>
    async (
      { title, asin, parent_asin, limit }: SimilarDealsInput,
      options?: ApiRequestOptions,
    ): Promise<ProductDeal[]> =>
      catalogDeals(
        await client.request('/deals/similar', {
          ...options,
          method: 'POST',
          timeout: getRequestTimeout(true),
          params: { title, asin, parent_asin: parent_asin || undefined, limit, enableAB: 'true' },
        }),
      ),

  getBrandSimilar:
    (client: ApiClient) =>
    async (
      params: QueryParams,
      options?: ApiRequestOptions,
    ): Promise<{ deals: ProductDeal[]; nextPage?: number | null }> => {
      const { deals, next_page } = await client.get<{ deals: unknown; next_page?: number | null }>(
        '/deals/brands/similar',
        params,
        options,
      );
      return { deals: catalogDeals(deals), nextPage: next_page };
    },

  refreshManualPromoVerification:
    (client: ApiClient) =>
    (dealHash: string): Promise<unknown> =>
      client.post('/deals/manual-promo/refresh', { deal_hash: dealHash }),

  reportManualDealNotWorking:
    (client: ApiClient) =>
    (report: ManualDealReport): Promise<unknown> =>
      client.post('/deals/manual-promo/report-not-working', report),
};
