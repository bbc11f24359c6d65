import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

import { flushSearchSeenDepth, recordSearchResultSeen } from '@/lib/search/searchSeenDepth';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

const SEEN_AFTER_MS = 1_000;
/** The second is counted here, so the list tells at once. */
const viewabilityConfig = { itemVisiblePercentThreshold: 100, minimumViewTime: 0 };

/** Another search may bring the same deal to the same place. */
const keyOf = (deal: ProductDeal) => `${deal.ranking_signals?.search_id}:${deal.deal_hash}`;

function createWatch() {
  let visible = new Map<string, ProductDeal>();
  const timers = new Map<string, ReturnType<typeof setTimeout>>();
  let isPaused = false;

  function keepTime() {
    for (const [key, timer] of timers) {
      if (visible.has(key) && !isPaused) continue;
      clearTimeout(timer);
      timers.delete(key);
    }
    for (const [key, deal] of visible) {
      if (isPaused || timers.has(key)) continue;
      timers.set(
        key,
        setTimeout(() => recordSearchResultSeen(deal), SEEN_AFTER_MS),
      );
    }
  }

  return {
    show(deals: ProductDeal[]) {
      visible = new Map(deals.filter((deal) => deal.deal_hash).map((deal) => [keyOf(deal), deal]));
      keepTime();
    },
    setPaused(paused: boolean) {
      isPaused = paused;
      keepTime();
    },
  };
}

/** For the `viewabilityConfigCallbackPairs` of a list of results: reports those that were fully visible for a second. */
export function useSearchSeenDepth<Row>(dealOf: (row: Row) => ProductDeal | undefined) {
  const [watch] = useState(createWatch);

  useEffect(() => {
    watch.setPaused(false);
    const appState = AppState.addEventListener('change', (state) => {
      watch.setPaused(state !== 'active');
      if (state !== 'active') void flushSearchSeenDepth();
    });
    return () => {
      appState.remove();
      watch.setPaused(true);
    };
  }, [watch]);

  // Not by what has changed: of a place that was left, the list names whichever row stands there now.
  const onViewableItemsChanged = ({ viewableItems }: { viewableItems: { item?: Row }[] }) =>
    watch.show(viewableItems.flatMap(({ item }) => (item && dealOf(item)) ?? []));
  return [{ viewabilityConfig, onViewableItemsChanged }];
}
