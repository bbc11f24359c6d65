import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'zustand';

import { useBlockedStores } from '@/hooks/useDealPreferences';
import { visibleDeals } from '@/lib/deals/blockedStores';
import { topPicksSource } from '@/lib/deals/topPicksSource';
import { useTopDealsUnreadStore } from '@/stores/top-deals-unread-store';

import { topPicksBoard } from '../feed/topPicksBoard';
import { markTopDealsSeen } from '../feed/unreadTopDeals';
import type { TopDeals } from '../feed/useTopDeals';

const SEEN_AFTER_MS = 2000;

/**
 * Two seconds on the tab make its top picks seen, also those that arrive while the shopper is here. So are all that the
 * badge has counted: a list that stays for the day never gets the new ones.
 */
export function useUnreadMarking({ feeds, getDeals }: TopDeals, isFocused: boolean): void {
  const topPicks = useStore(feeds.store, (all) => all.get(topPicksBoard())?.deals);
  const hasUnread = useTopDealsUnreadStore((state) => state.count > 0);
  const blockedStores = useBlockedStores();

  const markSeen = useEffectEvent(() => {
    const counted = visibleDeals(topPicksSource.getKept()?.response.deals ?? [], blockedStores);
    markTopDealsSeen([...getDeals(topPicksBoard()), ...counted]);
  });

  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(() => markSeen(), SEEN_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isFocused, topPicks, hasUnread]);
}
