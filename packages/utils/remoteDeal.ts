import { copyAmazonFields, copyCommonFields } from './copiedFields';
import { isLightning, listOf, recordsOf, setAmazonExtras, setSharedExtras } from './dealFields';
import { catalogMoney } from './dealMoney';
import { toDealDate } from './dealTime';
import { normalizeAvailableSizes } from './productAttributes';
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
  copyCommonFields(deal, raw);
  copyAmazonFields(deal, raw);
  setSharedExtras(deal, raw, money);
  setAmazonExtras(deal, raw);
  if (raw.is_custom !== undefined) deal.is_custom = raw.is_custom;
  if (raw.product_url !== undefined) deal.product_url = raw.product_url;
  if (raw.list_price !== undefined) deal.list_price = raw.list_price;
  if (raw.commission !== undefined) deal.commission = raw.commission;
  if (raw.external_provider_commission !== undefined)
    deal.external_provider_commission = raw.external_provider_commission;
  if (raw.external_provider_owed_per_sale !== undefined)
    deal.external_provider_owed_per_sale = raw.external_provider_owed_per_sale;
  if (raw.price !== undefined) deal.retail_price = raw.price;
  if (payPrice !== undefined) {
    deal.new_price = payPrice;
    deal.discounted_price = payPrice;
  }
  if (raw.created_at !== undefined) deal.added_at = raw.created_at;
  if (raw.variants?.length) {
    deal.variants = recordsOf(raw.variants).map((variant) => remoteDealToProductDeal(variant, money));
  }
  return deal;
}
