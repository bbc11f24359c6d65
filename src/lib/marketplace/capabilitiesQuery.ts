import { queryOptions } from '@tanstack/react-query';

import { apiClient, fetchMarketplaceCapabilities } from '@korvanta/api';
import { getMarketplaceCapabilities, type Market, type MarketplaceCapabilities } from '@korvanta/marketplace';

const LIFETIME_MS = 10 * 60 * 1000;

interface Answer {
  descriptor: MarketplaceCapabilities;
  /** False when the backend did not answer the last time; the next screen then asks again. */
  isLive: boolean;
}

/** What a market offers. */
export const capabilitiesQuery = (market: Market) =>
  queryOptions({
    queryKey: ['marketplace-capabilities', market],
    async queryFn({ client, queryKey }): Promise<Answer> {
      const descriptor = await fetchMarketplaceCapabilities(apiClient, market);
      if (descriptor !== getMarketplaceCapabilities(market)) return { descriptor, isLive: true };
      return { descriptor: client.getQueryData<Answer>(queryKey)?.descriptor ?? descriptor, isLive: false };
    },
    // An answer from the future means that the clock was set back.
    staleTime: ({ state }) => (state.data?.isLive && state.dataUpdatedAt <= Date.now() ? LIFETIME_MS : 0),
    gcTime: Infinity,
    // Without a network, too, those who wait must learn that the backend has been asked.
    networkMode: 'always',
    refetchOnWindowFocus: false,
  });
