import { useEffect } from 'react';
import { useStore } from 'zustand';

import { useTopDealsUnreadStore } from '@/stores/top-deals-unread-store';

import { topPicksBoard } from '../feed/topPicksBoard';
import { markTopDealsSeen } from '../feed/unreadTopDeals';
import type { TopDeals } from '../feed/useTopDeals';

const SEEN_AFTER_MS = 2000;

/** Two seconds on the tab make its top picks seen, also those that arrive while the shopper is here. */
export function useUnreadMarking({ feeds, getDeals }: TopDeals, isFocused: boolean): void {
  const topPicks = useStore(feeds.store, (all) => all.get(topPicksBoard())?.deals);
  const hasUnread = useTopDealsUnreadStore((state) => state.count > 0);

  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(() => markTopDealsSeen(getDeals(topPicksBoard())), SEEN_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isFocused, topPicks, hasUnread, getDeals]);
}
