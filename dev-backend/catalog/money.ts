import { getMarketplaceCapabilities, type Market } from '@korvanta/marketplace';

/** What a US price is multiplied with to look right in another market. */
const FACTORS: Record<Market, number> = {
  US: 1,
  CA: 1.35,
  UK: 0.82,
  DE: 0.95,
  FR: 0.97,
  IT: 0.96,
  ES: 0.94,
  AU: 1.5,
  JP: 150,
  SA: 3.75,
  SG: 1.34,
};

/** A price as shops write it: ending in .99, or in 80 where there are no cents. */
export function marketPrice(usPrice: number, market: Market): number {
  const price = usPrice * FACTORS[market];
  return market === 'JP'
    ? Math.max(1, Math.round(price / 100)) * 100 - 20
    : Math.max(1, Math.round(price)) - 0.01;
}

export const cents = (amount: number): number => Math.round(amount * 100) / 100;

/** Outside the US the app refuses a catalog answer that does not say which market it is for. */
export function moneyOf(market: Market): { currency: string; marketplace_id: string } {
  const { currency, marketplace_id } = getMarketplaceCapabilities(market);
  return { currency, marketplace_id };
}

/** A title such as "Under $5" with the market's own sign. */
export function inMoneyOf(market: Market, title: string): string {
  const { currency } = moneyOf(market);
  const money = new Intl.NumberFormat('en', {
    style: 'currency',
    currency,
    currencyDisplay: 'narrowSymbol',
    maximumFractionDigits: 0,
  });
  return title.replace(/\$(\d+)/g, (_, amount) => money.format(Number(amount)));
}

const smallCoupons: Partial<Record<Market, string>> = {};

/** A coupon over a fixed amount; written once for each market, as thousands of deals carry it. */
export const smallCoupon = (market: Market): string =>
  (smallCoupons[market] ??= inMoneyOf(market, market === 'JP' ? '$500' : '$5'));
