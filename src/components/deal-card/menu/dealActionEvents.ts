import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

/** What the events of sharing and reporting say of the deal and of the place. */
export const dealActionEvent = ({ asin, deal_hash }: ProductDeal, source: string, path: string[]) => ({
  deal: { asin, deal_hash },
  source,
  source_path_breakdown: path,
});

export const failureText = (error: unknown, otherwise = 'Unknown error'): string =>
  error instanceof Error ? error.message : otherwise;
