import type { ProductDeal } from './productDeal';

type Price = 'new_price' | 'discounted_price' | 'price' | 'retail_price' | 'list_price' | 'sns_base_price';
type Discount =
  | 'discounts'
  | 'codes'
  | 'promo_code'
  | 'is_lightning'
  | 'is_clip_coupon'
  | 'list_price_savings_percentage'
  | 'price_drop_percentage'
  | 'sns_base_discount'
  | 'sns_coupon_value';

export type PricedDeal = Partial<Pick<ProductDeal, Price | 'percentage' | 'list_price_savings_percentage'>>;
export type DiscountedDeal = PricedDeal & Partial<Pick<ProductDeal, Discount>>;

const isAbove = (value: number | null | undefined, limit: number): value is number => (value ?? 0) > limit;

/** A deal that names no price is not free, and not 100 % off: nothing is said of its price. */
export const hasPrice = (deal: PricedDeal): boolean =>
  Number.isFinite(deal.new_price ?? deal.discounted_price ?? deal.price);

/** What the shopper pays: the price with Subscribe & Save when that is cheaper. */
export function getDiscountedPrice(deal: PricedDeal): number {
  const price = deal.new_price ?? deal.discounted_price ?? deal.price ?? 0;
  return isAbove(deal.sns_base_price, 0) && deal.sns_base_price < price ? deal.sns_base_price : price;
}

/** The price that the saving is measured against. */
export function getRetailPrice(deal: PricedDeal): number {
  const listed = deal.list_price ?? deal.retail_price;
  return isAbove(listed, 0) ? listed : (deal.retail_price ?? deal.price ?? 0);
}

/** In percent, not rounded. */
export function calculateDiscountPercentage(deal: PricedDeal): number {
  if (!hasPrice(deal)) return 0;
  const reference = getRetailPrice(deal);
  const price = getDiscountedPrice(deal);
  if (reference > 0 && reference > price) return ((reference - price) / reference) * 100;
  if (isAbove(deal.percentage, 0)) return deal.percentage;
  return isAbove(deal.list_price_savings_percentage, 0) ? deal.list_price_savings_percentage : 0;
}

/** Rounded to cents; never negative. */
export function getDealSavingsAmount(deal: PricedDeal): number {
  if (!hasPrice(deal)) return 0;
  return Math.max(0, Math.round((getRetailPrice(deal) - getDiscountedPrice(deal)) * 100) / 100);
}

export function shouldShowCrossedOffPrice(deal: PricedDeal, hide = false): boolean {
  return !hide && hasPrice(deal) && getDiscountedPrice(deal) < getRetailPrice(deal);
}

const PROMO_KINDS = ['affiliate_promo', 'page_promo', 'manual_promo'];

/** The ways in which the deal's discount is claimed. */
export function getDiscountTypes(deal: DiscountedDeal) {
  const kinds = deal.discounts ?? [];
  return {
    hasPromoCode: kinds.some((kind) => PROMO_KINDS.includes(kind)),
    hasCoupon: kinds.includes('coupon'),
    hasLightning: kinds.includes('lightning_deal'),
    hasExtraDiscount: kinds.includes('extra_discount'),
    hasPriceDrop: isAbove(deal.list_price_savings_percentage, 0),
    hasSubscribe: Boolean(deal.sns_coupon_value || deal.sns_base_discount),
  };
}

/** Whether anything at all speaks of a discount. */
export function hasActiveDiscount(deal: DiscountedDeal): boolean {
  return Boolean(
    shouldShowCrossedOffPrice(deal) ||
    deal.discounts?.length ||
    deal.codes?.length ||
    deal.promo_code ||
    deal.is_lightning ||
    deal.is_clip_coupon ||
    isAbove(deal.list_price_savings_percentage, 0) ||
    isAbove(deal.price_drop_percentage, 0) ||
    getDiscountTypes(deal).hasSubscribe,
  );
}

/** One headline for the discount. Cards show the badge plan instead. */
export function getDealTypeBadge(deal: DiscountedDeal): { id: string; text: string; color: string } | null {
  const types = getDiscountTypes(deal);
  if (types.hasLightning) return { id: 'lightning', text: 'LIGHTNING DEAL', color: 'text-amber-500' };
  if (types.hasCoupon) return { id: 'coupon', text: 'COUPON', color: 'text-blue-600' };
  if (types.hasPromoCode) return { id: 'promo-code', text: 'PROMO CODE', color: 'text-emerald-500' };
  if (types.hasSubscribe) return { id: 'subscribe', text: 'SUBSCRIBE', color: 'text-purple-500' };
  return null;
}
