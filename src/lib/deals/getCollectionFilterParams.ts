import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { getMarketBoardFilters, isMarketBoard, MARKET_BOARD_FILTERS } from '@/lib/market-boards/boards';
import { api } from '@korvanta/api';
import { isPromoCodesCollection, isSyntheticBrandCollection } from '@korvanta/collections/collectionQuery';
import { getSelectedMarket, type Market } from '@korvanta/marketplace';
import {
  type FilterState,
  mergeFiltersWithDefaults,
  NO_MAXIMUM_PRICE,
} from '@korvanta/utils/deals/filterState';
import { isRecord } from '@korvanta/utils/isRecord';

const LOG = { context: LOG_CONTEXTS.DEALS };
const OFFERS = ['hasCoupon', 'hasPromoCode', 'hasLightningDeal', 'hasPriceDrop', 'hasBrandDeal'];

const camelCase = (name: string) => name.replace(/_([a-z])/g, (_, letter: string) => letter.toUpperCase());
const numberOr = (value: unknown, fallback: number) =>
  value == null || value === '' || Number.isNaN(Number(value)) ? fallback : Number(value);
const textOf = (value: unknown) => (value ? String(value) : undefined);
const isTrue = (value: unknown) => String(value) === 'true';

/** A list, or a text joined with "|"; undefined without entries. */
function listOf(value: unknown): string[] | undefined {
  const entries = Array.isArray(value) ? value.map(String) : (textOf(value)?.split('|') ?? []);
  const kept = entries.filter((entry) => entry.trim());
  return kept.length > 0 ? kept : undefined;
}

/** The catalog writes the names of its parameters both ways. */
function filtersOfAnswer(answer: Record<string, unknown>): FilterState {
  const sent = isRecord(answer.parameters) ? answer.parameters : answer;
  const raw = isRecord(answer.raw_response) ? answer.raw_response : {};
  const stored = Object.fromEntries(Object.entries(sent).map(([name, value]) => [camelCase(name), value]));
  return mergeFiltersWithDefaults({
    subcategories: listOf(raw.subcategories) ?? listOf(stored.subcategories),
    activeSubcategories: listOf(raw.selectedSubcategories),
    categoryPaths: listOf(raw.categoryPaths),
    categories: listOf(stored.categories) ?? listOf(stored.category),
    priceRange: [numberOr(stored.minPrice, 0), numberOr(stored.maxPrice, NO_MAXIMUM_PRICE)],
    percentageOff: numberOr(stored.percentOff, 0),
    minRating: numberOr(stored.minRating, 0),
    minReviews: numberOr(stored.minRatingsCount, 0),
    expiredAt: numberOr(stored.expiredAt, 0),
    store: textOf(stored.store),
    condition: textOf(stored.condition),
    sortBy: textOf(stored.sortBy),
    searchQuery: textOf(stored.searchQuery) ?? textOf(stored.query),
    lowestPrice3Months: isTrue(sent.lowest_price_3_months ?? sent.lowestPrice3Months),
    specialOffers: Object.fromEntries(
      OFFERS.filter((name) => stored[name] != null).map((name) => [name, isTrue(stored[name])]),
    ),
  });
}

/**
 * The filters that a collection opens with. Without an answer none narrow its list, which is asked for by its slug; a
 * list of promo codes is not, once the shopper changes a filter. Rejects only for a market's board, which is made by its
 * filters alone.
 */
export async function getCollectionFilterParams(
  { slug }: { slug: string },
  market: Market = getSelectedMarket(),
): Promise<FilterState> {
  if (isSyntheticBrandCollection({ slug })) return mergeFiltersWithDefaults();
  const preset = getMarketBoardFilters(slug, market);
  if (preset) return mergeFiltersWithDefaults(preset);

  logger.log(LOG, '[getCollectionFilterParams] Fetching params for collection:', slug);
  try {
    const marketplace = isMarketBoard(slug, market) ? 'US' : market;
    const answer = await api.deals.getCollectionParams(slug, { marketplace });
    logger.log(LOG, '[getCollectionFilterParams] Raw response:', answer);
    const filters = filtersOfAnswer(answer);
    logger.log(LOG, '[getCollectionFilterParams] Final filters:', filters);
    return filters;
  } catch (error) {
    logger.warn(LOG, '[getCollectionFilterParams] Failed to fetch params, using defaults:', slug, error);
    if (isMarketBoard(slug, market)) throw error;
    return mergeFiltersWithDefaults(
      isPromoCodesCollection({ slug }) ? MARKET_BOARD_FILTERS.top50_promo_codes : {},
    );
  }
}
