import { useTranslations } from 'use-intl';

import { showToast } from '@/components/design-system/toast';
import { useAnalyticsSource } from '@/hooks/useAnalyticsSource';
import { useAuth } from '@/hooks/useAuth';
import { useDislikes } from '@/hooks/useDislikes';
import { useAuthSheetStore } from '@/stores/auth-sheet-store';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

const UNDO_MS = 5000;

/** "Not interested", with a moment to take it back. */
export function useHideDeal() {
  const t = useTranslations('components.deals.productCard.notInterested');
  const errors = useTranslations('contexts.dislikes.errors');
  const { user } = useAuth();
  const route = useAnalyticsSource();
  const dislikes = useDislikes();

  return async (deal: ProductDeal, position?: number) => {
    if (!user) return useAuthSheetStore.getState().presentAuthSheet('register');
    const context = {
      source: route.getCurrentSource(),
      sourcePathBreakdown: route.getCurrentSourcePathBreakdown(),
      position,
      exploreVariant: deal.explore_variant,
    };
    const hidden = dislikes.dislike(deal, context);
    const undo = async () => {
      // The undo must not overtake what it undoes.
      await hidden;
      if (!(await dislikes.undislike(deal, context))) showToast(errors('undislikeFailed'), { tone: 'error' });
    };
    showToast(t('toast'), { duration: UNDO_MS, action: { label: t('undo'), onPress: undo } });
    if (!(await hidden)) showToast(errors('dislikeFailed'), { tone: 'error' });
  };
}
