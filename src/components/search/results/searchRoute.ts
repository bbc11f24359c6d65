import { getCategorySearchScope } from '@/lib/search/categorySearchScope';
import { type ParsedFilters, remainingQuery } from '@/lib/search/searchIntent';
import { PROMO_ONLY_OFFERS } from '@korvanta/collections/promo-category-filters';
import type { FilterLocks } from '@korvanta/filter-locks';
import {
  defaultFilters,
  type FilterState,
  mergeFiltersWithDefaults,
  NO_MAXIMUM_PRICE,
} from '@korvanta/utils/deals/filterState';
import { withoutUnset } from '@korvanta/utils/withoutUnset';

export const WHITE = '#fff';
const BRAND_ORIGINS = ['brands', 'name_brand', 'name_brand_category'];

/** The first of them that is a number, if that is a price at all. */
function readPrice(...texts: (string | undefined)[]): number | undefined {
  const price = texts
    .filter((text) => text?.trim())
    .map(Number)
    .find(Number.isFinite);
  return price && price > 0 ? price : undefined;
}

/** With six digits, as the kit reckons with them. */
function readColor(text = ''): string {
  const color = /^#[\da-f]{3}$/i.test(text) ? text.replace(/[\da-f]/gi, '$&$&') : text;
  return /^#(?!f{6})[\da-f]{6}$/i.test(color) ? color : WHITE;
}

/** What the address of a page of results asks for. */
export function readSearchRoute(params: Record<string, string | undefined>) {
  const isPromoOnly = params.has_promo_code === 'true';
  const scope = getCategorySearchScope(params.category, isPromoOnly);
  const brandName = params.brandName?.trim() ?? '';
  /** Where the shopper's query and price leave little, the list goes on with only these. */
  const ownFilters = mergeFiltersWithDefaults({
    brandName,
    categories: scope.categories,
    ...(isPromoOnly && { specialOffers: PROMO_ONLY_OFFERS, store: 'amazon' }),
  });
  const startFilters: FilterState = {
    ...ownFilters,
    searchQuery: params.searchQuery?.trim() ?? '',
    priceRange: [
      readPrice(params.minPrice, params.min_price) ?? 0,
      readPrice(params.maxPrice, params.max_price) ?? NO_MAXIMUM_PRICE,
    ],
  };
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
  const { brandName, categories, store, condition } = current;
  const offers = withoutUnset({
    hasCoupon: parsed.has_coupon ?? undefined,
    hasPromoCode: parsed.has_promo_code ?? undefined,
    hasPriceDrop: parsed.has_price_drop ?? undefined,
    hasLightningDeal: parsed.has_lightning_deal ?? undefined,
  }) as Record<string, boolean>;
  return {
    ...mergeFiltersWithDefaults({
      brandName,
      categories,
      condition,
      searchQuery: remainingQuery(typed, parsed),
      sortBy: parsed.sort_by || defaultFilters.sortBy,
      priceRange: [parsed.min_price ?? 0, parsed.max_price ?? NO_MAXIMUM_PRICE],
      minRating: parsed.min_rating ?? 0,
      minRatingsCount: parsed.min_ratings_count ?? 0,
      percentageOff: parsed.percent_off ?? 0,
      specialOffers: locks?.specialOffers ? current.specialOffers : offers,
    }),
    store,
  };
}
