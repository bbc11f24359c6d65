import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { api } from '@korvanta/api';
import type { BrandSummary } from '@korvanta/api/endpoints/brands';
import type { ParsedSearch } from '@korvanta/api/endpoints/search';
import { MIN_SEARCH_QUERY_LENGTH } from '@korvanta/constants/search';
import { normalizeSearchQuery } from '@korvanta/constants/searchableStores';
import { getSelectedMarket } from '@korvanta/marketplace';
import {
  cleanQueryForStructuredPriceFilters,
  hasStructuredPriceFilter,
} from '@korvanta/search-query-cleanup';
import { slugifyBrandName } from '@korvanta/utils/deals/slugifyBrandName';
import { withoutUnset } from '@korvanta/utils/withoutUnset';

export type ParsedFilters = NonNullable<ParsedSearch['parameters']>;

export interface SearchIntent {
  query: string;
  from?: string;
  category?: string;
  categoryTitle?: string;
  triggerReason?: string;
}

interface ResolvedSearchIntent {
  /** Of the results' route. */
  params: Record<string, string | undefined>;
  /** What `brand_search_redirect` says. */
  brandRedirect?: { query: string; brand_name: string; brand_slug?: string };
}

/** Brands that are everyday words too, and are searched as such. */
export const AMBIGUOUS_BRAND_NAMES: ReadonlySet<string> = new Set(
  `ring shark ninja halo igloo lodge gorilla scotch brother pilot command orbit vortex osprey pelican compass cat
  kettle tops mac echo razor slime dash bicycle gum head case micro cake ball meat vacation energy magic cheer
  surface cross purple cricket bear crystal slip balance wet duck post therapy twist all ultra mars universal
  arctic fresh secret native method ritual wellness finish ensure depend always boost gain glad hefty kind
  crucial remarkable advantage nostalgia lee scott wilson champion columbia wrangler keen reef jockey`.split(
    /\s+/,
  ),
);

const ONE_QUICK_ATTEMPT = { retries: 1, timeout: 3000, skipFallback: true, silent: true };

export function isBrandRedirectCandidate(query: string): boolean {
  const name = normalizeSearchQuery(query);
  return name.length >= MIN_SEARCH_QUERY_LENGTH && !AMBIGUOUS_BRAND_NAMES.has(name);
}

/** The brand whose very name the query is. Never fails. */
export async function findExactBrandMatch(query: string): Promise<BrandSummary | null> {
  const slug = isBrandRedirectCandidate(query) && slugifyBrandName(query);
  if (!slug) return null;
  const market = getSelectedMarket();
  try {
    const brand = await api.brands.getBySlug(slug, ONE_QUICK_ATTEMPT);
    const isSame = normalizeSearchQuery(brand.brand_name) === normalizeSearchQuery(query);
    return isSame && market === getSelectedMarket() ? brand : null;
  } catch {
    return null;
  }
}

async function parse(query: string): Promise<{ filters: ParsedFilters } | { error: unknown }> {
  try {
    const { success, parameters } = await api.aiSearch.parse(query);
    return success && parameters ? { filters: parameters } : { error: new Error('AI search failed') };
  } catch (error) {
    return { error };
  }
}

/** Asks for the brand and the parser at once. A brand counts only if it comes first. Nothing here fails. */
export async function raceBrandAndParser(query: string, isScoped: boolean) {
  const lookup = isScoped ? null : findExactBrandMatch(query);
  const parsing = parse(query);
  return { brand: await Promise.race([lookup, parsing.then(() => null)]), parsing };
}

/** The words that are left to search for, once the parser has made filters of the others. */
export function remainingQuery(typed: string, filters: ParsedFilters): string {
  const clean = (text: string) =>
    cleanQueryForStructuredPriceFilters(text, hasStructuredPriceFilter(filters), typed);
  return (typeof filters.query === 'string' && clean(filters.query)) || clean(typed) || typed;
}

const FILTER_PARAMS = {
  min_price: 'minPrice',
  max_price: 'maxPrice',
  sort_by: 'sortBy',
  percent_off: 'percentOff',
  min_rating: 'minRating',
  min_ratings_count: 'minReviews',
  has_coupon: 'hasCoupon',
  has_promo_code: 'hasPromoCode',
  has_price_drop: 'hasPriceDrop',
  has_lightning_deal: 'hasLightningDeal',
} as const;
/** A list does without saying so: no bound, every offer, the usual order. */
const USUAL: unknown[] = [undefined, null, '', 0, true, 'recommended'];

/** The parser's filters as parameters of the results' route. What it has not set is there too, undefined. */
export const filterParams = (filters: ParsedFilters): Record<string, string | undefined> =>
  Object.fromEntries(
    Object.entries(FILTER_PARAMS).map(([name, param]) => {
      const value = filters[name as keyof typeof FILTER_PARAMS];
      return [param, USUAL.includes(value) ? undefined : String(value)];
    }),
  );

export function brandIntent(
  query: string,
  brand: BrandSummary,
  from?: string,
): Required<ResolvedSearchIntent> {
  const { brand_name, slug, color } = brand;
  return {
    params: withoutUnset({
      from,
      brandName: brand_name,
      brandSlug: slug || undefined,
      color: color || undefined,
    }),
    brandRedirect: { query, brand_name, brand_slug: slug },
  };
}

/** Whether a typed query means a brand, or words with filters. Never fails: at worst it means its words. */
export async function resolveSearchIntent(intent: SearchIntent): Promise<ResolvedSearchIntent> {
  const { category, categoryTitle, triggerReason } = intent;
  const query = intent.query.trim();
  const { brand, parsing } = await raceBrandAndParser(query, !!category?.trim());
  if (brand) return brandIntent(query, brand, intent.from);

  const parsed = await parsing;
  if ('error' in parsed)
    logger.error({ context: LOG_CONTEXTS.UI }, 'Search landing AI search error:', parsed.error);
  const filters = 'filters' in parsed ? parsed.filters : {};
  return {
    params: withoutUnset({
      ...(category && { category, categoryTitle: categoryTitle || undefined }),
      triggerReason,
      searchQuery: remainingQuery(query, filters),
      ...filterParams(filters),
    }),
  };
}
