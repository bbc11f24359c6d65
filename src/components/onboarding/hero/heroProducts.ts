import { useLocale, useTranslations } from 'use-intl';

import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { formatPrice } from '@korvanta/utils/currency';

/** Every market shows the same amounts, in its own currency. */
export const HERO_PRODUCTS = [
  {
    key: 'earbuds',
    image: require('../../../../assets/images/onboarding/top-deal-earbuds.png'),
    price: 24.99,
    listPrice: 79.99,
  },
  {
    key: 'airFryer',
    image: require('../../../../assets/images/onboarding/top-deal-air-fryer.png'),
    price: 44.99,
    listPrice: 99.99,
  },
  {
    key: 'sheets',
    image: require('../../../../assets/images/onboarding/top-deal-sheets.png'),
    price: 29.99,
    listPrice: 69.99,
  },
] as const;

export type HeroProduct = (typeof HERO_PRODUCTS)[number];

export function useProductTexts({ key, price, listPrice }: HeroProduct) {
  const t = useTranslations('components.tutorialBottomSheet.slides.features');
  const locale = useLocale();
  const { currency } = useMarketplaceCapabilities();
  return {
    name: t(`heroProducts.${key}`),
    price: formatPrice(price, currency, locale),
    listPrice: formatPrice(listPrice, currency, locale),
    discount: t('heroOff', { percent: Math.round((1 - price / listPrice) * 100) }),
  };
}
