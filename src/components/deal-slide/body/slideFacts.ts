import { selectProductEditorials } from '@/components/deal-card/editorials';
import { isDealExpired } from '@korvanta/utils/deals/dealExpiry';
import { getDiscountedPrice, hasPrice } from '@korvanta/utils/deals/dealPricing';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

export const hasEnded = (deal: ProductDeal): boolean =>
  Boolean(deal.isExpired) || isDealExpired(deal.expired_at);

export const hasArticles = (deal: ProductDeal): boolean =>
  selectProductEditorials(deal.editorials).length > 0;

/** The one code that a slide offers. */
export const firstPromoCode = (deal: ProductDeal): string | undefined =>
  [...(deal.codes ?? []), deal.promo_code].find((code) => code?.trim()) ?? undefined;

export const picturesOf = ({ image_ids, image }: ProductDeal): readonly string[] =>
  image_ids?.length ? image_ids : image ? [image] : [];

export function pricesOf(deal: ProductDeal) {
  if (!hasPrice(deal)) return { price: undefined, reference: 0, isReduced: false, percentage: 0 };
  const price = Math.max(0, getDiscountedPrice(deal));
  const reference = deal.list_price || deal.retail_price || deal.price || 0;
  const isReduced = reference > price;
  return {
    price,
    reference,
    isReduced,
    percentage: isReduced ? Math.round((1 - price / reference) * 100) : 0,
  };
}

/** 1999 sold reads "1.9k": never more than there were. */
export function formatSoldCount(count: number): string {
  if (!Number.isFinite(count)) return '0';
  return count < 1000 ? String(count) : `${Math.floor(count / 100) / 10}k`;
}
