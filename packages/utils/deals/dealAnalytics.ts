import type { ProductDeal } from './productDeal';
import { retailerMixAnalytics } from './retailerMix';

/** The path that led to a view, ending in the view's own source. */
export function alignSourcePathBreakdown<Source extends string>(
  source: Source,
  path: Source[] | null | undefined,
): Source[] {
  if (!path?.length) return [source];
  return path.at(-1) === source ? path : [...path.slice(0, -1), source];
}

const dealProperties = (deal: Partial<ProductDeal>) => ({
  asin: deal.asin,
  deal_hash: deal.deal_hash,
  master_asin: deal.parent_asin ?? '',
  title: deal.title,
  price: deal.new_price,
  currency: deal.currency || 'USD',
  retail_price: deal.retail_price,
  category: deal.category,
  merchant_id: deal.merchant_id,
  merchant_name: deal.merchant_name,
  percentage: deal.percentage,
  // Without a single rating the average is 0.
  rating: deal.score || undefined,
  ratings_count: deal.ratings_count,
});

/** A deal as the events of shelves, articles and the top tab name it: with its market. */
export const marketDealProperties = (deal: ProductDeal) => ({
  ...dealProperties(deal),
  marketplace_id: deal.marketplace_id,
});

/** What every event about a deal says of it. */
export function generateDealAnalytics<Source extends string>(
  deal: Partial<ProductDeal>,
  source: Source,
  path?: Source[] | null,
) {
  return {
    deal: dealProperties(deal),
    source,
    source_path_breakdown: alignSourcePathBreakdown(source, path),
    ...retailerMixAnalytics(deal),
  };
}
