import { api } from '@korvanta/api';
import { getDiscountedPrice, hasPrice, type PricedDeal } from '@korvanta/utils/deals/dealPricing';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { type BlogProductUnit, type BlogRetailer, productKey } from './bodyParsing';

export type DealsByProductKey = Readonly<Record<string, ProductDeal>>;

export interface BlogProductPricing {
  price: number;
  retailPrice: number;
  discountPercent: number;
  isOnSale: boolean;
}

export function getBlogProductPricing(deal: PricedDeal): BlogProductPricing {
  const price = getDiscountedPrice(deal);
  const retailPrice = deal.list_price || deal.retail_price || deal.price || 0;
  const isReduced = hasPrice(deal) && retailPrice > price;
  const discountPercent = isReduced ? Math.round(((retailPrice - price) / retailPrice) * 100) : 0;
  return { price, retailPrice, discountPercent, isOnSale: discountPercent >= 1 };
}

/** Articles name products of the US catalog, whatever the shopper's market. */
export async function fetchBlogProducts(retailer: BlogRetailer, ids: string[]): Promise<ProductDeal[]> {
  const options = { marketplace: 'US' } as const;
  return Object.values(
    await (retailer === 'amazon'
      ? api.deals.getByAsins(ids, options)
      : api.deals.getByHashes(
          ids.map((id) => `${retailer}:${id}`),
          options,
        )),
  );
}

/** One request for each retailer; one that fails costs only its own cards. A variant stands in for its parent. */
export async function findBlogDeals(products: readonly BlogProductUnit[]): Promise<DealsByProductKey> {
  const found: Record<string, ProductDeal> = {};
  const lookUp = async (retailer: BlogRetailer) => {
    const ids = products.filter((product) => product.retailer === retailer).map(({ productId }) => productId);
    for (const deal of await fetchBlogProducts(retailer, ids)) {
      if (deal.asin) found[productKey({ retailer, productId: deal.asin })] = deal;
      if (deal.parent_asin) found[productKey({ retailer, productId: deal.parent_asin })] ??= deal;
    }
  };
  await Promise.allSettled([...new Set(products.map(({ retailer }) => retailer))].map(lookUp));
  return found;
}
