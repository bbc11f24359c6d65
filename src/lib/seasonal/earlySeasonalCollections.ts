import { create } from 'zustand';

import { getPreferredLocale } from '@/lib/locale';
import { atNewStart } from '@/lib/newStart';
import { loadEarlyPicture } from '@/lib/platform/earlyPicture';
import type { Collection, CollectionGraphic } from '@korvanta/api';
import { type CollectionListOptions, getCarouselCollections } from '@korvanta/collections/catalog';
import { isExpiredGiveawayCollection, resolveGraphicImageURL } from '@korvanta/collections/seasonalRules';
import { getMarketplaceCapabilities, getSelectedMarket, type Market } from '@korvanta/marketplace';

import { getSeasonalCardContent } from './cardContent';
import { SEASONAL_COLLECTIONS_OPTIONS } from './seasonal-collections';

/** A start that took longer than this asks anew. */
const LIFE_MS = 30_000;

let early: { market: Market; collections: Promise<Collection[]>; startedAt: number } | undefined;

/** The picture of the rail's first card, if it has one; it is drawn before the rail's code has loaded. */
export const useFirstGraphic = create<{ market?: Market; graphic?: CollectionGraphic | null }>(() => ({}));

atNewStart(() => {
  early = undefined;
  useFirstGraphic.setState({}, true);
});

/** Looks no further than it has to: a card's deals take time to read. */
function firstGraphicOf(collections: Collection[]): CollectionGraphic | null | undefined {
  for (const card of collections) {
    if (isExpiredGiveawayCollection(card)) continue;
    const { deals, graphic } = getSeasonalCardContent(card);
    if (graphic || deals.length > 0) return graphic;
  }
  return undefined;
}

/** Shows the first card's picture, and gives its address. */
function showFirstGraphic(market: Market, collections: Collection[]): string | undefined {
  const graphic = firstGraphicOf(collections);
  useFirstGraphic.setState({ market, graphic });
  return graphic ? resolveGraphicImageURL(graphic, getPreferredLocale()) : undefined;
}

/**
 * Asks for the seasonal rail's collections while the app is still starting. They need not wait for `choice`, which ends
 * once the market is known: most stay in the one that is expected. In another one the rail asks for itself.
 */
export function prefetchSeasonalCollections(choice: Promise<void>): void {
  const market = getSelectedMarket();
  if (!getMarketplaceCapabilities(market).features.seasonal_cards) return;
  const request = getCarouselCollections({ ...SEASONAL_COLLECTIONS_OPTIONS, marketplace: market });
  early = { market, collections: request, startedAt: Date.now() };
  const picture = Promise.all([request, choice]).then(
    ([collections]) => (getSelectedMarket() === market ? showFirstGraphic(market, collections) : undefined),
    // The rail asks anew, and tells of the failure if it has taken this request over.
    () => {
      early = undefined;
      return undefined;
    },
  );
  loadEarlyPicture(picture);
}

/**
 * The rail's collections from the catalog. The first call takes over the early request if that was for the same market.
 */
export function fetchSeasonalCollections(options: CollectionListOptions): Promise<Collection[]> {
  const request = early;
  early = undefined;
  return request && request.market === options.marketplace && Date.now() - request.startedAt <= LIFE_MS
    ? request.collections
    : getCarouselCollections(options);
}
