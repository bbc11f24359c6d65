import { create } from 'zustand';

import type { Collection } from '@korvanta/api';
import { type CollectionListOptions, getCarouselCollections } from '@korvanta/collections/catalog';
import { getMarketplaceCapabilities, getSelectedMarket, type Market } from '@korvanta/marketplace';

import { SEASONAL_COLLECTIONS_OPTIONS } from './seasonal-collections';

/** A start that took longer than this asks anew. */
const LIFE_MS = 30_000;

let early: { market: Market; collections: Promise<Collection[]>; startedAt: number } | undefined;

/** What the early request has brought, for who draws before the rail's code is there. */
export const useEarlyCollections = create<{ market?: Market; collections?: Collection[] }>(() => ({}));

/** Asks for the seasonal rail's collections while the app is still starting. The market has to be known. */
export function prefetchSeasonalCollections(): void {
  const market = getSelectedMarket();
  if (!getMarketplaceCapabilities(market).features.seasonal_cards) return;
  const request = getCarouselCollections({ ...SEASONAL_COLLECTIONS_OPTIONS, marketplace: market });
  early = { market, collections: request, startedAt: Date.now() };
  request.then(
    (collections) => useEarlyCollections.setState({ market, collections }),
    // The rail asks anew, and tells of the failure if it has taken this request over.
    () => (early = undefined),
  );
}

/** The rail's collections from the catalog. The first to ask takes the early request over, if it was for its market. */
export function fetchSeasonalCollections(options: CollectionListOptions): Promise<Collection[]> {
  const request = early;
  early = undefined;
  return request && request.market === options.marketplace && Date.now() - request.startedAt <= LIFE_MS
    ? request.collections
    : getCarouselCollections(options);
}
