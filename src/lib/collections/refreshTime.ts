import { logger } from '@/lib/logger';
import { storage } from '@/lib/storage/storage';
import { supabase } from '@/lib/supabase/client';
import { getMarketplaceCapabilities, getSelectedMarket, type Market } from '@korvanta/marketplace';
import { isRecord } from '@korvanta/utils/isRecord';

import { COLLECTIONS_LOG, collectionsCacheKey, readFreshEntry } from './collectionsCache';

type CollectionRefreshTime = { slug: string; last_refreshed_at: string | null };

const logFailure = (error: unknown) =>
  logger.error(COLLECTIONS_LOG, 'Error fetching collection refresh time:', error);

/** When the backend last made a collection anew; null where it does not say. */
export async function getCollectionRefreshTime(
  slug: string,
  market: Market = getSelectedMarket(),
): Promise<string | null> {
  try {
    const { data, error } = await supabase
      .from('collections')
      .select('last_refreshed_at')
      .eq('slug', slug)
      .eq('marketplace_id', getMarketplaceCapabilities(market).marketplace_id)
      .single();
    if (error) throw error;
    return data.last_refreshed_at || null;
  } catch (error) {
    logFailure(error);
    return null;
  }
}

export async function getCachedCollectionRefreshTime(
  slug: string,
  market: Market = getSelectedMarket(),
): Promise<CollectionRefreshTime> {
  const key = collectionsCacheKey(market, `refresh-time-${slug}`);
  const kept = (await readFreshEntry(key))?.collection;
  if (isRecord(kept)) return kept as CollectionRefreshTime;

  const collection = { slug, last_refreshed_at: await getCollectionRefreshTime(slug, market) };
  await storage.setItem(key, JSON.stringify({ timestamp: Date.now(), collection })).catch(logFailure);
  return collection;
}
