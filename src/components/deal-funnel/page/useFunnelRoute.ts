import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';

import { useDeal, useSelectedDeal } from '@/stores/selected-deal-store';

import { readFunnelRoute } from './funnelRoute';
import { isRequestedDeal } from '../feed/funnelItems';

/**
 * How the page was opened: its route, in which `shown` is the deal that was on screen when the page was left, the deal
 * that was pressed last, and the list around that if it is the page's own. While the page is open, the pager names other
 * deals in the address, others are pressed on pages above, and nothing follows them.
 */
export function useFunnelRoute() {
  const route = readFunnelRoute(useLocalSearchParams());
  const { brandName, asin, dealHash, shown } = route;
  const address = `${brandName}/${asin}/${dealHash}`;
  const pressedDeal = useSelectedDeal();
  const { getFunnelContext } = useDeal();
  const open = () => ({
    address,
    shown,
    pressedDeal,
    context: isRequestedDeal(pressedDeal, asin, dealHash) ? getFunnelContext() : null,
  });
  const [opening, setOpening] = useState(open);
  // A link can lead the open page to another deal or brand, or back to its own deal. The pager always names a deal.
  if (opening.address !== address || (opening.shown && !shown)) setOpening(open());

  return {
    route: { ...route, shown: opening.shown },
    pressedDeal: opening.pressedDeal,
    context: opening.context,
    /** Begins with the page's own deal. */
    forgetShown: () => setOpening({ ...opening, shown: undefined }),
  };
}

export type FunnelOpening = ReturnType<typeof useFunnelRoute>;
