import { marketDealProperties } from '@korvanta/utils/deals/dealAnalytics';
import { isWalmartDeal } from '@korvanta/utils/deals/dealRetailer';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { TOP_TAB_SOURCE } from '../constants';

const FAST_SKIP_MS = 1000;

const aboutDeal = (deal: ProductDeal) => ({
  deal: marketDealProperties(deal),
  source: TOP_TAB_SOURCE,
  ...(deal.ranking_signals?.top50_degraded && { top50_degraded: true }),
});

export interface ViewedDeal {
  deal: ProductDeal;
  dealIndex: number;
  slug: string;
}

export function viewedTopDeal({ deal, dealIndex, slug }: ViewedDeal, dwellMs: number) {
  const variant = deal.ranking_signals?.top50_variant;
  return {
    ...aboutDeal(deal),
    deal_hash: deal.deal_hash,
    asin: deal.asin,
    dwell_time_ms: dwellMs,
    fast_skip: dwellMs < FAST_SKIP_MS,
    deal_index: dealIndex,
    collection_slug: slug,
    ...(variant && { top50_variant: variant }),
  };
}

/** A position below 0 is none. */
export function externalClick(deal: ProductDeal, path: string[], position: number, dwellMs: number | null) {
  const variant = deal.ranking_signals?.top50_variant;
  return {
    ...aboutDeal(deal),
    retailer: isWalmartDeal(deal) ? 'walmart' : deal.is_custom ? 'custom' : deal.platform || 'amazon',
    source_path_breakdown: path,
    traffic_area: TOP_TAB_SOURCE,
    dwell_time_ms: dwellMs,
    ...(variant && { ranking_variant: `top50:${variant}` }),
    ...(position >= 0 && { position, deal_index: position }),
  };
}
