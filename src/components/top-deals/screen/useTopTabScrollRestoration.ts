import { useEffect } from 'react';

import { useFocusedAppActivity } from '@/hooks/useFocusedAppActivity';
import { useStableHandler } from '@/hooks/useStableHandler';

import type { TopTabState } from './TopTabState';
import type { TopDeals } from '../feed/useTopDeals';

/** Refreshes the collection on screen when the app or the network is back, and keeps the shopper's place. */
export function useTopTabScrollRestoration(tab: TopDeals, state: TopTabState, hasRoutingRequest: boolean) {
  // In one step, so that there is never a restoration left over to take the shopper from a link's deal.
  const restore = useStableHandler(() => {
    const stored = hasRoutingRequest ? null : state.stored.getScrollPosition();
    if (!stored || !tab.categories.some(({ slug }) => slug === stored.categorySlug)) return;
    const { categorySlug: slug, verticalIndex: row, dealAsin: asin, dealHash: deal_hash } = stored;
    // A place of this visit is newer than any that is stored, and its list stays on it by itself.
    if (!state.placeOf(slug)) {
      state.setPlace(slug, { row, deal: { asin, deal_hash } });
      state.listOf(slug)?.returnToPlace();
    }
    if (slug !== tab.selectedCategory) void tab.handleCategorySelect(slug, 'restore_scroll');
  });

  useFocusedAppActivity(async (event) => {
    if (event.type !== 'foreground' && !(event.type === 'network' && event.isOnline)) return;
    if (tab.categories.length === 0) return tab.retryCollections();
    const slug = tab.selectedCategory;
    if (await tab.feeds.refresh(slug, () => state.placeOf(slug)?.lastSeen)) restore();
  });

  useEffect(() => state.stored.cancelSave, [state]);
}
