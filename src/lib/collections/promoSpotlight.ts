import type { PromoCodeSpotlight } from '@korvanta/api';
import type { ProductDeal } from '@korvanta/utils';

export const isPromoSpotlightCollection = (slug: string): boolean =>
  slug === 'top50_promo_codes' || slug === 'promo_codes_only';

export const isSpotlightActive = ({ startsAt, endsAt }: PromoCodeSpotlight, now = Date.now()): boolean =>
  Date.parse(startsAt) <= now && Date.parse(endsAt) > now;

/** The spotlight's deal first, marked as sponsored, and nowhere further down. */
export function pinPromoCodeSpotlight(
  deals: ProductDeal[],
  spotlight: PromoCodeSpotlight | null,
  now = Date.now(),
): ProductDeal[] {
  if (!spotlight || !isSpotlightActive(spotlight, now)) return deals;
  const { deal: pinned, id } = spotlight;
  const isPinned = ({ deal_hash, asin, platform }: ProductDeal) =>
    (!!deal_hash && deal_hash === pinned.deal_hash) ||
    (!!asin && asin === pinned.asin && platform === pinned.platform);
  return [
    { ...pinned, is_sponsored: true, promo_spotlight_id: id },
    ...deals.filter((deal) => !isPinned(deal)),
  ];
}
