import { copyAmazonFields, copyCatalogFields, copyCommonFields, copyPriceHistory } from './copiedFields';
import { isLightning, listOf, recordsOf, setAmazonExtras, setSharedExtras } from './dealFields';
import { catalogMoney } from './dealMoney';
import { toDealDate } from './dealTime';
import { normalizeAvailableSizes } from './productAttributes';
import type { MoneyContext, ProductDeal } from './productDeal';
import type { BackendDeal } from './rawDeals';

/** A deal of the main catalog as the app's record. */
export function transformBackendDealToProductDeal(raw: BackendDeal): ProductDeal {
  return backendDealToProductDeal(raw);
}

/** `parent` is the money of the deal that this one is a variant of. */
function backendDealToProductDeal(raw: BackendDeal, parent?: MoneyContext): ProductDeal {
  const money = catalogMoney(raw, parent);
  const asin = raw.asin ?? '';
  const title = raw.title ?? '';
  const referencePrice = catalogReferencePrice(raw);

  const deal: ProductDeal = {
    id: asin,
    asin,
    parent_asin: raw.parent_asin || null,
    smart_slug: raw.smart_slug || null,
    marketplace_id: money.marketplace_id,
    currency: money.currency,
    title,
    summarized_title: title,
    new_price: catalogPayPrice(raw),
    discounts: listOf(raw.discounts),
    codes: listOf(raw.codes),
    coupon_value: raw.coupon_value || '',
    is_clip_coupon: Boolean(raw.coupon_value),
    is_lightning: isLightning(raw.is_lightning_deal),
    quality_badges: listOf(raw.badges),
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
  };
  copyCommonFields(deal, raw);
  copyAmazonFields(deal, raw);
  copyCatalogFields(deal, raw);
  copyPriceHistory(deal, raw);
  setSharedExtras(deal, raw, money);
  setAmazonExtras(deal, raw);
  if (referencePrice !== undefined) {
    deal.retail_price = referencePrice;
    deal.list_price = referencePrice;
  }
  if (raw.is_brand_name !== undefined) deal.is_name_brand = raw.is_brand_name;
  if (raw.input_commission !== undefined) deal.commission = raw.input_commission;
  if (raw.variants?.length) {
    deal.variants = recordsOf(raw.variants).map((variant) => backendDealToProductDeal(variant, money));
  }
  return deal;
}

/** The price that a saving is measured against. A catalog that sends no list price at all has none. */
function catalogReferencePrice(raw: BackendDeal): number | null | undefined {
  const { list_price: listPrice, retail_price: retailPrice, price } = raw;
  if (listPrice === undefined || (listPrice ?? 0) >= 0.01) return listPrice;
  if (retailPrice && retailPrice > 0.01) return retailPrice;
  return price && price > 0.01 ? price : listPrice;
}

function catalogPayPrice(raw: BackendDeal): number {
  if (raw.pessimistic_discounted_price) return raw.pessimistic_discounted_price;
  return raw.discounted_price ?? (raw.price && raw.price > 0 ? raw.price : 0);
}

function timeText(value: string | Date | null | undefined): string {
  if (!(value instanceof Date)) return value ?? '';
  return Number.isNaN(value.getTime()) ? '' : value.toISOString();
}
