import { visibleDeals } from '@/lib/deals/blockedStores';
import { useTopDealsUnreadStore } from '@/stores/top-deals-unread-store';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

/** A shorter list is still being put together, and cannot tell later which deals are new. */
const ENOUGH_TO_START_FROM = 30;

export const topDealsKey = (deal: ProductDeal): string | null => deal.deal_hash || deal.asin || null;

const keysOf = (deals: readonly ProductDeal[]) => deals.flatMap((deal) => topDealsKey(deal) ?? []);

export function markTopDealsSeen(deals: readonly ProductDeal[]): void {
  const keys = keysOf(deals);
  if (keys.length > 0) useTopDealsUnreadStore.getState().markSeen(keys);
}

/** Counts the top picks that the tab would show and the shopper has not seen. On a new phone nothing is new. */
export function countUnread(topPicks: ProductDeal[], blockedStores: readonly string[]): void {
  const { seenHashes, setCount } = useTopDealsUnreadStore.getState();
  if (seenHashes.size > 0) {
    setCount(keysOf(visibleDeals(topPicks, blockedStores)).filter((key) => !seenHashes.has(key)).length);
  } else if (keysOf(topPicks).length >= ENOUGH_TO_START_FROM) {
    markTopDealsSeen(topPicks);
  }
}
