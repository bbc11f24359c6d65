import type { ProductDeal } from './productDeal';

/** What events say of the arm of the top-50 experiment that the deal was ranked by. */
export function top50Analytics(deal: Pick<ProductDeal, 'ranking_signals'> | null | undefined): {
  top50_variant?: string;
  top50_degraded?: true;
} {
  const { top50_variant: variant, top50_degraded: isDegraded } = deal?.ranking_signals ?? {};
  if (!variant) return {};
  return { top50_variant: variant, ...(isDegraded && { top50_degraded: true }) };
}
