import { formatPriceBound } from '../currency';
import { type FilterState, NO_MAXIMUM_PRICE } from './filterState';

/** "$100"; for "no maximum" the end of the scale, "$999+". */
export const maximumPriceText = (maximum: number, currency?: string | null, locale?: string): string =>
  formatPriceBound(maximum, currency, locale) + (maximum === NO_MAXIMUM_PRICE ? '+' : '');

/** "$25-$100". From beyond the end of the scale, where "no maximum" would be the smaller number: "$1500+". */
export function priceRangeText(
  [minimum, maximum]: FilterState['priceRange'],
  separator: string,
  currency?: string,
  locale?: string,
  maximumText = formatPriceBound,
): string {
  const from = formatPriceBound(minimum, currency, locale);
  if (maximum === NO_MAXIMUM_PRICE && minimum >= maximum) return `${from}+`;
  return from + separator + maximumText(maximum, currency, locale);
}
