import { appPreferencesMmkv } from '@/lib/storage';
import { apiClient, isMarketServed } from '@korvanta/api';
import { BETA_MARKET_ENABLED, type Market } from '@korvanta/marketplace';

/** The beta markets that the app asks the backend for at start. Only these can be chosen, while served. */
export const NATIVE_BETA_MARKETS: readonly Market[] = [];

const servedKey = (market: Market) => `marketplace:beta-served:${market}`;

// The last start's answers hold until this start has asked the backend.
for (const market of NATIVE_BETA_MARKETS) {
  BETA_MARKET_ENABLED[market] = appPreferencesMmkv.getBoolean(servedKey(market)) === true;
}

export function setBetaMarketServed(market: Market, served: boolean): void {
  BETA_MARKET_ENABLED[market] = served;
  appPreferencesMmkv.set(servedKey(market), served);
}

export async function probeBetaMarkets(): Promise<void> {
  await Promise.all(
    NATIVE_BETA_MARKETS.map(async (market) => {
      const served = await isMarketServed(apiClient, market);
      if (served !== undefined) setBetaMarketServed(market, served);
    }),
  );
}
