import { capabilitiesQuery } from '@/lib/marketplace/capabilitiesQuery';
import { queryClient } from '@/lib/queryClient';
import { appPreferencesMmkv } from '@/lib/storage';
import {
  DEFAULT_MARKET,
  isBetaMarket,
  isMarket,
  MARKETPLACE_STORAGE_KEY,
  PUBLIC_MARKET_SELECTION_ENABLED,
  resolveInitialMarket,
  setSelectedMarket,
} from '@korvanta/marketplace';

import { probeBetaMarkets } from './betaMarkets';
import { leaveOldMarket } from './oldMarket';
import { MARKET_RECORDS, type PendingMarketSwitch } from './records';

export const marketStart: {
  /** The running or finished start; nothing before the first one and after a failed one. */
  promise?: Promise<void>;
  /** Whether the market of this process is chosen. */
  isMarketChosen: boolean;
} = { isMarketChosen: false };

/** The country that the caller's address belongs to, as the backend sees it. Most stay in the market that answers. */
const fetchGeoCountry = async () =>
  (await queryClient.fetchQuery(capabilitiesQuery(DEFAULT_MARKET))).descriptor.geo_country;

async function chooseMarket(): Promise<void> {
  const preferences = appPreferencesMmkv;
  const stored = preferences.getString(MARKETPLACE_STORAGE_KEY);
  const hadMarket = isMarket(stored);
  const previous = hadMarket ? stored : DEFAULT_MARKET;

  let geoCountry: string | null | undefined;
  if (PUBLIC_MARKET_SELECTION_ENABLED) {
    const probe = probeBetaMarkets();
    // A shopper who has already chosen a production market does not wait for the network.
    if (!hadMarket) [geoCountry] = await Promise.all([fetchGeoCountry(), probe]);
    else if (isBetaMarket(stored)) await probe;
  }

  const market = resolveInitialMarket(stored, geoCountry, PUBLIC_MARKET_SELECTION_ENABLED, isMarket);
  const isStoredMarket = isMarket(stored);
  if (market !== previous) preferences.set(MARKET_RECORDS.RESET_PENDING, true);
  if (isStoredMarket || geoCountry) preferences.set(MARKETPLACE_STORAGE_KEY, market);
  const hasLink = !!preferences.getString(MARKET_RECORDS.PENDING_LINK);
  if (!isStoredMarket && market !== DEFAULT_MARKET && !hasLink) {
    const change: PendingMarketSwitch = { from: DEFAULT_MARKET, to: market, trigger: 'first_launch_geo' };
    preferences.set(MARKET_RECORDS.GEO_NOTICE, true);
    preferences.set(MARKET_RECORDS.PENDING_SWITCH, JSON.stringify(change));
  }
  setSelectedMarket(market);
  marketStart.isMarketChosen = true;
  await leaveOldMarket();
}

/**
 * Chooses the market that the app runs in until it ends: the shopper's own, else that of the caller's
 * country. Everybody gets the same start; after a failure the next call begins a new one.
 */
export function initializeNativeMarketplace(): Promise<void> {
  marketStart.promise ??= chooseMarket().catch((error) => {
    marketStart.promise = undefined;
    throw error;
  });
  return marketStart.promise;
}
