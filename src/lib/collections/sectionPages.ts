import { fetchDealsPageFromCatalog } from '@/lib/deals/fetchDealsPage';
import { getCollectionFilterParams } from '@/lib/deals/getCollectionFilterParams';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { isMarketBoard } from '@/lib/market-boards/boards';
import { storage } from '@/lib/storage/storage';
import { apiClient, type CollectionItems, pathSegment } from '@korvanta/api';
import { fetchCollectionItems } from '@korvanta/collections/catalog';
import { buildCollectionSectionKey, STORAGE_KEYS_DEALS } from '@korvanta/constants';
import { getSelectedMarket, type Market } from '@korvanta/marketplace';
import type { ProductDeal } from '@korvanta/utils';
import { getProductKey } from '@korvanta/utils/deals/dealKeys';
import { buildBackendParamsFromFilters } from '@korvanta/utils/deals/dealListQuery';

/** How long a shelf's pages are good, in memory and on the device. */
export const COLLECTION_QUERY_STALE_TIME = 5 * 60 * 1000;

const LOG = { context: LOG_CONTEXTS.UI };

export type CollectionPage = CollectionItems & { limit: number };
type PageData = Pick<CollectionPage, 'deals' | 'has_next'>;

export const collectionPage = (
  { deals, has_next }: PageData,
  page: number,
  limit: number,
): CollectionPage => ({
  deals,
  page,
  limit,
  has_next: Boolean(has_next),
  ig_word: '',
});

export const getCollectionSectionQueryKey = (
  slug: string,
  limit: number,
  market: Market = getSelectedMarket(),
) => ['collection-section', market, slug, limit] as const;

export const getNextCollectionPageParam = ({ page, has_next }: CollectionPage): number | undefined =>
  has_next ? page + 1 : undefined;

/** The deals of all pages, each product once. */
export function flattenCollectionPages(pages: readonly CollectionPage[] | undefined): ProductDeal[] {
  const seen = new Set<string>();
  return (pages ?? [])
    .flatMap(({ deals }) => deals ?? [])
    .filter((deal) => {
      const key = getProductKey(deal);
      return !key || (!seen.has(key) && seen.add(key));
    });
}

export const getCacheKey = (slug: string, page: number, market: Market, limit: number): string =>
  `${buildCollectionSectionKey(slug, page)}:${market}:${limit}`;

function isStillGood(timestamp: number): boolean {
  const age = Date.now() - timestamp;
  return age >= 0 && age < COLLECTION_QUERY_STALE_TIME;
}

export async function getCachedPage(
  slug: string,
  page: number,
  limit: number,
  market: Market,
): Promise<CollectionPage | null> {
  try {
    const text = await storage.getItem(getCacheKey(slug, page, market, limit));
    if (!text) return null;
    const { data, timestamp } = JSON.parse(text) as { data: PageData; timestamp: number };
    const isGood = isStillGood(timestamp) && data.deals.every((deal) => typeof deal.asin === 'string');
    return isGood ? collectionPage(data, page, limit) : null;
  } catch (error) {
    logger.error(LOG, '[CollectionSection] Error reading collection cache:', error);
    return null;
  }
}

export const setCachedPage = (
  slug: string,
  page: number,
  { deals, has_next }: PageData,
  market: Market,
  limit: number,
) =>
  storage
    .setItem(
      getCacheKey(slug, page, market, limit),
      JSON.stringify({ data: { deals, has_next: Boolean(has_next) }, timestamp: Date.now() }),
    )
    .catch((error) => logger.error(LOG, '[CollectionSection] Error writing collection cache:', error));

/** Removes the kept pages of every market and size whose key goes on like this, and whose text is meant. */
async function removeKeptPages(start: string, isMeant?: (text: string) => boolean): Promise<void> {
  try {
    const prefix = `${STORAGE_KEYS_DEALS.COLLECTION_SECTION_PREFIX}${start}`;
    const keys = (await storage.getAllKeys()).filter((key) => key.startsWith(prefix));
    if (!isMeant) return await storage.multiRemove(keys);
    const pages = await storage.multiGet(keys);
    await storage.multiRemove(pages.flatMap(([key, text]) => (text && isMeant(text) ? [key] : [])));
  } catch (error) {
    logger.error(LOG, '[CollectionSection] Error clearing cache:', error);
  }
}

export const clearCollectionCache = (slug: string) => removeKeptPages(`${slug}:`);

/** For a deal whose count of likes has changed: after a restart its shelves would show the one before. */
export const forgetPagesWith = (asin: string) =>
  removeKeptPages('', (text) => text.includes(JSON.stringify(asin)));

/** The time stands last. To parse every page would hold up the first screen. */
const isOutdated = (text: string) => !isStillGood(Number(/"timestamp":(\d+)}$/.exec(text)?.[1]));

/** Once in the life of the process: a phone reads the whole store at its start. */
let outdatedRemoval: Promise<void> | undefined;

/** A market's board is a filtered list of deals; the catalog has no collection for it. */
export async function fetchMarketBoardPage(
  slug: string,
  market: Market,
  page: number,
  limit: number,
): Promise<CollectionPage> {
  const query = buildBackendParamsFromFilters(await getCollectionFilterParams({ slug }, market));
  query.set('page', String(page));
  query.set('limit', String(limit));
  const deals = await fetchDealsPageFromCatalog(query, 'lgbm', null, true);
  return collectionPage({ deals: [...deals], has_next: deals.length === limit }, page, limit);
}

/** One page of a shelf, from the device where it is still good there. */
export async function loadCollectionPage(
  slug: string,
  page: number,
  limit: number,
  market: Market,
): Promise<CollectionPage> {
  const kept = await getCachedPage(slug, page, limit, market);
  if (kept) return kept;
  try {
    const fetched = isMarketBoard(slug, market)
      ? await fetchMarketBoardPage(slug, market, page, limit)
      : { ...(await fetchCollectionItems(slug, { page, limit, marketplace: market })), page, limit };
    void setCachedPage(slug, page, fetched, market, limit);
    outdatedRemoval ??= removeKeptPages('', isOutdated);
    return fetched;
  } catch (error) {
    logger.error(LOG, `Error fetching collection ${slug}:`, error);
    throw error;
  }
}

/** Asks ahead for the first page of a shelf that is about to be drawn. Never fails. */
export async function warmCollectionSection(slug: string, limit: number): Promise<void> {
  const marketplace = getSelectedMarket();
  if (isMarketBoard(slug, marketplace) || (await getCachedPage(slug, 1, limit, marketplace))) return;
  apiClient.warm(`/collections/carousel/${pathSegment(slug)}`, { page: 1, limit }, { marketplace });
}
