import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { storage } from '@/lib/storage/storage';
import type { Collection } from '@korvanta/api';
import { isCollection } from '@korvanta/api/endpoints/collections';
import { type CollectionListOptions, getCarouselCollections } from '@korvanta/collections/catalog';
import { STORAGE_KEYS_DEALS } from '@korvanta/constants';
import { getSelectedMarket, type Market } from '@korvanta/marketplace';
import { isRecord } from '@korvanta/utils/isRecord';

export const COLLECTIONS_LOG = { context: LOG_CONTEXTS.COLLECTIONS };

const LIFETIME_MS = 60 * 60 * 1000;

export const collectionsCacheKey = (market: Market, name: string) =>
  `${STORAGE_KEYS_DEALS.COLLECTIONS_CACHE}-${market}-${name}`;

/** The entry under a key, unless it is damaged, an hour old, or from a time to which the clock was set back. */
export async function readFreshEntry(key: string): Promise<Record<string, unknown> | undefined> {
  try {
    const entry: unknown = JSON.parse((await storage.getItem(key)) ?? 'null');
    if (!isRecord(entry) || typeof entry.timestamp !== 'number') return undefined;
    const age = Date.now() - entry.timestamp;
    return age >= 0 && age < LIFETIME_MS ? entry : undefined;
  } catch (error) {
    logger.error(COLLECTIONS_LOG, 'Error reading collections cache:', error);
    return undefined;
  }
}

const isCollectionList = (value: unknown): value is Collection[] =>
  Array.isArray(value) && value.every(isCollection);

const write = (key: string, collections: Collection[]) =>
  storage
    .setItem(key, JSON.stringify({ timestamp: Date.now(), collections }))
    .catch((error) => logger.error(COLLECTIONS_LOG, 'Error writing collections cache:', error));

/**
 * A list of collections, kept on the device for an hour. A kept list comes at once; `onRevalidate` is then called with
 * the catalog's present one.
 */
export async function getCachedCollections(
  options: CollectionListOptions = { types: [], includeDeals: false },
  onRevalidate?: (collections: Collection[]) => void,
  fetchCollections: (options: CollectionListOptions) => Promise<Collection[]> = getCarouselCollections,
): Promise<Collection[]> {
  const request = { ...options, marketplace: options.marketplace ?? getSelectedMarket() };
  const key = collectionsCacheKey(
    request.marketplace,
    `${request.types?.join(',') || 'all'}-${request.includeDeals ? 'deals' : 'meta'}`,
  );

  const kept = (await readFreshEntry(key))?.collections;
  if (!isCollectionList(kept)) {
    const collections = await fetchCollections(request);
    await write(key, collections);
    return collections;
  }
  if (onRevalidate) {
    fetchCollections(request)
      .then((collections) => {
        void write(key, collections);
        onRevalidate(collections);
      })
      .catch((error) => logger.error(COLLECTIONS_LOG, 'Error revalidating collections:', error));
  }
  return kept;
}
