import { useEffect } from 'react';
import { useStore } from 'zustand';

import { TOP_PICKS_SLUG } from '@/lib/deals/topPicksSource';
import { useTopDealsUnreadStore } from '@/stores/top-deals-unread-store';

import { markTopDealsSeen } from '../feed/unreadTopDeals';
import type { TopDeals } from '../feed/useTopDeals';

const SEEN_AFTER_MS = 2000;

/** Two seconds on the tab make its top picks seen, also those that arrive while the shopper is here. */
export function useUnreadMarking({ feeds, getDeals }: TopDeals, isFocused: boolean): void {
  const topPicks = useStore(feeds.store, (all) => all.get(TOP_PICKS_SLUG)?.deals);
  const hasUnread = useTopDealsUnreadStore((state) => state.count > 0);

  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(() => markTopDealsSeen(getDeals(TOP_PICKS_SLUG)), SEEN_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isFocused, topPicks, hasUnread, getDeals]);
}
