/*
 * Builds the app's deal record from a raw deal of the items table. The raw deal is brought into
 * one shape first; money, badges, discounts and prices are worked out from that, and one object
 * literal then puts the record together. Variants run through the same function, so a variant
 * becomes a full record too.
 */
import { conditionOffers, recordsOf } from './dealFields';
import { catalogMoney } from './dealMoney';
import { calculateDiscountPercentage } from './dealPricing';
import { toDealDate } from './dealTime';
import { getItemPlatformLabel } from './itemPlatforms';
import { linkedRetailersFromBackend, normalizeProductAttribute } from './productAttributes';
import type { DiscountKind, ProductDeal } from './productDeal';
import { hasQualityBadge } from './qualityBadges';
import { inOneShape, passedOn, type WalmartDeal } from './sentFields';
import { textsOf } from '../texts';

/** A deal of the items table, of Walmart or any other retailer, as the app's record. */
export function transformWalmartDealToProductDeal(sent: WalmartDeal): ProductDeal {
  // Everything below reads this copy and not `sent`: a field of the wrong kind is undefined here,
  // so the fallbacks cover it just like a missing one.
  const raw = inOneShape(sent);
  // Also handed to the condition offers and the Walmart cash below, so it has to exist before the
  // record is built.
  const money = catalogMoney(raw);
  const productId = raw.product_id ?? '';
  const title = raw.title ?? '';
  // The labels also stand in for the three-month-low and name-brand flags, but just where these
  // are null or undefined: a flag sent as false wins over the label.
  const badges = textsOf(raw.badges);
  const discounts = itemDiscounts(raw);
  const prices = itemPrices(raw);

  // The order of keys matters: what `passedOn` returns overrides a field of the same name above
  // it, while the two fields after it take their value from `raw` in any case.
  return {
    id: productId,
    asin: productId,
    parent_asin: null,
    deal_hash: raw.deal_hash ?? null,
    is_custom: raw.is_custom ?? false,
    marketplace_id: money.marketplace_id,
    currency: money.currency,
    merchant_id: '',
    merchant_name: itemMerchantName(raw),
    title,
    summarized_title: title,
    category: raw.category ?? '',
    sub_category: raw.subcategory ?? '',
    price: prices.price,
    new_price: prices.discounted,
    discounted_price: prices.discounted,
    retail_price: prices.reference,
    list_price: prices.reference,
    percentage: prices.percentage,
    list_price_savings_percentage: 0,
    price_drop_percentage: raw.price_drop_pct ?? 0,
    lowest_price_3_months: Boolean(
      raw.lowest_price_3_months ?? hasQualityBadge(badges, 'lowest_price_3_months'),
    ),
    discounts,
    codes: raw.promo_code ? [raw.promo_code] : [],
    coupon_value: raw.coupon_value ?? '',
    is_clip_coupon: discounts.includes('coupon'),
    is_lightning: false,
    quality_badges: badges,
    is_amazon_choice: false,
    is_bestseller: false,
    is_good_deal: raw.is_good_deal ?? false,
    is_popular: raw.is_popular ?? false,
    is_hot: false,
    is_name_brand: raw.is_brand_name ?? hasQualityBadge(badges, 'name_brand'),
    is_manual: false,
    bitwise_type: 0,
    start_time: toDealDate(raw.created_at),
    end_time: raw.expiry_date ? toDealDate(raw.expiry_date) : null,
    expired_at: '',
    num_variations: raw.num_variations ?? null,
    variations_list: raw.variation_pids ?? null,
    ratings_count: raw.ratings_count ?? 0,
    score: raw.avg_rating ?? 0,
    likes_count: raw.likes_count ?? 0,
    comments_count: 0,
    added_at: raw.created_at,
    brand: raw.brand_name || undefined,
    cta_text: raw.cta_text ?? undefined,
    condition: raw.condition || undefined,
    size: normalizeProductAttribute(raw.size),
    color: normalizeProductAttribute(raw.color),
    linked_retailers: linkedRetailersFromBackend(raw.linked_retailers),
    condition_offers: conditionOffers(raw.condition_offers, money),
    walmart_cash: raw.walmart_cash
      ? { ...raw.walmart_cash, ...catalogMoney(raw.walmart_cash, money) }
      : undefined,
    variants: Array.isArray(raw.variants)
      ? recordsOf(raw.variants as WalmartDeal[]).map(transformWalmartDealToProductDeal)
      : undefined,

    ...passedOn(raw),
    product_url: raw.product_url,
    collab_commission_percentage: raw.collab_commission_percentage,
  };
}

/**
 * Price and discounted price stand in for each other. With a price of 20, a discounted price of 15
 * and a list price of 0.01, the reference is 20 and the percentage is worked out from 15 against
 * 20.
 */
function itemPrices(raw: WalmartDeal) {
  const price = raw.price ?? raw.discounted_price ?? undefined;
  const discounted = raw.discounted_price ?? price;
  const reference = raw.list_price && raw.list_price > 0.01 ? raw.list_price : price;
  // A percentage that was sent wins even when it is 0, as `??` passes over null and undefined
  // alone.
  const percentage =
    raw.discount_percentage ?? calculateDiscountPercentage({ new_price: discounted, list_price: reference });
  return { price, discounted, reference, percentage };
}

/** Retailers outside Amazon know no extra discount at checkout: what is sent as one is a coupon. */
function itemDiscounts(raw: WalmartDeal): DiscountKind[] {
  // Renaming before the set is made merges the two kinds: "extra_discount" and "coupon" together
  // give one "coupon".
  const kinds = new Set(textsOf(raw.discounts).map((kind) => (kind === 'extra_discount' ? 'coupon' : kind)));
  // Walmart cash above zero is enough for a coupon, and through it for `is_clip_coupon` on the
  // record.
  if (raw.has_coupon || (raw.walmart_cash?.amount ?? 0) > 0) kinds.add('coupon');
  return [...kinds];
}

function itemMerchantName(raw: WalmartDeal): string {
  // A custom deal without a brand name falls back to the platform's label, which is empty for an
  // unknown platform.
  return (raw.is_custom && raw.brand_name) || getItemPlatformLabel(raw.platform);
}
