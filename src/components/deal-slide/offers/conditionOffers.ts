import { buildWalmartImpactLink } from '@/lib/deeplinking/impactLinks';
import { buildAmazonAffiliateUrl, getAffiliateMarket } from '@korvanta/utils/deals/affiliateMarket';
import type { ConditionOffer, ProductDeal } from '@korvanta/utils/deals/productDeal';

export const OFFER_CONDITION_ORDER = ['new', 'renewed'] as const;
export type OfferCondition = (typeof OFFER_CONDITION_ORDER)[number];
export const OFFER_CONDITION_LABEL_KEYS = { new: 'groupNew', renewed: 'groupRenewed' } as const;

const MOST_OFFERS = 10;

export const offerPrice = (offer: ConditionOffer): number => offer.discounted_price ?? 0;

/** Whatever is not plainly new counts as renewed. */
export const normalizeOfferCondition = (condition?: string | null): OfferCondition =>
  ['', 'new'].includes(condition?.trim().toLowerCase() ?? '') ? 'new' : 'renewed';

/** The cheapest offers of the product in the other condition. */
export function getOtherBuyingOptions(deal: ProductDeal): ConditionOffer[] {
  const own = normalizeOfferCondition(deal.condition);
  return (deal.condition_offers ?? [])
    .filter((offer) => offerPrice(offer) > 0 && normalizeOfferCondition(offer.condition) !== own)
    .sort((one, other) => offerPrice(one) - offerPrice(other))
    .slice(0, MOST_OFFERS);
}

export const groupOffersByCondition = (offers: readonly ConditionOffer[]) =>
  OFFER_CONDITION_ORDER.map((condition) => ({
    condition,
    offers: offers.filter((offer) => normalizeOfferCondition(offer.condition) === condition),
  })).filter((group) => group.offers.length > 0);

export const getSummaryOffer = (offers: readonly ConditionOffer[]): ConditionOffer | null =>
  offers.find((offer) => normalizeOfferCondition(offer.condition) === 'renewed') ?? offers[0] ?? null;

export const buildConditionOfferDeal = (deal: ProductDeal, offer: ConditionOffer): ProductDeal => ({
  ...deal,
  marketplace_id: offer.marketplace_id ?? deal.marketplace_id,
  currency: offer.currency ?? deal.currency,
  // Without an id of its own the link would fall back to the deal's hash, and open the other condition.
  asin: offer.product_id || offer.asin || '',
  deal_hash: offer.deal_hash ?? deal.deal_hash,
  product_url: offer.url ?? null,
  merchant_id: offer.merchant_id ?? '',
  new_price: offer.discounted_price ?? deal.new_price,
  title: offer.title || deal.title,
  image: offer.image || deal.image,
  is_custom: false,
});

export function resolveOfferUrl(deal: ProductDeal, offer: ConditionOffer, tag: string): string | null {
  if (getAffiliateMarket(deal) !== 'US' || getAffiliateMarket(offer) !== 'US') return null;
  if (deal.platform === 'walmart' && offer.product_id) return buildWalmartImpactLink(offer.product_id);
  return offer.asin ? buildAmazonAffiliateUrl(offer.asin, tag) : (offer.url ?? null);
}

/** An offer whose market cannot be told cannot be opened. */
export function canOpenOffer(deal: ProductDeal, offer: ConditionOffer): boolean {
  try {
    if (getAffiliateMarket(deal) !== 'US') return Boolean(offer.asin || offer.product_id);
    return Boolean(resolveOfferUrl(deal, offer, 'probe'));
  } catch {
    return false;
  }
}
