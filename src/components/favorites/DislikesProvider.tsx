import { type PropsWithChildren, useLayoutEffect, useState } from 'react';
import { useTranslations } from 'use-intl';

import { useAnalytics } from '@/hooks/useAnalytics';
import { useAuth } from '@/hooks/useAuth';
import { type Dislikes, DislikesContext } from '@/hooks/useDislikes';
import { useStableHandler } from '@/hooks/useStableHandler';
import type { DislikeContext } from '@korvanta/dislikes';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { loadDislikes, setDealHidden, setDislikesOwner } from './marks/accountDislikes';

/** Loads the hidden deals of whoever is signed in, and lets cards hide and restore deals. */
export function DislikesProvider({ children }: PropsWithChildren) {
  const { user, loading } = useAuth();
  const userId = user?.id;
  const errorText = useTranslations('contexts.dislikes.errors');
  const { track } = useAnalytics();

  const refreshDislikes = useStableHandler(() => loadDislikes({ errorText }));
  const setHidden = useStableHandler((hides: boolean, deal: ProductDeal, context: DislikeContext) =>
    setDealHidden({ track, errorText }, hides, deal, context),
  );
  const [dislikes] = useState<Dislikes>({
    dislike: (deal, context) => setHidden(true, deal, context),
    undislike: (deal, context) => setHidden(false, deal, context),
    refreshDislikes,
  });

  useLayoutEffect(() => {
    if (loading) return;
    setDislikesOwner(userId);
    void refreshDislikes();
  }, [loading, userId, refreshDislikes]);

  return <DislikesContext value={dislikes}>{children}</DislikesContext>;
}
