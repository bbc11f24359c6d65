import type { ProductDeal } from './deals/productDeal';

const NUMERIC_SIGNALS = [
  'lgbm_score',
  'recommended_rank',
  'relevance_score',
  'ltr_score',
  'ltr_rank',
  'original_rank',
] as const;

interface SearchResultsPage {
  searchId: string;
  page: number;
  deals: readonly Pick<ProductDeal, 'asin' | 'deal_hash' | 'ranking_signals'>[];
  /** The number of deals, unless told. */
  pageSize?: number;
  /** How many deals came before these. */
  baseRank?: number;
}

/** What `search_results_page` says of a page of results: which deals the shopper was offered, and why. */
export function buildSearchResultsPageEvent({
  searchId,
  page,
  deals,
  pageSize = deals.length,
  baseRank = (Math.max(page, 1) - 1) * pageSize,
}: SearchResultsPage) {
  const first = deals[0]?.ranking_signals;
  return {
    search_id: searchId,
    page,
    item_count: deals.length,
    ...(first?.variant && { search_variant: first.variant }),
    ...(first?.ltr_model && { ltr_model: first.ltr_model }),
    ...(first?.degraded ? { degraded: true } : {}),
    ...(first?.search_randomized ? { randomized: true, swap_offset: first.swap_offset } : {}),
    items: deals.map(({ asin, deal_hash, ranking_signals: signals = {} }, index) => ({
      asin,
      deal_hash: deal_hash ?? null,
      served_rank: signals?.served_rank ?? baseRank + index + 1,
      ...Object.fromEntries(
        NUMERIC_SIGNALS.flatMap((name) =>
          typeof signals?.[name] === 'number' ? [[name, signals[name]] as const] : [],
        ),
      ),
      ...(signals?.sponsored_placement_id && { sponsored_placement_id: signals.sponsored_placement_id }),
    })),
  };
}
