import { copyPresent, isLightning, listOf, recordsOf, setPresent, sharedExtras } from './dealFields';
import { catalogMoney } from './dealMoney';
import { toDealDate } from './dealTime';
import { normalizeAvailableSizes, normalizeProductAttribute } from './productAttributes';
import type { MoneyContext, ProductDeal } from './productDeal';
import type { RemoteDeal } from './rawDeals';

/** A deal of a remote source as the app's record. */
export function transformRemoteDealToProductDeal(raw: RemoteDeal): ProductDeal {
  return remoteDealToProductDeal(raw);
}

const COPIED = [
  'platform',
  'is_custom',
  'product_url',
  'merchant_id',
  'merchant_name',
  'image',
  'image_ids',
  'editorials',
  'category',
  'custom_text',
  'list_price',
  'list_price_savings_percentage',
  'price_drop_percentage',
  'extra_discount_amount',
  'stacking_discount_percentage',
  'promo_code',
  'promo_code_size_scope',
  'sns_base_discount',
  'sns_base_price',
  'sns_coupon_value',
  'last_verified_promo',
  'promo_verifier_verified',
  'promo_verifier_verified_at',
  'is_deal',
  'was_expired_deal',
  'expired_at',
  'today_top_deals_position',
  'top50_days_past_week',
  'top50_days_past_month',
  'all_sizes_available',
  'ranking_signals',
  'relevance_score',
  'lgbm_score',
  'lgbm_b_score',
  'lgbm_diversified_rank',
  'lgbm_b_diversified_rank',
  'personalization_candidate_source',
  'personalization_retrieval_source',
  'personalization_retrieval_model',
  'commission',
  'input_commission',
  'owed_per_sale_dollars',
  'creator_commission_percentage',
  'external_provider_commission',
  'external_provider_owed_per_sale',
  'expected_revenue_per_click',
] as const;

/** `parent` is the money of the deal that this one is a variant of. */
function remoteDealToProductDeal(raw: RemoteDeal, parent?: MoneyContext): ProductDeal {
  const money = catalogMoney(raw, parent);
  const asin = raw.asin ?? '';
  const title = raw.title ?? '';
  const payPrice = raw.pessimistic_discounted_price || raw.discounted_price;

  const deal: ProductDeal = {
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
  };
  copyPresent(deal, raw, COPIED);
  setPresent(deal, sharedExtras(raw, money));
  setPresent(deal, {
    brand: raw.brand || undefined,
    retail_price: raw.price,
    new_price: payPrice,
    discounted_price: payPrice,
    percentage: raw.discount_percentage,
    requires_paid_shipping: raw.requires_paid_shipping || undefined,
    material: normalizeProductAttribute(raw.material),
    added_at: raw.created_at,
    score: raw.avg_rating,
    variants: raw.variants?.length
      ? recordsOf(raw.variants).map((variant) => remoteDealToProductDeal(variant, money))
      : undefined,
  });
  return deal;
}
