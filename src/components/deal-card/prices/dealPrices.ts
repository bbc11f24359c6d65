import {
  calculateDiscountPercentage,
  getDiscountedPrice,
  getRetailPrice,
  hasPrice,
  type PricedDeal,
} from '@korvanta/utils/deals/dealPricing';

/** What is drawn of a deal's prices; each is absent where it is not shown. */
export interface ShownPrices {
  price?: number;
  crossedOffPrice?: number;
  percentage?: number;
}

export function cardPrices(deal: PricedDeal, isExpired = false): ShownPrices {
  if (!hasPrice(deal)) return {};
  const price = getDiscountedPrice(deal);
  const reference = getRetailPrice(deal);
  const percentage = calculateDiscountPercentage(deal);
  return {
    price: price > 0 || (price === 0 && reference > 0) ? price : undefined,
    crossedOffPrice: !isExpired && reference > Math.max(price, 0) ? reference : undefined,
    percentage: percentage > 1 ? percentage : undefined,
  };
}

/** Unlike the card, a row looks past a reference price of 0, and shows a discount that rounds to 1 %. */
export function rowPrices(deal: PricedDeal): ShownPrices {
  if (!hasPrice(deal)) return {};
  const price = Math.max(0, getDiscountedPrice(deal));
  const reference = deal.list_price || deal.retail_price || deal.price || 0;
  const percentage = Math.round(calculateDiscountPercentage(deal));
  return {
    price,
    crossedOffPrice: reference > price ? reference : undefined,
    percentage: percentage > 0 ? percentage : undefined,
  };
}
