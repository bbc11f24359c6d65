import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';

import { type FunnelRoute, readFunnelRoute } from './funnelRoute';

/**
 * The page's route, in which `shown` is the deal that was on screen when the page was left, and a way to forget it. While
 * the page is open, the pager changes that name in the address, and nothing follows it.
 */
export function useFunnelRoute(): [route: FunnelRoute, forgetShown: () => void] {
  const route = readFunnelRoute(useLocalSearchParams());
  const address = `${route.asin}/${route.dealHash}`;
  const [opening, setOpening] = useState({ address, shown: route.shown });
  // A link can lead the open page to another deal.
  if (opening.address !== address) setOpening({ address, shown: route.shown });
  return [{ ...route, shown: opening.shown }, () => setOpening({ address, shown: undefined })];
}
