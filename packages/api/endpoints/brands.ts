import type { BackendDeal } from '@korvanta/utils';

import type { ApiClient } from '../client';
import { pathSegment } from '../query';
import type { ApiRequestOptions, QueryParams } from '../types';
import { withoutMoney } from './rawDealLists';

export interface BrandTopDeal {
  image?: string | null;
  stacking_discount_percentage?: number | null;
}

export interface BrandSummary {
  brand_name: string;
  slug?: string;
  color?: string | null;
  category?: string;
  deals_count?: number;
  /** Best first. */
  top_deals?: BrandTopDeal[];
  top_deal?: BrandTopDeal | null;
}

export interface NameBrandCategorySummary {
  slug: string;
  /** Of the brands. */
  count?: number;
  deals: { brand_name: string; deal: BackendDeal }[];
}

export const brandsEndpoints = {
  list:
    (client: ApiClient) =>
    (query: QueryParams = {}, options?: ApiRequestOptions): Promise<BrandSummary[]> =>
      client.get('/deals/brands', query, options),

  /** One list of brands for each first letter. */
  listAlphabetical:
    (client: ApiClient) =>
    async (query: QueryParams = {}, options?: ApiRequestOptions): Promise<Record<string, BrandSummary[]>> =>
      withoutMoney(
        await client.get<Record<string, BrandSummary[]>>(
          '/deals/brands',
          { ...query, group_by: 'alpha' },
          options,
        ),
      ),

  /** The top deals of a category under "top", and one entry for each brand. */
  getNameBrands:
    (client: ApiClient) =>
    async (query: QueryParams): Promise<Record<string, unknown>> =>
      withoutMoney(await client.get<Record<string, unknown>>('/deals/name_brands', query)),

  listCategoryCandidates:
    (client: ApiClient) =>
    (query: QueryParams, options?: ApiRequestOptions): Promise<unknown> =>
      client.get('/deals/name_brands/candidates', query, options),

  getSummary: (client: ApiClient) => (): Promise<{ categories?: NameBrandCategorySummary[] }> =>
    client.get('/name_brands'),

  getBySlug:
    (client: ApiClient) =>
    async (slug: string, options?: ApiRequestOptions): Promise<BrandSummary> =>
      client.get(`/deals/brands/slug/${pathSegment(slug)}`, undefined, options),

  resolve:
    (client: ApiClient) =>
    (name: string, options?: ApiRequestOptions): Promise<BrandSummary> =>
      client.get('/deals/brands/resolve', { name }, options),
};
