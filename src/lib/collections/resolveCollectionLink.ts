import { type BoardTitle, homeTopCollectionsConfig, nameBrandDealsConfig } from '@/constants/homeCollections';
import { completesWithin } from '@/lib/completesWithin';
import { getCollectionFilterParams } from '@/lib/deals/getCollectionFilterParams';
import { logger } from '@/lib/logger';
import { isMarketBoard, marketBoardSlug } from '@/lib/market-boards/boards';
import { api, type Collection } from '@korvanta/api';
import { isSyntheticBrandCollection } from '@korvanta/collections/collectionQuery';
import { PROMO_ONLY_FILTER_LOCKS } from '@korvanta/collections/promo-category-filters';
import { filterLockConfigByCollectionFilters, type FilterLocks } from '@korvanta/filter-locks';
import { getMarketplaceCapabilities, type Market } from '@korvanta/marketplace';
import type { FilterState } from '@korvanta/utils/deals/filterState';

import { getCollectionSurfaceBackgroundColor, resolveCollectionVisualSource } from './collectionPresentation';
import { getCachedCollections } from './collectionsCache';
import { completeRecord, isBareRecord, readLinkedCollection } from './linkedRecord';
import { applyLinkFilters, type LinkParams } from './linkFilters';
import { reportDamagedRecord, reportFailedLookup, reportFailedResolution, SCREEN_LOG } from './linkReports';

interface ResolvedCollection {
  selectedCollection: Collection;
  initialFilters: FilterState;
  lockedFilters: FilterLocks;
}

/** Null where the link names no collection; "unreachable" where the catalog could not be asked. */
export type CollectionLinkAnswer = ResolvedCollection | 'unreachable' | null;

type ListCollections = () => Promise<Collection[]>;
type TitleOf = (board: BoardTitle) => string;

const ALL = { types: [], includeDeals: false };
const LONGEST_WAIT_MS = 1500;
const BRAND_PREFIX = 'name_brand::';

const brandOf = (slug: string) => (slug.startsWith(BRAND_PREFIX) ? slug.slice(BRAND_PREFIX.length) : '');

const bareRecord = (slug: string, title: string): Collection => ({
  slug,
  title,
  image: '',
  buttonLabel: '',
  badge: '',
  isCustomCollection: false,
});

function boardRecord(slug: string, titleOf: TitleOf): Collection {
  const known: BoardTitle | undefined = [...homeTopCollectionsConfig, ...nameBrandDealsConfig].find(
    (board) => board.slug === slug,
  );
  return bareRecord(slug, known ? titleOf(known) : slug);
}

function brandRecord({ slug = '', brand_name, brandName, color }: LinkParams): Collection | undefined {
  const brand = slug === 'name_brand_deals' ? brand_name || brandName : brandOf(slug);
  if (!brand) return undefined;
  logger.log(SCREEN_LOG, '[CollectionScreen] Created synthetic brand collection:', { slug, brand, color });
  return {
    ...bareRecord(slug, brand),
    types: ['name_brand'],
    ...(color && { metadata: { color: decodeURIComponent(color) } }),
  };
}

async function findRecord(
  params: LinkParams,
  market: Market,
  list: ListCollections,
  titleOf: TitleOf,
): Promise<Collection | 'unreachable' | undefined> {
  const text = params.collection?.trim() ?? '';
  const { record, slug: carriedSlug, damage } = readLinkedCollection(text);
  if (damage) reportDamagedRecord(damage, text, carriedSlug);
  const slug = params.slug ?? carriedSlug;

  // A record from another market would show that market's list under this one's name.
  const isAtHome =
    record &&
    (getMarketplaceCapabilities(market).features.collections ||
      isSyntheticBrandCollection(record) ||
      isMarketBoard(record.slug, market));
  if (isAtHome) return record;
  if (!slug) return undefined;
  const built = isMarketBoard(slug, market) ? boardRecord(slug, titleOf) : brandRecord(params);
  if (built) return built;

  try {
    const collections = await list();
    // Links that serve all markets name a board as the US does.
    const ownSlug = marketBoardSlug(slug, getMarketplaceCapabilities(market));
    const listed =
      collections.find((collection) => collection.slug === slug) ??
      collections.find((collection) => collection.slug === ownSlug);
    if (!listed) logger.warn(SCREEN_LOG, '[CollectionScreen] Collection not found for slug:', slug);
    return listed;
  } catch (error) {
    reportFailedLookup(error, params);
    return 'unreachable';
  }
}

/** Without waiting long: the deals are there before the colours. */
async function withArtwork(record: Collection, market: Market, list: ListCollections): Promise<Collection> {
  const isBare = isBareRecord(record) && !isSyntheticBrandCollection(record);
  if (!isBare && !record.slug.startsWith('promo_codes_')) return record;
  const listedSlug = marketBoardSlug(record.slug, getMarketplaceCapabilities(market));
  const listing = list();
  try {
    if (!(await completesWithin(listing, LONGEST_WAIT_MS))) return record;
    const collections = await listing;
    const known = collections.find(({ slug }) => slug === listedSlug);
    const complete = completeRecord(record, known);
    // A board is a list of its own kind, which only borrows the looks.
    if (isMarketBoard(record.slug, market)) return { ...complete, types: record.types };
    return resolveCollectionVisualSource(complete, collections);
  } catch {
    return record;
  }
}

/** The collection that a link asks for, with the filters it opens with. Never fails. */
export async function resolveCollectionLink(
  params: LinkParams,
  market: Market,
  titleOf: TitleOf = ({ title }) => title,
): Promise<CollectionLinkAnswer> {
  let listing: Promise<Collection[]> | undefined;
  const list = () => (listing ??= api.collections.list({}, { marketplace: market }));
  try {
    const record = await findRecord(params, market, list, titleOf);
    if (!record) return null;
    if (record === 'unreachable') return record;
    const [shown, ownFilters] = await Promise.all([
      // How a collection looks may be an hour old, and then needs no request.
      withArtwork(record, market, () => listing ?? getCachedCollections({ ...ALL, marketplace: market })),
      getCollectionFilterParams(record, market).catch(() => undefined),
    ]);
    if (!ownFilters) return 'unreachable';
    // The catalog does not know a brand's collection: the brand has to stand among its filters.
    const opening = { ...ownFilters, brandName: brandOf(record.slug) || ownFilters.brandName };
    const isPromoOnly = params.buildFilters === 'true' && params.has_promo_code === 'true';
    const isFiltered = isPromoOnly || isMarketBoard(record.slug, market);
    return {
      selectedCollection: isFiltered ? { ...shown, isCustomCollection: false, isFilteredView: true } : shown,
      initialFilters: applyLinkFilters(
        isPromoOnly ? { ...opening, searchQuery: '', store: 'amazon' } : opening,
        params,
      ),
      lockedFilters: {
        ...filterLockConfigByCollectionFilters(ownFilters),
        ...(isPromoOnly && PROMO_ONLY_FILTER_LOCKS),
      },
    };
  } catch (error) {
    reportFailedResolution(error, params);
    return null;
  }
}

function decoded(text: string | undefined): string {
  try {
    return decodeURIComponent(text ?? '');
  } catch {
    return '';
  }
}

/** What the parameters alone tell of the page's head. */
export const deriveCollectionSkeleton = ({
  color,
  collection,
  query,
  semantic_search,
  aisearch,
}: LinkParams) => ({
  headerColor:
    decoded(color) ||
    getCollectionSurfaceBackgroundColor(readLinkedCollection(collection?.trim() ?? '').record),
  isCompact: Boolean(query || semantic_search || aisearch),
});
