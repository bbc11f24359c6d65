import type { ProductDeal } from './productDeal';
import type { AmazonShapedDeal, BackendDeal, RawDeal } from './rawDeals';

/*
 * Fields that a record takes over as they are: null stays null, and what the raw deal lacks stays absent.
 * They are written out one by one because a loop over their names makes slow objects, which cost the app
 * more than reading the whole reply (`npm run bench:catalog`).
 */

/** Fields that every kind of raw deal has. */
export function copyCommonFields(deal: ProductDeal, raw: RawDeal): void {
  if (raw.platform !== undefined) deal.platform = raw.platform;
  if (raw.image !== undefined) deal.image = raw.image;
  if (raw.image_ids !== undefined) deal.image_ids = raw.image_ids;
  if (raw.editorials !== undefined) deal.editorials = raw.editorials;
  if (raw.custom_text !== undefined) deal.custom_text = raw.custom_text;
  if (raw.promo_code !== undefined) deal.promo_code = raw.promo_code;
  if (raw.is_deal !== undefined) deal.is_deal = raw.is_deal;
  if (raw.top50_days_past_week !== undefined) deal.top50_days_past_week = raw.top50_days_past_week;
  if (raw.top50_days_past_month !== undefined) deal.top50_days_past_month = raw.top50_days_past_month;
  if (raw.ranking_signals !== undefined) deal.ranking_signals = raw.ranking_signals;
  if (raw.personalization_candidate_source !== undefined)
    deal.personalization_candidate_source = raw.personalization_candidate_source;
  if (raw.personalization_retrieval_source !== undefined)
    deal.personalization_retrieval_source = raw.personalization_retrieval_source;
  if (raw.personalization_retrieval_model !== undefined)
    deal.personalization_retrieval_model = raw.personalization_retrieval_model;
}

/** Fields that catalog and remote deals share beyond the common ones. */
export function copyAmazonFields(deal: ProductDeal, raw: AmazonShapedDeal): void {
  if (raw.merchant_id !== undefined) deal.merchant_id = raw.merchant_id;
  if (raw.merchant_name !== undefined) deal.merchant_name = raw.merchant_name;
  if (raw.category !== undefined) deal.category = raw.category;
  if (raw.list_price_savings_percentage !== undefined)
    deal.list_price_savings_percentage = raw.list_price_savings_percentage;
  if (raw.price_drop_percentage !== undefined) deal.price_drop_percentage = raw.price_drop_percentage;
  if (raw.extra_discount_amount !== undefined) deal.extra_discount_amount = raw.extra_discount_amount;
  if (raw.stacking_discount_percentage !== undefined)
    deal.stacking_discount_percentage = raw.stacking_discount_percentage;
  if (raw.promo_code_size_scope !== undefined) deal.promo_code_size_scope = raw.promo_code_size_scope;
  if (raw.sns_base_discount !== undefined) deal.sns_base_discount = raw.sns_base_discount;
  if (raw.sns_base_price !== undefined) deal.sns_base_price = raw.sns_base_price;
  if (raw.sns_coupon_value !== undefined) deal.sns_coupon_value = raw.sns_coupon_value;
  if (raw.last_verified_promo !== undefined) deal.last_verified_promo = raw.last_verified_promo;
  if (raw.promo_verifier_verified !== undefined) deal.promo_verifier_verified = raw.promo_verifier_verified;
  if (raw.promo_verifier_verified_at !== undefined)
    deal.promo_verifier_verified_at = raw.promo_verifier_verified_at;
  if (raw.was_expired_deal !== undefined) deal.was_expired_deal = raw.was_expired_deal;
  if (raw.expired_at !== undefined) deal.expired_at = raw.expired_at;
  if (raw.today_top_deals_position !== undefined)
    deal.today_top_deals_position = raw.today_top_deals_position;
  if (raw.all_sizes_available !== undefined) deal.all_sizes_available = raw.all_sizes_available;
  if (raw.relevance_score !== undefined) deal.relevance_score = raw.relevance_score;
  if (raw.lgbm_score !== undefined) deal.lgbm_score = raw.lgbm_score;
  if (raw.lgbm_b_score !== undefined) deal.lgbm_b_score = raw.lgbm_b_score;
  if (raw.lgbm_diversified_rank !== undefined) deal.lgbm_diversified_rank = raw.lgbm_diversified_rank;
  if (raw.lgbm_b_diversified_rank !== undefined) deal.lgbm_b_diversified_rank = raw.lgbm_b_diversified_rank;
  if (raw.input_commission !== undefined) deal.input_commission = raw.input_commission;
  if (raw.owed_per_sale_dollars !== undefined) deal.owed_per_sale_dollars = raw.owed_per_sale_dollars;
  if (raw.creator_commission_percentage !== undefined)
    deal.creator_commission_percentage = raw.creator_commission_percentage;
  if (raw.expected_revenue_per_click !== undefined)
    deal.expected_revenue_per_click = raw.expected_revenue_per_click;
}

/** Fields that only the catalog sends. */
export function copyCatalogFields(deal: ProductDeal, raw: BackendDeal): void {
  if (raw.deal_hash !== undefined) deal.deal_hash = raw.deal_hash;
  if (raw.price !== undefined) deal.price = raw.price;
  if (raw.lowest_price_3_months !== undefined) deal.lowest_price_3_months = raw.lowest_price_3_months;
  if (raw.is_sponsored !== undefined) deal.is_sponsored = raw.is_sponsored;
  if (raw.ratings_count !== undefined) deal.ratings_count = raw.ratings_count;
  if (raw.bought_past_month !== undefined) deal.bought_past_month = raw.bought_past_month;
  if (raw.transformer_score !== undefined) deal.transformer_score = raw.transformer_score;
  if (raw.p_click !== undefined) deal.p_click = raw.p_click;
  if (raw.p_amazon !== undefined) deal.p_amazon = raw.p_amazon;
  if (raw.collab_commission_percentage !== undefined)
    deal.collab_commission_percentage = raw.collab_commission_percentage;
}

export function copyPriceHistory(deal: ProductDeal, raw: BackendDeal): void {
  if (raw.price_median_3_months !== undefined) deal.price_median_3_months = raw.price_median_3_months;
  if (raw.price_median_12_months !== undefined) deal.price_median_12_months = raw.price_median_12_months;
  if (raw.price_mean_3_months !== undefined) deal.price_mean_3_months = raw.price_mean_3_months;
  if (raw.price_mean_12_months !== undefined) deal.price_mean_12_months = raw.price_mean_12_months;
  if (raw.price_min_3_months !== undefined) deal.price_min_3_months = raw.price_min_3_months;
  if (raw.price_min_12_months !== undefined) deal.price_min_12_months = raw.price_min_12_months;
  if (raw.price_max_3_months !== undefined) deal.price_max_3_months = raw.price_max_3_months;
  if (raw.price_max_12_months !== undefined) deal.price_max_12_months = raw.price_max_12_months;
  if (raw.price_stddev_3_months !== undefined) deal.price_stddev_3_months = raw.price_stddev_3_months;
  if (raw.price_stddev_12_months !== undefined) deal.price_stddev_12_months = raw.price_stddev_12_months;
  if (raw.price_first_seen_timestamp !== undefined)
    deal.price_first_seen_timestamp = raw.price_first_seen_timestamp;
  if (raw.price_min_frequency_3_months !== undefined)
    deal.price_min_frequency_3_months = raw.price_min_frequency_3_months;
  if (raw.price_min_frequency_12_months !== undefined)
    deal.price_min_frequency_12_months = raw.price_min_frequency_12_months;
}
