import { useQuery } from '@tanstack/react-query';
import { createContext, useContext, useSyncExternalStore } from 'react';

import { capabilitiesQuery } from '@/lib/marketplace/capabilitiesQuery';
import { queryClient } from '@/lib/queryClient';
import {
  DEFAULT_MARKET,
  getMarketplaceCapabilities,
  getSelectedMarket,
  type Market,
  type MarketplaceCapabilities,
  subscribeMarket,
} from '@korvanta/marketplace';

/** Asks for the market's capabilities during the start, so that the first screen need not be drawn again for them. */
export const prefetchMarketplaceCapabilities = (): void =>
  void queryClient.prefetchQuery(capabilitiesQuery(getSelectedMarket()));

/** The market for pages that are rendered on a server, where no shopper has chosen one. */
export const ServerMarketContext = createContext<Market>(DEFAULT_MARKET);

export function useSelectedMarket(): Market {
  const serverMarket = useContext(ServerMarketContext);
  return useSyncExternalStore(subscribeMarket, getSelectedMarket, () => serverMarket);
}

const descriptorOf = ({ descriptor }: { descriptor: MarketplaceCapabilities }) => descriptor;

/**
 * What the selected market offers: what the app was built with until the backend has answered, then its
 * answer, which is renewed at most every ten minutes, when a screen that asks for it opens.
 */
export function useMarketplaceCapabilities(): MarketplaceCapabilities {
  const market = useSelectedMarket();
  const { data } = useQuery({ ...capabilitiesQuery(market), select: descriptorOf }, queryClient);
  return data ?? getMarketplaceCapabilities(market);
}

/** Whether the backend has been asked about a market, answer or no answer. */
export const hasMarketplaceAnswer = (market: Market): boolean =>
  queryClient.getQueryData(capabilitiesQuery(market).queryKey) !== undefined;

/** The same as `hasMarketplaceAnswer`, but the component is drawn again when it changes. It sends no request. */
export function useHasMarketplaceAnswer(market: Market): boolean {
  return useQuery({ ...capabilitiesQuery(market), enabled: false }, queryClient).isSuccess;
}
