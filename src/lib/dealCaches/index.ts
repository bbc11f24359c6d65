import { emptyQueryCache } from '@/lib/queryClient';
import { storage } from '@/lib/storage';
import { STORAGE_KEYS_DEALS as KEYS } from '@korvanta/constants';

/**
 * Forgets every cached deal, when the market or the backend changes. The disliked products stay: they are
 * the shopper's own.
 */
export async function clearAllDealCaches(): Promise<{ totalKeys: number; collectionSectionKeys: number }> {
  emptyQueryCache();
  const keys = await storage.getAllKeys();
  const startingWith = (prefix: string) => keys.filter((key) => key.startsWith(prefix));
  const collectionSectionKeys = startingWith(KEYS.COLLECTION_SECTION_PREFIX);
  const removed = [
    KEYS.LIKED_DEALS_CACHE,
    ...startingWith(`${KEYS.LIKED_DEALS_CACHE}:`),
    KEYS.LIKED_PRODUCTS_CACHE,
    KEYS.COLLECTIONS_CACHE,
    KEYS.HOME_LAST_PAGE,
    KEYS.LAST_VIEWED_DEAL_HASH,
    KEYS.LAST_VIEWED_DEAL_ASIN,
    ...collectionSectionKeys,
    ...startingWith(`${KEYS.COLLECTIONS_CACHE}-`),
    ...startingWith(`${KEYS.HOME_LAST_PAGE}:`),
  ];
  await storage.multiRemove(removed);
  return { totalKeys: removed.length, collectionSectionKeys: collectionSectionKeys.length };
}
