import { conditionOffers, isLightning, listOf, recordsOf } from './dealFields';
import { catalogMoney } from './dealMoney';
import { toDealDate } from './dealTime';
import {
  linkedRetailersFromBackend,
  normalizeAvailableSizes,
  normalizeProductAttribute,
} from './productAttributes';
import type { MoneyContext, ProductDeal } from './productDeal';
import type { RemoteDeal } from './rawDeals';

/** A deal of a remote source as the app's record. */
export function transformRemoteDealToProductDeal(raw: RemoteDeal): ProductDeal {
  return remoteDealToProductDeal(raw);
}

/** `parent` is the money of the deal that this one is a variant of. */
function remoteDealToProductDeal(raw: RemoteDeal, parent?: MoneyContext): ProductDeal {
  const money = catalogMoney(raw, parent);
  const asin = raw.asin ?? '';
  const title = raw.title ?? '';
  const payPrice = raw.pessimistic_discounted_price || raw.discounted_price;

  return {
    id: asin,
    asin,
    parent_asin: raw.parent_asin || null,
    deal_hash: raw.deal_hash || null,
    smart_slug: raw.smart_slug || null,
    marketplace_id: money.marketplace_id,
    currency: money.currency,
    title,
    summarized_title: title,
    lowest_price_3_months: Boolean(raw.lowest_price_3_months),
    discounts: listOf(raw.discounts),
    codes: listOf(raw.codes),
    coupon_value: raw.coupon_value || '',
    is_clip_coupon: Boolean(raw.coupon_value),
    is_lightning: isLightning(raw.is_lightning_deal),
    quality_badges: listOf(raw.badges),
    is_amazon_choice: Boolean(raw.is_amazon_choice),
    is_bestseller: raw.is_bestseller || false,
    is_good_deal: raw.is_good_deal || false,
    is_name_brand: raw.is_brand_name || false,
    is_manual: false,
    bitwise_type: raw.bitwise_type || 0,
    start_time: toDealDate(raw.created_at),
    end_time: raw.expired_at ? toDealDate(raw.expired_at) : null,
    num_variations: raw.num_variations || null,
    variations_list: null,
    available_sizes: normalizeAvailableSizes(raw.available_sizes),
    ratings_count: raw.ratings_count || 0,
    bought_past_month: raw.bought_past_month || 0,
    retail_price: raw.price,
    list_price: raw.list_price,
    new_price: payPrice,
    discounted_price: payPrice,
    percentage: raw.discount_percentage,
    brand: raw.brand || undefined,
    condition: raw.condition || undefined,
    requires_paid_shipping: raw.requires_paid_shipping || undefined,
    size: normalizeProductAttribute(raw.size),
    color: normalizeProductAttribute(raw.color),
    material: normalizeProductAttribute(raw.material),
    added_at: raw.created_at,
    score: raw.avg_rating,
    linked_retailers: linkedRetailersFromBackend(raw.linked_retailers),
    condition_offers: conditionOffers(raw.condition_offers, money),
    variants: raw.variants?.length
      ? recordsOf(raw.variants).map((variant) => remoteDealToProductDeal(variant, money))
      : undefined,

    platform: raw.platform,
    image: raw.image,
    image_ids: raw.image_ids,
    editorials: raw.editorials,
    custom_text: raw.custom_text,
    promo_code: raw.promo_code,
    is_deal: raw.is_deal,
    top50_days_past_week: raw.top50_days_past_week,
    top50_days_past_month: raw.top50_days_past_month,
    ranking_signals: raw.ranking_signals,
    personalization_candidate_source: raw.personalization_candidate_source,
    personalization_retrieval_source: raw.personalization_retrieval_source,
    personalization_retrieval_model: raw.personalization_retrieval_model,
    merchant_id: raw.merchant_id,
    merchant_name: raw.merchant_name,
    category: raw.category,
    list_price_savings_percentage: raw.list_price_savings_percentage,
    price_drop_percentage: raw.price_drop_percentage,
    extra_discount_amount: raw.extra_discount_amount,
    stacking_discount_percentage: raw.stacking_discount_percentage,
    promo_code_size_scope: raw.promo_code_size_scope,
    sns_base_discount: raw.sns_base_discount,
    sns_base_price: raw.sns_base_price,
    sns_coupon_value: raw.sns_coupon_value,
    last_verified_promo: raw.last_verified_promo,
    promo_verifier_verified: raw.promo_verifier_verified,
    promo_verifier_verified_at: raw.promo_verifier_verified_at,
    was_expired_deal: raw.was_expired_deal,
    expired_at: raw.expired_at,
    today_top_deals_position: raw.today_top_deals_position,
    all_sizes_available: raw.all_sizes_available,
    relevance_score: raw.relevance_score,
    lgbm_score: raw.lgbm_score,
    lgbm_b_score: raw.lgbm_b_score,
    lgbm_diversified_rank: raw.lgbm_diversified_rank,
    lgbm_b_diversified_rank: raw.lgbm_b_diversified_rank,
    input_commission: raw.input_commission,
    owed_per_sale_dollars: raw.owed_per_sale_dollars,
    creator_commission_percentage: raw.creator_commission_percentage,
    expected_revenue_per_click: raw.expected_revenue_per_click,
    is_custom: raw.is_custom,
    product_url: raw.product_url,
    commission: raw.commission,
    external_provider_commission: raw.external_provider_commission,
    external_provider_owed_per_sale: raw.external_provider_owed_per_sale,
  };
}
