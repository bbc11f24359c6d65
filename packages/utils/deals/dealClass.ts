import { isWalmartDeal, type RetailerDeal } from './dealRetailer';
import type { ProductDeal } from './productDeal';

/** By which steps at the retailer a deal is claimed. */
export type DealClass =
  | 'walmartCash'
  | 'walmartExtraSavings'
  | 'walmartRegular'
  | 'lightningPromo'
  | 'lightningOnly'
  | 'snsCouponPromo'
  | 'snsCoupon'
  | 'snsPromo'
  | 'snsOnly'
  | 'couponPromo'
  | 'couponOnly'
  | 'promoOnly'
  | 'regularDeal';

/** The classes whose guide ends with pasting a promo code. */
export const PROMO_CODE_JOURNEY_CLASSES: readonly DealClass[] = [
  'promoOnly',
  'couponPromo',
  'snsPromo',
  'snsCouponPromo',
  'lightningPromo',
];

export const isPromoCodeJourney = (dealClass: DealClass): boolean =>
  PROMO_CODE_JOURNEY_CLASSES.includes(dealClass);

export type ClaimedDeal = NonNullable<RetailerDeal> &
  Partial<
    Pick<
      ProductDeal,
      'codes' | 'is_clip_coupon' | 'is_lightning' | 'sns_base_discount' | 'sns_coupon_value' | 'walmart_cash'
    >
  >;

/** A lightning deal goes before Subscribe & Save, and that before a coupon. */
export function classifyDeal(deal: ClaimedDeal): DealClass {
  const hasCoupon = Boolean(deal.is_clip_coupon);
  if (isWalmartDeal(deal)) {
    if ((deal.walmart_cash?.amount ?? 0) > 0) return 'walmartCash';
    return hasCoupon ? 'walmartExtraSavings' : 'walmartRegular';
  }
  const hasCodes = (deal.codes ?? []).some((code) => code.trim() !== '');
  if (deal.is_lightning) return hasCodes ? 'lightningPromo' : 'lightningOnly';
  if (deal.sns_coupon_value) return hasCodes ? 'snsCouponPromo' : 'snsCoupon';
  if (deal.sns_base_discount) return hasCodes ? 'snsPromo' : 'snsOnly';
  if (hasCoupon) return hasCodes ? 'couponPromo' : 'couponOnly';
  return hasCodes ? 'promoOnly' : 'regularDeal';
}
