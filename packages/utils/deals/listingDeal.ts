/*
 * Makes the app's deal record from a listed product and its variants. The product is converted
 * first, because its currency and marketplace then serve as fallbacks for the variants. Nesting
 * ends after one level: a variant gets an empty variant list, whatever it carries itself.
 */
import { NO_EXPIRY_SENTINEL } from './dealExpiry';
import { recordsOf } from './dealFields';
import type { MoneyContext, ProductDeal } from './productDeal';
import { type BackendDeal, inOneShape, passedOn } from './sentFields';

/** A product of the name-brand listings. */
export type CatalogProduct = BackendDeal;

/**
 * Turns 0 and negative prices into undefined, so that a chain of `??` moves on; a bare 0 would end
 * it. With a retail price of 0 and a price of 30, the record's retail price is 30; with neither
 * above 0 it is -1.
 */
const positive = (price: number | null | undefined) => (price && price > 0 ? price : undefined);

export function transformProductToProductDeal(product: CatalogProduct): ProductDeal {
  const deal = withoutVariants(product);
  // The new list has to follow the spread, which brings an empty one along.
  return { ...deal, variants: recordsOf(product.variants).map((variant) => withoutVariants(variant, deal)) };
}

/**
 * Without a parent, a missing currency becomes USD; a variant without one under a product in EUR
 * gets EUR.
 */
function withoutVariants(sent: CatalogProduct, parent?: MoneyContext): ProductDeal {
  // `is_lightning` below still reads `sent`, because it compares with the number 1 and the shaped
  // copy treats that field as a flag.
  const product = inOneShape(sent);
  const asin = product.asin ?? '';
  const title = product.title ?? '';
  // `added_at` holds text, not a Date, so a Date is written out as ISO text.
  const createdAt =
    product.created_at instanceof Date ? product.created_at.toISOString() : product.created_at;
  // Later keys win. The fields set to undefined must stay below `passedOn`, or its values would
  // come back; they are still named so that the records keep one shape.
  return {
    id: asin,
    asin,
    currency: product.currency ?? parent?.currency ?? 'USD',
    marketplace_id: product.marketplace_id ?? parent?.marketplace_id ?? '',
    title,
    summarized_title: title,
    codes: product.codes ?? [],
    discounts: product.discounts ?? [],
    coupon_value: product.coupon_value ?? undefined,
    bitwise_type: product.bitwise_type ?? 0,
    quality_badges: [],
    is_manual: false,
    is_bestseller: false,
    is_good_deal: false,
    is_clip_coupon: Boolean(product.coupon_value),
    is_lightning: sent.is_lightning_deal === 1,
    is_amazon_choice: Boolean(product.is_amazon_choice),
    is_name_brand: product.is_brand_name,
    requires_paid_shipping: product.requires_paid_shipping || undefined,
    percentage: product.discount_percentage,
    retail_price: positive(product.retail_price) ?? positive(product.price) ?? -1,
    new_price: product.discounted_price,
    added_at: createdAt,
    start_time: createdAt,
    end_time: createdAt,
    expired_at: product.expired_at || NO_EXPIRY_SENTINEL,
    score: product.avg_rating,
    num_variations: product.num_variations ?? null,
    variations_list: product.variation_asins ?? null,
    variants: [],
    commission: product.input_commission,
    lowest_price_3_months: product.lowest_price_3_months ?? false,
    likes_count: product.likes_count ?? 0,

    ...passedOn(product),
    // Of these, the listings' records have none.
    platform: undefined,
    editorials: undefined,
    top50_days_past_week: undefined,
    top50_days_past_month: undefined,
    ranking_signals: undefined,
    personalization_candidate_source: undefined,
    personalization_retrieval_source: undefined,
    personalization_retrieval_model: undefined,
    parent_asin: product.parent_asin,
    merchant_id: product.merchant_id,
    merchant_name: product.merchant_name,
    ratings_count: product.ratings_count,
    category: product.category,
    deal_hash: product.deal_hash,
    extra_discount_amount: product.extra_discount_amount,
    list_price_savings_percentage: product.list_price_savings_percentage,
    price_drop_percentage: product.price_drop_percentage,
    list_price: product.list_price,
    bought_past_month: product.bought_past_month,
    sns_base_discount: product.sns_base_discount,
    sns_coupon_value: product.sns_coupon_value,
    stacking_discount_percentage: product.stacking_discount_percentage,
    today_top_deals_position: product.today_top_deals_position,
  };
}
