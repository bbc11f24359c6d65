import { useEffect, useEffectEvent } from 'react';

import { useFocusedAppActivity } from '@/hooks/useFocusedAppActivity';
import { useStableHandler } from '@/hooks/useStableHandler';
import { topPicksSource } from '@/lib/deals/topPicksSource';

import type { TopTabState } from './TopTabState';
import { topPicksBoard } from '../feed/topPicksBoard';
import type { TopDeals } from '../feed/useTopDeals';

/** Refreshes the collection on screen when the app or the network is back, and keeps the shopper's place. */
export function useTopTabScrollRestoration(tab: TopDeals, state: TopTabState, hasRoutingRequest: boolean) {
  // In one step, so that there is never a restoration left over to take the shopper from a link's deal.
  const restore = useStableHandler(() => {
    const stored = hasRoutingRequest ? null : state.stored.getScrollPosition();
    if (!stored || !tab.categories.some(({ slug }) => slug === stored.categorySlug)) return;
    state.returnTo(stored);
    const slug = stored.categorySlug;
    if (slug !== tab.selectedCategory) void tab.handleCategorySelect(slug, 'restore_scroll');
  });

  const refresh = (slug: string) =>
    tab.feeds.refresh(
      slug,
      () => new Promise((resolve) => state.whenAtRest(() => resolve(state.placeOf(slug)?.lastSeen))),
    );

  useFocusedAppActivity(async (event) => {
    if (event.type !== 'foreground' && !(event.type === 'network' && event.isOnline)) return;
    if (tab.lacksList) void tab.retryCollections();
    if (tab.categories.length > 0 && (await refresh(tab.selectedCategory))) restore();
  });

  const renewAgedPage = useEffectEvent(() => {
    const kept = topPicksSource.getKept();
    if (kept && !topPicksSource.isFresh(kept)) void refresh(topPicksBoard());
  });
  useEffect(() => renewAgedPage(), []);

  useEffect(() => state.stored.cancelSave, [state]);
}
