import { AMAZON_TO_UI_CATEGORY_MAP, DEAL_CATEGORY_VALUES } from '@korvanta/constants';
import type { FilterState } from '@korvanta/utils/deals/filterState';
import { splitList } from '@korvanta/utils/texts';
import { withoutUnset } from '@korvanta/utils/withoutUnset';

/** A link's parameters, each with its first value. */
export type LinkParams = Readonly<Record<string, string | undefined>>;

const NAMES_WITH_COMMA = [
  ...Object.keys(AMAZON_TO_UI_CATEGORY_MAP),
  ...Object.values(DEAL_CATEGORY_VALUES),
].filter((name) => name.includes(','));

const OFFER_PARAMS = {
  hasCoupon: 'has_coupon',
  hasPromoCode: 'has_promo_code',
  hasLightningDeal: 'has_lightning_deal',
  hasPriceDrop: 'has_price_drop',
  hasBrandDeal: 'has_brand_deal',
};

/** Split at commas too, but for those inside the name of a category of the catalog. */
function splitCategories(text: string): string[] {
  return splitList(text, /\|/).flatMap((group) => {
    const parts = splitList(group, /,/);
    const names: string[] = [];
    while (parts.length > 0) {
      const whole = NAMES_WITH_COMMA.find((name) => name.split(', ').every((part, at) => part === parts[at]));
      names.push(parts.splice(0, whole?.split(', ').length ?? 1).join(', '));
    }
    return names;
  });
}

const finite = (value: number) => (Number.isFinite(value) ? value : undefined);

/** A collection's filters with what a link asks for laid over them. What cannot be read changes nothing. */
export function applyLinkFilters(filters: FilterState, params: LinkParams): FilterState {
  const given = (...names: string[]) => names.map((name) => params[name]).find(Boolean);
  const whole = (...names: string[]) => finite(parseInt(given(...names) ?? '', 10));
  const switchedOn = (...names: string[]) => given(...names) === 'true' || undefined;

  const categories = given('categories', 'category');
  const categoryPaths = given('category_paths');
  const subcategories = splitList(given('subcategories', 'active_subcategory') ?? '', /[,|]/);
  const lowest = finite(parseFloat(given('min_price', 'minPrice') ?? String(filters.priceRange[0])));
  const highest = finite(parseFloat(given('max_price', 'maxPrice') ?? String(filters.priceRange[1])));
  const offers = Object.entries(OFFER_PARAMS).flatMap(([offer, name]) => {
    const value = given(name, offer);
    return value ? [[offer, value === 'true']] : [];
  });

  const asked: Partial<FilterState> = {
    sortBy: given('sort_by', 'sortBy'),
    categories: categories ? splitCategories(categories) : undefined,
    categoryPaths: categoryPaths ? splitList(categoryPaths, /\|/) : undefined,
    brandName: given('brand_name', 'brandName'),
    percentageOff: whole('percent_off', 'percentage_off', 'percentOff'),
    priceRange: lowest === undefined || highest === undefined ? undefined : [lowest, highest],
    minRating: finite(parseFloat(given('min_rating', 'minRating') ?? '')),
    minReviews: whole('min_reviews', 'minRatingsCount'),
    searchQuery: given('query'),
    subcategories: subcategories.length > 0 ? subcategories : undefined,
    specialOffers: { ...filters.specialOffers, ...Object.fromEntries(offers) },
    isAmazonChoice: switchedOn('is_amazon_choice', 'is_amazons_choice', 'isAmazonChoice'),
    lowestPrice3Months: switchedOn('lowest_price_3_months', 'lowestPrice3Months'),
    expiredAt: whole('expiry_hours', 'expired_at'),
  };
  return { ...filters, ...withoutUnset(asked) };
}
