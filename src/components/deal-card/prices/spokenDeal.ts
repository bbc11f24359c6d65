import type { useTranslations } from 'use-intl';

import { formatPrice } from '@korvanta/utils/currency';

import type { ShownPrices } from './dealPrices';

/** What a screen reader says for a card or row: "Kettle, $27.00, was $45.00". */
export function spokenDeal(
  title: string,
  { price, crossedOffPrice }: ShownPrices,
  currency: string,
  locale: string,
  t: ReturnType<typeof useTranslations<'common'>>,
): string {
  if (price === undefined) return title;
  const spokenPrice = formatPrice(price, currency, locale);
  if (crossedOffPrice === undefined) return `${title}, ${spokenPrice}`;
  const reference = formatPrice(crossedOffPrice, currency, locale);
  return `${title}, ${t('reducedPrice', { price: spokenPrice, reference })}`;
}
