import { BETA_MARKET_ENABLED, PUBLIC_MARKET_SELECTION_ENABLED } from './flags';
import { DEFAULT_MARKET, getMarketplaceCapabilities, MARKETS, type Market } from './markets';

/** Where the app keeps the chosen market, in the store that survives a sign-out. */
export const MARKETPLACE_STORAGE_KEY = 'selected-market';

function isMarketCode(value: unknown): value is Market {
  return (MARKETS as readonly unknown[]).includes(value);
}

const hasStage = (market: Market, stage: 'prod' | 'beta') =>
  getMarketplaceCapabilities(market).stage === stage;

/** Whether the app may be in this market: a production market, or a beta market that is served. */
export function isMarket(value: unknown): value is Market {
  return isMarketCode(value) && (hasStage(value, 'prod') || BETA_MARKET_ENABLED[value] === true);
}

/** Whether this is a beta market, served or not. */
export function isBetaMarket(value: unknown): value is Market {
  return isMarketCode(value) && hasStage(value, 'beta');
}

/**
 * The market to start in: the stored one, else that of the caller's country (an ISO code), else the
 * default one.
 */
export function resolveInitialMarket(
  storedMarket: string | null | undefined,
  geoCountry: string | null | undefined,
  selectionEnabled: boolean = PUBLIC_MARKET_SELECTION_ENABLED,
  isEligible: (market: Market) => boolean = (market) => hasStage(market, 'prod'),
): Market {
  if (!selectionEnabled) return DEFAULT_MARKET;
  if (isMarket(storedMarket)) return storedMarket;
  const byCountry =
    geoCountry &&
    MARKETS.find(
      (market) => getMarketplaceCapabilities(market).geo_countries.includes(geoCountry) && isEligible(market),
    );
  return byCountry || DEFAULT_MARKET;
}

let selectedMarket: Market = DEFAULT_MARKET;
const listeners = new Set<() => void>();

export function getSelectedMarket(): Market {
  return PUBLIC_MARKET_SELECTION_ENABLED ? selectedMarket : DEFAULT_MARKET;
}

/** Only the start of the app calls this; a later change of market goes through a reload. */
export function setSelectedMarket(market: Market): void {
  const next = PUBLIC_MARKET_SELECTION_ENABLED ? market : DEFAULT_MARKET;
  if (!isMarket(next) || next === selectedMarket) return;
  selectedMarket = next;
  for (const listener of [...listeners]) listener();
}

export function subscribeMarket(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
