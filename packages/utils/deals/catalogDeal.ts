import { conditionOffers, isLightning, recordsOf } from './dealFields';
import { catalogMoney } from './dealMoney';
import { toDealDate } from './dealTime';
import {
  linkedRetailersFromBackend,
  normalizeAvailableSizes,
  normalizeProductAttribute,
} from './productAttributes';
import type { MoneyContext, ProductDeal } from './productDeal';
import { type BackendDeal, type CatalogFields, inOneShape, passedOn } from './sentFields';
import { textsOf } from '../texts';

/** A deal of the main catalog as the app's record. */
export function transformBackendDealToProductDeal(raw: BackendDeal): ProductDeal {
  return backendDealToProductDeal(raw);
}

/** `parent` is the money of the deal that this one is a variant of. */
export function backendDealToProductDeal(sent: BackendDeal, parent?: MoneyContext): ProductDeal {
  const raw = inOneShape(sent);
  const money = catalogMoney(raw, parent);
  const asin = raw.asin ?? '';
  const title = raw.title ?? '';
  const referencePrice = catalogReferencePrice(raw);
  const variants = recordsOf(raw.variants);

  return {
    id: asin,
    asin,
    parent_asin: raw.parent_asin || null,
    smart_slug: raw.smart_slug || null,
    marketplace_id: money.marketplace_id,
    currency: money.currency,
    title,
    summarized_title: title,
    new_price: catalogPayPrice(raw),
    discounts: textsOf(raw.discounts),
    codes: textsOf(raw.codes),
    coupon_value: raw.coupon_value || '',
    is_clip_coupon: Boolean(raw.coupon_value),
    is_lightning: isLightning(raw.is_lightning_deal),
    quality_badges: textsOf(raw.badges),
    is_amazon_choice: Boolean(raw.is_amazon_choice),
    is_bestseller: false,
    is_good_deal: false,
    is_manual: false,
    bitwise_type: raw.bitwise_type || 0,
    added_at: timeText(raw.created_at),
    start_time: raw.created_at == null ? null : toDealDate(raw.created_at),
    end_time: raw.expired_at ? toDealDate(raw.expired_at) : null,
    num_variations: raw.num_variations || null,
    variations_list: raw.variation_asins || null,
    available_sizes: normalizeAvailableSizes(raw.available_sizes),
    likes_count: raw.likes_count ?? 0,
    comments_count: raw.comments_count ?? 0,
    external_provider_commission: raw.external_provider_commission ?? 0,
    external_provider_owed_per_sale: raw.external_provider_owed_per_sale ?? 0,
    retail_price: referencePrice,
    list_price: referencePrice,
    percentage: raw.discount_percentage,
    is_name_brand: raw.is_brand_name,
    brand: raw.brand || undefined,
    condition: raw.condition || undefined,
    requires_paid_shipping: raw.requires_paid_shipping || undefined,
    size: normalizeProductAttribute(raw.size),
    color: normalizeProductAttribute(raw.color),
    material: normalizeProductAttribute(raw.material),
    score: raw.avg_rating,
    commission: raw.input_commission,
    linked_retailers: linkedRetailersFromBackend(raw.linked_retailers),
    condition_offers: conditionOffers(raw.condition_offers, money),
    variants: variants.length
      ? variants.map((variant) => backendDealToProductDeal(variant, money))
      : undefined,

    ...passedOn(raw),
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
    deal_hash: raw.deal_hash,
    price: raw.price,
    lowest_price_3_months: raw.lowest_price_3_months,
    is_sponsored: raw.is_sponsored,
    ratings_count: raw.ratings_count,
    bought_past_month: raw.bought_past_month,
    transformer_score: raw.transformer_score,
    p_click: raw.p_click,
    p_amazon: raw.p_amazon,
    collab_commission_percentage: raw.collab_commission_percentage,

    price_median_3_months: raw.price_median_3_months,
    price_median_12_months: raw.price_median_12_months,
    price_mean_3_months: raw.price_mean_3_months,
    price_mean_12_months: raw.price_mean_12_months,
    price_min_3_months: raw.price_min_3_months,
    price_min_12_months: raw.price_min_12_months,
    price_max_3_months: raw.price_max_3_months,
    price_max_12_months: raw.price_max_12_months,
    price_stddev_3_months: raw.price_stddev_3_months,
    price_stddev_12_months: raw.price_stddev_12_months,
    price_first_seen_timestamp: raw.price_first_seen_timestamp,
    price_min_frequency_3_months: raw.price_min_frequency_3_months,
    price_min_frequency_12_months: raw.price_min_frequency_12_months,
  } satisfies ProductDeal & CatalogFields;
}

/** The price that a saving is measured against. A catalog that sends no list price at all has none. */
function catalogReferencePrice(raw: BackendDeal): number | null | undefined {
  const { list_price: listPrice, retail_price: retailPrice, price } = raw;
  if (listPrice === undefined || (listPrice ?? 0) >= 0.01) return listPrice;
  if (retailPrice && retailPrice > 0.01) return retailPrice;
  return price && price > 0.01 ? price : listPrice;
}

/** Absent where the catalog sent none; a product that is free costs 0. */
function catalogPayPrice(raw: BackendDeal): number | undefined {
  if (raw.pessimistic_discounted_price) return raw.pessimistic_discounted_price;
  return raw.discounted_price ?? (raw.price == null ? undefined : Math.max(0, raw.price));
}

function timeText(value: unknown): string {
  if (typeof value === 'string') return value;
  return value instanceof Date && !Number.isNaN(value.getTime()) ? value.toISOString() : '';
}
