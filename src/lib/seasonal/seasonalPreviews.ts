import { COLLECTIONS_LOG } from '@/lib/collections/collectionsCache';
import { logger } from '@/lib/logger';
import { queryClient } from '@/lib/queryClient';
import type { Collection } from '@korvanta/api';
import { fetchCollectionItems } from '@korvanta/collections/catalog';
import { getSelectedMarket } from '@korvanta/marketplace';

import {
  getSeasonalCardContent,
  getSeasonalPreviewSlug,
  prefersSeasonalGraphic,
  SEASONAL_CARD_DEALS,
} from './cardContent';

async function withPreview(collection: Collection): Promise<Collection> {
  const slug = getSeasonalPreviewSlug(collection);
  if (!slug || prefersSeasonalGraphic(collection) || getSeasonalCardContent(collection).deals.length > 0)
    return collection;
  try {
    // Through the query cache only so that those who ask at the same time share the request.
    const { deals } = await queryClient.fetchQuery({
      queryKey: ['seasonal-preview', getSelectedMarket(), slug],
      queryFn: () => fetchCollectionItems(slug, { page: 1, limit: SEASONAL_CARD_DEALS }),
      networkMode: 'always',
    });
    return deals.length > 0 ? { ...collection, deals } : collection;
  } catch (error) {
    logger.warn(COLLECTIONS_LOG, 'Seasonal preview unavailable', { slug, error });
    return collection;
  }
}

/** Adds deals to the collections that came without. Never fails. */
export const loadSeasonalPreviews = (collections: readonly Collection[]): Promise<Collection[]> =>
  Promise.all(collections.map(withPreview));
