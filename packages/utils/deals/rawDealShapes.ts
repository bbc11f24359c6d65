import { type Kind, ofKind } from './fieldKinds';
import type { BackendDeal, RemoteDeal, WalmartDeal } from './rawDeals';

/*
 * The backend leaves out what it doesn't know, so that nearly every raw deal has another set of fields.
 * Engines read objects of many shapes ten times slower than objects of one, and a transform reads about a
 * hundred fields: it is worth bringing each deal into one shape first (`npm run bench:catalog`).
 */

/** Names every field of a raw deal, so that none is forgotten here. */
export const RAW_DEAL_KINDS: Readonly<
  Record<keyof BackendDeal | keyof WalmartDeal | keyof RemoteDeal, Kind>
> = {
  created_at: 'time',
  variation_asins: 'texts',
  variants: 'records',
  asin: 'text',
  pessimistic_discounted_price: 'number',
  is_lightning_deal: 'flag',
  is_amazon_choice: 'flag',
  discount_percentage: 'number',
  discounts: 'texts',
  badges: 'texts',
  lowest_price_3_months: 'flag',
  is_brand_name: 'flag',
  is_good_deal: 'flag',
  avg_rating: 'number',
  size: 'text',
  color: 'text',
  linked_retailers: 'texts',
  condition_offers: 'offers',
  deal_hash: 'text',
  platform: 'text',
  is_custom: 'flag',
  product_url: 'text',
  title: 'text',
  image: 'text',
  image_ids: 'texts',
  editorials: 'editorials',
  category: 'text',
  custom_text: 'text',
  price: 'number',
  list_price: 'number',
  discounted_price: 'number',
  promo_code: 'text',
  coupon_value: 'text',
  is_deal: 'flag',
  condition: 'text',
  top50_days_past_week: 'number',
  top50_days_past_month: 'number',
  num_variations: 'number',
  ratings_count: 'number',
  ranking_signals: 'record',
  personalization_candidate_source: 'text',
  personalization_retrieval_source: 'text',
  personalization_retrieval_model: 'text',
  marketplace_id: 'text',
  currency: 'text',
  parent_asin: 'text',
  smart_slug: 'text',
  merchant_id: 'text',
  merchant_name: 'text',
  brand: 'text',
  list_price_savings_percentage: 'number',
  price_drop_percentage: 'number',
  extra_discount_amount: 'number',
  stacking_discount_percentage: 'number',
  requires_paid_shipping: 'flag',
  codes: 'texts',
  promo_code_size_scope: 'text',
  sns_base_discount: 'text',
  sns_base_price: 'number',
  sns_coupon_value: 'text',
  last_verified_promo: 'text',
  promo_verifier_verified: 'flag',
  promo_verifier_verified_at: 'text',
  bitwise_type: 'number',
  was_expired_deal: 'flag',
  expired_at: 'text',
  today_top_deals_position: 'number',
  material: 'text',
  available_sizes: 'texts',
  all_sizes_available: 'flag',
  bought_past_month: 'number',
  relevance_score: 'number',
  lgbm_score: 'number',
  lgbm_b_score: 'number',
  lgbm_diversified_rank: 'number',
  lgbm_b_diversified_rank: 'number',
  input_commission: 'number',
  owed_per_sale_dollars: 'number',
  creator_commission_percentage: 'number',
  external_provider_commission: 'number',
  external_provider_owed_per_sale: 'number',
  expected_revenue_per_click: 'number',
  retail_price: 'number',
  is_sponsored: 'flag',
  likes_count: 'number',
  comments_count: 'number',
  transformer_score: 'number',
  p_click: 'number',
  p_amazon: 'number',
  collab_commission_percentage: 'number',
  price_median_3_months: 'number',
  price_median_12_months: 'number',
  price_mean_3_months: 'number',
  price_mean_12_months: 'number',
  price_min_3_months: 'number',
  price_min_12_months: 'number',
  price_max_3_months: 'number',
  price_max_12_months: 'number',
  price_stddev_3_months: 'number',
  price_stddev_12_months: 'number',
  price_first_seen_timestamp: 'text',
  price_min_frequency_3_months: 'number',
  price_min_frequency_12_months: 'number',
  product_id: 'text',
  brand_name: 'text',
  subcategory: 'text',
  has_coupon: 'flag',
  walmart_cash: 'cash',
  expiry_date: 'text',
  price_drop_pct: 'number',
  variation_pids: 'texts',
  cta_text: 'text',
  is_popular: 'flag',
  commission: 'number',
  is_bestseller: 'flag',
};

const KINDS: ReadonlyMap<string, Kind> = new Map(Object.entries(RAW_DEAL_KINDS));
// The copy is what gives it a shape that engines copy quickly.
const BLANK = { ...Object.fromEntries([...KINDS.keys()].map((field) => [field, undefined])) };

/** The same deal with every field that a raw deal can have; what it lacks, or has of the wrong kind, is undefined. */
export function inOneShape<Raw extends BackendDeal | WalmartDeal | RemoteDeal>(raw: Raw): Raw {
  const filled: Record<string, unknown> = { ...BLANK };
  for (const field in raw) {
    const kind = KINDS.get(field);
    if (kind) filled[field] = ofKind(raw[field], kind);
  }
  return filled as Raw;
}
