import type { FilterLocks } from '@korvanta/filter-locks';
import type { SpecialOffers } from '@korvanta/utils/deals/filterState';

/** The offers of a list that holds nothing but promo codes. */
export const PROMO_ONLY_OFFERS: SpecialOffers = {
  hasPromoCode: true,
  hasCoupon: false,
  hasLightningDeal: false,
  hasExtraDiscount: false,
  hasPriceDrop: false,
  hasBrandDeal: false,
  hasCommissionDeal: false,
  hasCreatorConnectionDeal: false,
  hasWalmartCash: false,
  hasSubscribeAndSave: true,
};

export const PROMO_ONLY_FILTER_LOCKS: FilterLocks = { specialOffers: true, store: true };
