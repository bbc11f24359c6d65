import type { BackendDeal } from '@korvanta/utils';
import { filledText } from '@korvanta/utils/texts';

import type { ApiClient } from '../client';
import { pathSegment } from '../query';
import { isPlainRecord, only } from '../records';
import type { ApiRequestOptions, QueryParams } from '../types';
import { withoutMoney } from './rawDealLists';
import { required, requiredEntries } from './required';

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

const isBrand = (entry: unknown): entry is BrandSummary =>
  isPlainRecord(entry) && !!filledText(entry.brand_name);

/** The brands among the entries of a list. Their counts can come as text, and what is no list of deals counts as none. */
export const readBrands = (list: unknown): BrandSummary[] =>
  only(list, isBrand).map(({ deals_count, top_deals, ...brand }) => ({
    ...brand,
    ...(deals_count !== undefined && { deals_count: Number(deals_count) || 0 }),
    ...(top_deals && { top_deals: only(top_deals, isPlainRecord) }),
  }));

export interface NameBrandCategorySummary {
  slug: string;
  /** Of the brands. */
  count?: number;
  deals: { brand_name: string; deal: BackendDeal }[];
}

export const brandsEndpoints = {
  list:
    (client: ApiClient) =>
    async (query: QueryParams = {}, options?: ApiRequestOptions): Promise<BrandSummary[]> =>
      readBrands(requiredEntries(await client.get('/deals/brands', query, options), isBrand, 'brands')),

  /** One list of brands for each first letter. */
  listAlphabetical:
    (client: ApiClient) =>
    async (query: QueryParams = {}, options?: ApiRequestOptions): Promise<Record<string, BrandSummary[]>> => {
      const answer = await client.get<object>('/deals/brands', { ...query, group_by: 'alpha' }, options);
      const groups = Object.entries(withoutMoney(required(answer, 'brands')));
      return Object.fromEntries(groups.map(([letter, brands]) => [letter, readBrands(brands)]));
    },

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
