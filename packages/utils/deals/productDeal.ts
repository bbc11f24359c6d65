/** How the catalog names the kinds of discount on a deal; it may send kinds that this app doesn't know yet. */
export type DiscountKind =
  | 'lightning_deal'
  | 'coupon'
  | 'promo_code'
  | 'affiliate_promo'
  | 'page_promo'
  | 'manual_promo'
  | 'extra_discount'
  | 'price_drop'
  | (string & {});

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
interface RankingSignals {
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

/** Prices of the past months, as the catalog measured them. */
interface PriceHistory {
  price_median_3_months?: number | null;
  price_median_12_months?: number | null;
  price_mean_3_months?: number | null;
  price_mean_12_months?: number | null;
  price_min_3_months?: number | null;
  price_min_12_months?: number | null;
  price_max_3_months?: number | null;
  price_max_12_months?: number | null;
  price_stddev_3_months?: number | null;
  price_stddev_12_months?: number | null;
  price_first_seen_timestamp?: string | null;
  price_min_frequency_3_months?: number | null;
  price_min_frequency_12_months?: number | null;
}

/**
 * The one deal record of the app. Its JSON is posted to the backend and kept on the device, so the field
 * names stay as they are, and an absent field (undefined) stays apart from one that is null. A fresh record
 * names all its fields, absent ones too: records of one shape are several times faster to make and to read.
 *
 * Prices are numbers in the major unit of `currency`, percentages run from 0 to 100.
 */
export interface ProductDeal extends MoneyContext, PriceHistory {
  // Identity and market
  /** Identity in lists: the product id. Empty when the catalog names none; `getDealKey` then finds another. */
  id: string;
  /** Product id at the retailer: the ASIN at Amazon, the item number elsewhere. Empty when there is none. */
  asin: string;
  parent_asin?: string | null;
  deal_hash?: string | null;
  smart_slug?: string | null;
  /** Retailer key. Without it the hash tells the retailer, see `getItemPlatformFromDealHash`. */
  platform?: string | null;
  /** Entered by hand, for any retailer. */
  is_custom?: boolean | null;
  product_url?: string | null;
  merchant_id?: string | null;
  merchant_name?: string | null;

  // Text and media
  title: string;
  summarized_title: string;
  brand?: string;
  /** An address or a bare Amazon image id. */
  image?: string | null;
  /** Further images; the first stands in for an empty `image`. */
  image_ids?: string[] | null;
  editorials?: ProductEditorial[] | null;
  category?: string | null;
  sub_category?: string;
  /** Claim instructions written by hand. */
  custom_text?: string | null;
  cta_text?: string;

  // Prices
  /** The regular price as sent; what the shopper pays is `new_price`. */
  price?: number | null;
  retail_price?: number | null;
  list_price?: number | null;
  new_price?: number | null;
  discounted_price?: number | null;
  percentage?: number | null;
  list_price_savings_percentage?: number | null;
  price_drop_percentage?: number | null;
  extra_discount_amount?: number | null;
  stacking_discount_percentage?: number | null;
  lowest_price_3_months?: boolean | null;
  requires_paid_shipping?: boolean;
  walmart_cash?: WalmartCash;

  // Discounts and promotions
  discounts: DiscountKind[];
  codes: string[];
  promo_code?: string | null;
  /** Which sizes the code covers; "all" covers every one. */
  promo_code_size_scope?: string | null;
  coupon_value?: string;
  is_clip_coupon: boolean;
  is_lightning: boolean;
  sns_base_discount?: string | null;
  sns_base_price?: number | null;
  sns_coupon_value?: string | null;
  last_verified_promo?: string | null;
  promo_verifier_verified?: boolean | null;
  promo_verifier_verified_at?: string | null;

  // Flags and badges
  quality_badges: string[];
  is_amazon_choice: boolean;
  is_bestseller: boolean;
  is_good_deal: boolean;
  is_popular?: boolean;
  is_hot?: boolean;
  is_name_brand?: boolean | null;
  is_deal?: boolean | null;
  is_manual: boolean;
  is_sponsored?: boolean | null;
  /** Bit set of deal types, see `isManualDealBitwise`. */
  bitwise_type: number;
  condition?: string;
  was_expired_deal?: boolean | null;

  // Times. A record that has been through JSON carries the dates as text.
  added_at?: string | null;
  start_time?: Date | string | null;
  end_time?: Date | string | null;
  expired_at?: string | null;
  today_top_deals_position?: number | null;
  top50_days_past_week?: number | null;
  top50_days_past_month?: number | null;

  // Variants and product attributes
  variants?: ProductDeal[];
  num_variations?: number | null;
  variations_list?: string[] | null;
  size?: string;
  color?: string;
  material?: string;
  available_sizes?: string[];
  all_sizes_available?: boolean | null;

  // Ratings and community counts
  ratings_count?: number | null;
  /** Average rating from 0 to 5. */
  score?: number | null;
  bought_past_month?: number | null;
  likes_count?: number;
  comments_count?: number;

  // Ranking and personalisation
  ranking_signals?: RankingSignals | null;
  relevance_score?: number | null;
  transformer_score?: number | null;
  p_click?: number | null;
  p_amazon?: number | null;
  lgbm_score?: number | null;
  lgbm_b_score?: number | null;
  lgbm_diversified_rank?: number | null;
  lgbm_b_diversified_rank?: number | null;
  personalization_candidate_source?: string | null;
  personalization_retrieval_source?: string | null;
  personalization_retrieval_model?: string | null;

  // Commissions
  commission?: number | null;
  input_commission?: number | null;
  owed_per_sale_dollars?: number | null;
  creator_commission_percentage?: number | null;
  external_provider_commission?: number | null;
  external_provider_owed_per_sale?: number | null;
  expected_revenue_per_click?: number | null;
  collab_commission_percentage?: number | null;

  // Other retailers and other buying options
  linked_retailers?: string[];
  condition_offers?: ConditionOffer[];

  // What the app adds to a record that it shows; the catalog's deals come without these.
  isExpired?: boolean;
  /** The ranking arm of the explore feed that the deal came in. */
  explore_variant?: string;
  promo_spotlight_id?: string | number | null;
  product_id?: string | null;
  description?: string | null;
  merchant?: string | null;
  rating?: number | null;
}
