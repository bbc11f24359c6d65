import type { ConditionOffer, DiscountKind, ProductDeal, WalmartCash } from './productDeal';

/** Fields that a raw record shares with the finished one, any of which the backend may leave out or null. */
type Shared<Field extends keyof ProductDeal> = { [Name in Field]?: ProductDeal[Name] | null };

type Flag = boolean | number | null;

/** What the raw records of all three sources have in common. */
export interface RawDeal extends Shared<
  | 'deal_hash'
  | 'platform'
  | 'is_custom'
  | 'product_url'
  | 'marketplace_id'
  | 'currency'
  | 'title'
  | 'image'
  | 'image_ids'
  | 'editorials'
  | 'category'
  | 'custom_text'
  | 'price'
  | 'list_price'
  | 'discounted_price'
  | 'promo_code'
  | 'coupon_value'
  | 'is_deal'
  | 'condition'
  | 'top50_days_past_week'
  | 'top50_days_past_month'
  | 'num_variations'
  | 'ratings_count'
  | 'ranking_signals'
  | 'personalization_candidate_source'
  | 'personalization_retrieval_source'
  | 'personalization_retrieval_model'
> {
  discount_percentage?: number | null;
  discounts?: DiscountKind[] | null;
  /** Quality badge labels. */
  badges?: string[] | null;
  lowest_price_3_months?: boolean | null;
  is_brand_name?: boolean | null;
  is_good_deal?: boolean | null;
  avg_rating?: number | null;
  size?: string | null;
  color?: string | null;
  linked_retailers?: string[] | null;
  condition_offers?: Partial<ConditionOffer>[] | null;
}

/** What catalog and remote deals have beyond the deals of the items table. */
interface AmazonShapedDeal
  extends
    RawDeal,
    Shared<
      | 'parent_asin'
      | 'smart_slug'
      | 'merchant_id'
      | 'merchant_name'
      | 'brand'
      | 'list_price_savings_percentage'
      | 'price_drop_percentage'
      | 'extra_discount_amount'
      | 'stacking_discount_percentage'
      | 'requires_paid_shipping'
      | 'codes'
      | 'promo_code_size_scope'
      | 'sns_base_discount'
      | 'sns_base_price'
      | 'sns_coupon_value'
      | 'last_verified_promo'
      | 'promo_verifier_verified'
      | 'promo_verifier_verified_at'
      | 'bitwise_type'
      | 'was_expired_deal'
      | 'expired_at'
      | 'today_top_deals_position'
      | 'material'
      | 'available_sizes'
      | 'all_sizes_available'
      | 'bought_past_month'
      | 'relevance_score'
      | 'lgbm_score'
      | 'lgbm_b_score'
      | 'lgbm_diversified_rank'
      | 'lgbm_b_diversified_rank'
      | 'input_commission'
      | 'owed_per_sale_dollars'
      | 'creator_commission_percentage'
      | 'external_provider_commission'
      | 'external_provider_owed_per_sale'
      | 'expected_revenue_per_click'
    > {
  asin?: string | null;
  pessimistic_discounted_price?: number | null;
  is_lightning_deal?: Flag;
  is_amazon_choice?: Flag;
}

/** A deal of the main catalog: Amazon's in every market, and others that it serves in the same shape. */
export interface BackendDeal
  extends
    AmazonShapedDeal,
    Shared<
      | 'retail_price'
      | 'is_sponsored'
      | 'likes_count'
      | 'comments_count'
      | 'transformer_score'
      | 'p_click'
      | 'p_amazon'
      | 'collab_commission_percentage'
      | 'price_median_3_months'
      | 'price_median_12_months'
      | 'price_mean_3_months'
      | 'price_mean_12_months'
      | 'price_min_3_months'
      | 'price_min_12_months'
      | 'price_max_3_months'
      | 'price_max_12_months'
      | 'price_stddev_3_months'
      | 'price_stddev_12_months'
      | 'price_first_seen_timestamp'
      | 'price_min_frequency_3_months'
      | 'price_min_frequency_12_months'
    > {
  created_at?: string | Date | null;
  variation_asins?: string[] | null;
  variants?: BackendDeal[] | null;
}

/** As a catalog deal, with its commission under a name of its own and no price history. */
export interface RemoteDeal extends AmazonShapedDeal, Shared<'commission'> {
  created_at?: string | null;
  is_bestseller?: boolean | null;
  variants?: RemoteDeal[] | null;
}

/** A deal of the items table: of an item platform such as Walmart, or entered by hand for any retailer. */
export interface WalmartDeal
  extends RawDeal, Shared<'cta_text' | 'likes_count' | 'is_popular' | 'collab_commission_percentage'> {
  product_id?: string | null;
  brand_name?: string | null;
  subcategory?: string | null;
  has_coupon?: boolean | null;
  walmart_cash?: Partial<WalmartCash> | null;
  created_at?: string | null;
  expiry_date?: string | null;
  price_drop_pct?: number | null;
  variation_pids?: string[] | null;
  variants?: WalmartDeal[] | null;
}
