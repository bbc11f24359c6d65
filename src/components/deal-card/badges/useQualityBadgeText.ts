import { useLocale } from 'use-intl';

import type { QualityBadge } from '@korvanta/constants/badges';
import { formatCurrency } from '@korvanta/utils/currency';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { useBadgeTexts } from './useBadgeTexts';

interface BadgeFigures extends Partial<
  Pick<ProductDeal, 'bought_past_month' | 'today_top_deals_position' | 'currency'>
> {
  walmart_cash?: { amount?: number | null };
}

/** What a quality badge says where it holds a figure of the deal. Without one it goes by its name. */
export function useQualityBadgeText(deal: BadgeFigures, formatCount: (count: number) => string) {
  const t = useBadgeTexts();
  const locale = useLocale();
  const { bought_past_month: bought, today_top_deals_position: position, walmart_cash: cash } = deal;

  return (type: QualityBadge, isShort = false): string | undefined => {
    if (type === 'bought_past_month' && bought) {
      return t('boughtLastMonthCountShort', { count: formatCount(bought) });
    }
    if (type === 'top_deals_position' && position) {
      return t(isShort ? 'topDealsPositionShort' : 'topDealsPosition', { position });
    }
    if (type === 'walmart_cash' && cash?.amount) {
      return t('walmartCashAmount', { amount: formatCurrency(cash.amount, deal.currency, locale) });
    }
  };
}
