import type { ProductDeal } from '@korvanta/utils';

import type { ApiClient } from '../client';
import { pathSegment } from '../query';
import type { ApiRequestOptions } from '../types';
import { catalogDeals } from './rawDealLists';

export interface Aisle {
  slug: string;
  name: string;
}

export interface AisleDetail {
  aisle: Aisle;
  subcategories?: Aisle[];
  top_products: ProductDeal[];
  subcategory_deals: { subcategory: Aisle; deals: ProductDeal[] }[];
}

interface RawAisleDetail extends Omit<AisleDetail, 'top_products' | 'subcategory_deals'> {
  top_products?: unknown;
  subcategory_deals?: { subcategory: Aisle; deals: unknown }[];
}

const toAisleDetail = (answer: RawAisleDetail): AisleDetail => ({
  ...answer,
  top_products: catalogDeals(answer.top_products ?? []),
  subcategory_deals: (answer.subcategory_deals ?? []).map(({ subcategory, deals }) => ({
    subcategory,
    deals: catalogDeals(deals),
  })),
});

interface FashionCategory {
  /** Of the catalog's tree. */
  path: string;
  name: string;
}

/** The fashion tree is big, and the backend takes its time over it. */
const FASHION_TREE_TIMEOUT_MS = 25_000;

export const householdAisleEndpoints = {
  getHouseholdAisles:
    (client: ApiClient) =>
    (options?: ApiRequestOptions): Promise<{ aisles?: Aisle[] }> =>
      client.get('/collections/household-aisles', undefined, options),

  getHouseholdAisleDetail:
    (client: ApiClient) =>
    async (slug: string, options?: ApiRequestOptions): Promise<AisleDetail> =>
      toAisleDetail(
        await client.get(`/collections/household-aisle/${pathSegment(slug)}`, undefined, options),
      ),
};

export const categoryEndpoints = {
  getFashionPreviews: (client: ApiClient) => (): Promise<{ previews?: unknown }> =>
    client.get('/collections/fashion/previews'),

  getFashionChildren:
    (client: ApiClient) =>
    (path: string): Promise<{ children?: FashionCategory[] }> =>
      client.get('/collections/fashion/children', { path }, { timeout: FASHION_TREE_TIMEOUT_MS }),

  getAisles:
    (client: ApiClient) =>
    async (categorySlug: string): Promise<{ aisles?: Aisle[] }> =>
      client.get(`/collections/category/${pathSegment(categorySlug)}/aisles`),

  getAisleDetail:
    (client: ApiClient) =>
    async (categorySlug: string, aisleSlug: string): Promise<AisleDetail> => {
      const path = `/collections/category/${pathSegment(categorySlug)}/aisle/${pathSegment(aisleSlug)}`;
      return toAisleDetail(await client.get(path));
    },
};
