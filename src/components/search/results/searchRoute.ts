import { getCategorySearchScope } from '@/lib/search/categorySearchScope';
import { filterParams, type ParsedFilters, remainingQuery } from '@/lib/search/searchIntent';
import { PROMO_ONLY_OFFERS } from '@korvanta/collections/promo-category-filters';
import type { FilterLocks } from '@korvanta/filter-locks';
import {
  type FilterState,
  mergeFiltersWithDefaults,
  NO_MAXIMUM_PRICE,
} from '@korvanta/utils/deals/filterState';

export const WHITE = '#fff';
const BRAND_ORIGINS = ['brands', 'name_brand', 'name_brand_category'];

/** The orders that a search can ask for. */
const SORTS = [
  'newest',
  'discount',
  'priceAscending',
  'priceDescending',
  'popularity',
  'reviews',
  'reviewRating',
  'mostLiked',
];
const OFFERS = ['hasCoupon', 'hasPromoCode', 'hasPriceDrop', 'hasLightningDeal'];

type Params = Record<string, string | undefined>;

/** The first of them that is a number, if it is above nothing and not above the most there is. */
function readAmount(texts: (string | undefined)[], most = Infinity): number | undefined {
  const amount = texts
    .filter((text) => text?.trim())
    .map(Number)
    .find(Number.isFinite);
  return amount && amount > 0 && amount <= most ? amount : undefined;
}

/** What a search asks for beside its words. A value that does not exist changes nothing. */
const readAskedFilters = (params: Params) => ({
  priceRange: [
    readAmount([params.minPrice, params.min_price]) ?? 0,
    readAmount([params.maxPrice, params.max_price]) ?? NO_MAXIMUM_PRICE,
  ] as FilterState['priceRange'],
  sortBy: SORTS.find((sort) => sort === params.sortBy),
  percentageOff: readAmount([params.percentOff], 100),
  minRating: readAmount([params.minRating], 5),
  minReviews: readAmount([params.minReviews]),
  specialOffers: Object.fromEntries(
    OFFERS.filter((offer) => params[offer] === 'false').map((offer) => [offer, false]),
  ),
});

/** With six digits, as the kit reckons with them. */
function readColor(text = ''): string {
  const color = /^#[\da-f]{3}$/i.test(text) ? text.replace(/[\da-f]/gi, '$&$&') : text;
  return /^#(?!f{6})[\da-f]{6}$/i.test(color) ? color : WHITE;
}

/** What the address of a page of results asks for. */
export function readSearchRoute(params: Params) {
  const isPromoOnly = params.has_promo_code === 'true';
  const scope = getCategorySearchScope(params.category, isPromoOnly);
  const brandName = params.brandName?.trim() ?? '';
  const own = {
    brandName,
    categories: scope.categories,
    ...(isPromoOnly && { specialOffers: PROMO_ONLY_OFFERS, store: 'amazon' }),
  };
  /** Where the shopper's query and filters leave little, the list goes on with only these. */
  const ownFilters = mergeFiltersWithDefaults(own);
  const searchQuery = params.searchQuery?.trim() ?? '';
  const startFilters = mergeFiltersWithDefaults({ ...readAskedFilters(params), ...own, searchQuery });
  return {
    ...scope,
    lockedFilters: brandName ? { ...scope.lockedFilters, brandName: true } : scope.lockedFilters,
    ownFilters,
    startFilters,
    brandName,
    brandSlug: params.brandSlug ?? '',
    categoryTitle: params.categoryTitle,
    triggerReason: params.triggerReason,
    color: readColor(params.color),
    /** Then there are deals to list without a query. */
    isScopedPromo: scope.isScoped && isPromoOnly,
    autoFocus: params.autoFocus === '1' || params.autoFocus === 'true',
    isFromBrands: BRAND_ORIGINS.includes(params.from?.split(',')[0] ?? ''),
  };
}

export type SearchRoute = ReturnType<typeof readSearchRoute>;

/** A new query begins with fresh filters, but for where the shopper is looking and what the screen locks. */
export function filtersForNewQuery(
  typed: string,
  parsed: ParsedFilters,
  current: FilterState,
  locks?: FilterLocks,
): FilterState {
  const { brandName, categories, store, condition, specialOffers } = current;
  return {
    ...mergeFiltersWithDefaults({
      ...readAskedFilters(filterParams(parsed)),
      brandName,
      categories,
      condition,
      searchQuery: remainingQuery(typed, parsed),
      ...(locks?.specialOffers && { specialOffers }),
    }),
    store,
  };
}
