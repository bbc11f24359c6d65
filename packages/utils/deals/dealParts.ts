/** An article about the product, or a summary without an article. */
export interface ProductEditorial {
  id: string | number;
  kind: 'human' | 'ai';
  title: string;
  /** The article's address; absent for a mere summary. */
  slug?: string | null;
  summary?: string | null;
  author?: string | null;
  cover_image?: string | null;
}

/** Which market's money the prices of a record are in. */
export interface MoneyContext {
  /** Amazon's identifier of the market. */
  marketplace_id: string;
  /** ISO 4217 code. */
  currency: string;
}

/** A reward that Walmart pays out after the purchase. */
export interface WalmartCash extends MoneyContext {
  amount?: number | null;
  [field: string]: unknown;
}

/** The same product in another condition. Every field of the catalog's offer is kept. */
export interface ConditionOffer extends MoneyContext {
  condition?: string | null;
  discounted_price?: number | null;
  product_id?: string | null;
  asin?: string | null;
  deal_hash?: string | null;
  url?: string | null;
  merchant_id?: string | null;
  title?: string | null;
  image?: string | null;
  [field: string]: unknown;
}

/** How the list that served the deal came to its order. */
export interface RankingSignals {
  search_id?: string | null;
  similar_id?: string | null;
  slate_id?: string | null;
  variant?: string | null;
  feed_variant?: string | null;
  ranking_variant?: string | null;
  rerank_status?: string | null;
  served_rank?: number | null;
  original_rank?: number | null;
  recommended_rank?: number | null;
  relevance_score?: number | null;
  lgbm_score?: number | null;
  ltr_score?: number | null;
  ltr_rank?: number | null;
  ltr_model?: string | null;
  sponsored_placement_id?: string | number | null;
  retailer_mix_variant?: string | null;
  top50_variant?: string | null;
  top50_degraded?: boolean | null;
  [signal: string]: unknown;
}
