import { api, apiClient, type Collection, type CollectionItems } from '@korvanta/api';
import { getMarketplaceCapabilities, getSelectedMarket, type Market } from '@korvanta/marketplace';
import { logger } from '@korvanta/utils/logger';

import { FALLBACK_COLLECTIONS } from './collectionTables';

export interface CollectionListOptions {
  types?: readonly string[];
  includeDeals?: boolean;
  /** In the US, answer with the built-in list when the catalog does not. */
  fallbackCollectionsData?: boolean;
  marketplace?: Market;
}

interface CollectionItemsOptions {
  page?: number;
  limit?: number;
  isStaged?: boolean;
  timeout?: number;
  marketplace?: Market;
}

function hasCollections(market: Market): boolean {
  const { features } = getMarketplaceCapabilities(market);
  return features.collections || features.curated_collections;
}

const listQuery = ({ types, includeDeals }: CollectionListOptions) => ({
  types: types?.join(',') || undefined,
  includeDeals,
});

/** The market's collections of these types; none, and no request, in a market that has no collections. */
export async function getCarouselCollections(
  options: CollectionListOptions = { types: [], includeDeals: false, fallbackCollectionsData: true },
): Promise<Collection[]> {
  const { marketplace = getSelectedMarket(), fallbackCollectionsData } = options;
  if (!hasCollections(marketplace)) return [];
  try {
    const collections = await api.collections.list(listQuery(options), { marketplace });
    if (!Array.isArray(collections)) throw new Error('The catalog did not answer with a list');
    return collections;
  } catch (error) {
    if (fallbackCollectionsData && marketplace === 'US') {
      logger.warn('Failed to fetch remote collections, using bundled fallback. Error:', error);
      return FALLBACK_COLLECTIONS;
    }
    logger.error('Failed to fetch remote collections, no fallback available. Error:', error);
    throw error;
  }
}

/** Asks ahead for the list that `getCarouselCollections` is about to want. */
export function warmCarouselCollections(options: CollectionListOptions): void {
  const { marketplace = getSelectedMarket() } = options;
  if (hasCollections(marketplace)) apiClient.warm('/collections', listQuery(options), { marketplace });
}

export const fetchCollectionItems = (
  slug: string,
  { page, limit, isStaged, timeout, marketplace = getSelectedMarket() }: CollectionItemsOptions = {},
): Promise<CollectionItems> =>
  api.collections.getItems(
    { slug, page, limit, is_staged: isStaged, timeout: timeout || undefined },
    { marketplace },
  );
