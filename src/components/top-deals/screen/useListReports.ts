import { useEffect, useEffectEvent } from 'react';

import { useAnalytics } from '@/hooks/useAnalytics';
import { useStableHandler } from '@/hooks/useStableHandler';
import { dealVisibilityTracking } from '@korvanta/utils/deals/dealVisibility';

import type { TopTabState } from './TopTabState';
import { useDealDwellTracking } from './useDealDwellTracking';
import type { DealsListRow } from '../dealsListRows';
import { evaluateNotificationDisplay, reportDisplayVerdict } from '../routing/displayVerdict';

/** Follows the row on screen: as the shopper's place, for the time it is seen, and as the end of a link. */
export function useListReports(state: TopTabState, selectedSlug: string, isFocused: boolean) {
  const { track } = useAnalytics();
  const markDealVisible = useDealDwellTracking(selectedSlug, isFocused);

  // Back in front, the deal on screen is reported anew, and its time runs again.
  const returnToPlace = useEffectEvent(() => state.listOf(selectedSlug)?.returnToPlace());
  useEffect(() => {
    if (isFocused) returnToPlace();
  }, [isFocused]);

  return useStableHandler(({ item, row, slug }: { item: DealsListRow; row: number; slug: string }) => {
    if (!isFocused || slug !== selectedSlug) return;
    const seen = item._type === 'deal' ? item : undefined;
    const shown = seen ? [{ deal: seen.deal, index: row }] : [];
    dealVisibilityTracking.markVisibleBatch(shown.map(({ deal }) => deal.asin));
    markDealVisible(seen && { ...seen, slug });

    const pending = state.pendingDeal;
    if (pending?.slug === slug) {
      const verdict = evaluateNotificationDisplay(pending, shown, Boolean(state.endRouting));
      if (verdict.kind === 'wait') return;
      state.setPendingDeal(undefined);
      reportDisplayVerdict(verdict, pending, { deal: seen?.deal, index: row }, track);
    }
    state.setPlace(slug, { row, deal: seen?.deal, lastSeen: seen?.deal ?? state.placeOf(slug)?.lastSeen });
    if (seen?.deal.asin) state.savePlace(slug);
  });
}
