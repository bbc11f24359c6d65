import { formatPriceBound } from '../currency';
import { type FilterState, NO_MAXIMUM_PRICE } from './filterState';

/** "$25-$100". From beyond the end of the scale, where "no maximum" would be the smaller number: "$1500+". */
export function priceRangeText(
  [minimum, maximum]: FilterState['priceRange'],
  separator: string,
  currency?: string,
  locale?: string,
): string {
  const from = formatPriceBound(minimum, currency, locale);
  if (maximum === NO_MAXIMUM_PRICE && minimum >= maximum) return `${from}+`;
  return from + separator + formatPriceBound(maximum, currency, locale);
}
