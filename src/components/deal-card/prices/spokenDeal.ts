import { formatPrice } from '@korvanta/utils/currency';

/** What a screen reader says for a card or row. */
export function spokenDeal(
  title: string,
  price: number | undefined,
  currency: string,
  locale: string,
): string {
  return price === undefined ? title : `${title}, ${formatPrice(price, currency, locale)}`;
}
