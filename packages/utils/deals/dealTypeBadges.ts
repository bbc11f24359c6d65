import { DealTypeBadge } from '@korvanta/constants/badges';
import { LOG_CONTEXTS, logger } from '@korvanta/utils/logger';

import { getBadgeConfig, sortBadgesByPriority } from './badgeConfigs';

/** The badge of each kind of discount that the catalog names. */
export const DISCOUNT_TYPE_MAPPING: Readonly<Record<string, DealTypeBadge>> = {
  lightning_deal: DealTypeBadge.LIGHTNING_DEAL,
  coupon: DealTypeBadge.COUPON,
  promo_code: DealTypeBadge.PROMO_CODE,
  affiliate_promo: DealTypeBadge.PROMO_CODE,
  page_promo: DealTypeBadge.PROMO_CODE,
  manual_promo: DealTypeBadge.PROMO_CODE,
  extra_discount: DealTypeBadge.EXTRA_DISCOUNT,
  price_drop: DealTypeBadge.PRICE_DROP,
};

export function getDealTypeBadgeFromDiscount(kind: string): DealTypeBadge | undefined {
  return Object.hasOwn(DISCOUNT_TYPE_MAPPING, kind) ? DISCOUNT_TYPE_MAPPING[kind] : undefined;
}

export interface DealTypeBadgeInput {
  discounts?: readonly string[];
  isBrandDeal: boolean;
  isSubscribeAndSave: boolean;
  listPriceSavingsPercentage?: number;
  priceDropPercentage?: number;
  promoCode?: string | null;
  codes?: readonly string[];
}

/** How the deal's discount is claimed, most telling first. */
export function getApplicableDealTypeBadges({
  discounts = [],
  isBrandDeal,
  isSubscribeAndSave,
  listPriceSavingsPercentage = 0,
  priceDropPercentage = 0,
  promoCode,
  codes = [],
}: DealTypeBadgeInput): DealTypeBadge[] {
  const badges = new Set<DealTypeBadge>();
  for (const kind of discounts) {
    const badge = getDealTypeBadgeFromDiscount(kind);
    if (badge) badges.add(badge);
    else if (kind) warnOfUnknownKind(kind);
  }
  if (promoCode || codes.length > 0) badges.add(DealTypeBadge.PROMO_CODE);
  if (isBrandDeal) badges.add(DealTypeBadge.BRAND_DEAL);
  if (isSubscribeAndSave) badges.add(DealTypeBadge.SUBSCRIBE_AND_SAVE);

  const tellsDiscount = [...badges].some((badge) => getBadgeConfig(badge)?.suppressesPriceDrop);
  if (!tellsDiscount && (listPriceSavingsPercentage > 0 || priceDropPercentage > 0)) {
    badges.add(DealTypeBadge.PRICE_DROP);
  }
  return sortBadgesByPriority([...badges]);
}

function warnOfUnknownKind(kind: string) {
  logger.warn(
    { context: LOG_CONTEXTS.DEALS },
    `[getApplicableDealTypeBadges] Unknown discount type: ${kind}\n` +
      `  Available mappings: ${Object.keys(DISCOUNT_TYPE_MAPPING).join(', ')}`,
  );
}
