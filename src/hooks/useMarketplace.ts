import { createContext, useContext, useEffect, useSyncExternalStore } from 'react';

import { apiClient, fetchMarketplaceCapabilities } from '@korvanta/api';
import {
  DEFAULT_MARKET,
  getMarketplaceCapabilities,
  getSelectedMarket,
  type Market,
  type MarketplaceCapabilities,
  subscribeMarket,
} from '@korvanta/marketplace';

const LIFETIME_MS = 10 * 60 * 1000;

interface Answer {
  descriptor: MarketplaceCapabilities;
  /** When the backend last gave it; never, for what the app was built with. */
  at?: number;
}

const answers = new Map<Market, Answer>();
const fetches = new Map<Market, Promise<void>>();
const listeners = new Set<() => void>();

function subscribeAnswers(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

function isFresh({ at }: Answer): boolean {
  const age = Date.now() - (at ?? -Infinity);
  return age >= 0 && age < LIFETIME_MS;
}

/** A backend that doesn't answer leaves what is known as it is, and is asked again by the next screen. */
async function fetchAnswer(market: Market): Promise<void> {
  const descriptor = await fetchMarketplaceCapabilities(apiClient, market);
  fetches.delete(market);
  const isLive = descriptor !== getMarketplaceCapabilities(market);
  if (!isLive && answers.has(market)) return;
  answers.set(market, isLive ? { descriptor, at: Date.now() } : { descriptor });
  for (const listener of [...listeners]) listener();
}

function refresh(market: Market): void {
  const answer = answers.get(market);
  if (fetches.has(market) || (answer && isFresh(answer))) return;
  fetches.set(market, fetchAnswer(market));
}

/** The market where no live one can be asked for, as when a page is drawn ahead on a server. */
export const ServerMarketContext = createContext<Market>(DEFAULT_MARKET);

export function useSelectedMarket(): Market {
  const serverMarket = useContext(ServerMarketContext);
  return useSyncExternalStore(subscribeMarket, getSelectedMarket, () => serverMarket);
}

/**
 * What the selected market offers: what the app was built with until the backend has answered, then its
 * answer, which is renewed at most every ten minutes, when a screen that asks for it opens.
 */
export function useMarketplaceCapabilities(): MarketplaceCapabilities {
  const market = useSelectedMarket();
  const readAnswer = () => answers.get(market);
  const answer = useSyncExternalStore(subscribeAnswers, readAnswer, readAnswer);
  useEffect(() => refresh(market), [market]);
  return answer?.descriptor ?? getMarketplaceCapabilities(market);
}

/** Whether the backend has been asked about a market, answer or no answer. */
export const hasMarketplaceAnswer = (market: Market): boolean => answers.has(market);

/** The same for screens, which are drawn again when it changes. */
export function useHasMarketplaceAnswer(market: Market): boolean {
  const read = () => hasMarketplaceAnswer(market);
  return useSyncExternalStore(subscribeAnswers, read, read);
}
