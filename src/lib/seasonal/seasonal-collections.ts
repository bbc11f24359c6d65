import { type CollectionListOptions, warmCarouselCollections } from '@korvanta/collections/catalog';
import { DEFAULT_MARKET, getSelectedMarket } from '@korvanta/marketplace';

export const SEASONAL_COLLECTIONS_OPTIONS: CollectionListOptions = {
  types: ['seasonal'],
  includeDeals: true,
  fallbackCollectionsData: false,
};

/** Sends the rail's first request ahead, in the one market that has cards of its own. */
export function warmSeasonalCollections(): void {
  if (getSelectedMarket() === DEFAULT_MARKET) warmCarouselCollections(SEASONAL_COLLECTIONS_OPTIONS);
}
