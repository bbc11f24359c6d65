import { useTranslations } from 'use-intl';

export const useBadgeTexts = () => useTranslations('components.deals.productCard.badges');
