import type { FilterLocks } from '@korvanta/filter-locks';
import type { SpecialOffers } from '@korvanta/utils/deals/filterState';
import { ownEntry } from '@korvanta/utils/ownEntry';

/** The offers of a list that holds nothing but promo codes. */
export const PROMO_ONLY_OFFERS: SpecialOffers = {
  hasPromoCode: true,
  hasCoupon: false,
  hasLightningDeal: false,
  hasExtraDiscount: false,
  hasPriceDrop: false,
  hasBrandDeal: false,
  hasCommissionDeal: false,
  hasCreatorConnectionDeal: false,
  hasWalmartCash: false,
  hasSubscribeAndSave: true,
};

export const PROMO_ONLY_FILTER_LOCKS: FilterLocks = { specialOffers: true, store: true };

export interface PromoCategoryFilter {
  /** The catalog's category. */
  category: string;
  /** The landing that shows it, where there is one. */
  route?: string;
}

export const PROMO_CATEGORY_FILTERS: Readonly<Record<string, PromoCategoryFilter>> = {
  promo_codes_beauty: { category: 'Beauty & Personal Care', route: 'beauty' },
  promo_codes_tech: { category: 'Electronics', route: 'tech' },
  promo_codes_toys: { category: 'Toys & Games', route: 'toys' },
  promo_codes_fitness: { category: 'Sports & Outdoors', route: 'sports' },
  promo_codes_sports: { category: 'Sports & Outdoors', route: 'sports' },
  promo_codes_food: { category: 'Grocery & Gourmet Food', route: 'snacks' },
  promo_codes_home: { category: 'Home & Kitchen' },
  promo_codes_clothing: { category: 'Clothing, Shoes & Jewelry' },
  promo_codes_tools: { category: 'Tools & Home Improvement' },
  promo_codes_baby: { category: 'Baby Products' },
  promo_codes_patio: { category: 'Patio, Lawn & Garden' },
  promo_codes_office: { category: 'Office Products' },
  promo_codes_arts: { category: 'Arts, Crafts & Sewing' },
  promo_codes_pet: { category: 'Pet Supplies' },
  promo_codes_musical: { category: 'Musical Instruments' },
  promo_codes_automotive: { category: 'Automotive' },
};

const paramsOf = ({ category }: PromoCategoryFilter) => ({
  promoCategory: category,
  buildFilters: 'true',
  aisearch: 'true',
  category_paths: category,
  has_promo_code: 'true',
  has_coupon: 'false',
  has_lightning_deal: 'false',
  has_extra_discount: 'false',
  has_price_drop: 'false',
  has_brand_deal: 'false',
  store: 'amazon',
});

export type PromoCategoryParams = ReturnType<typeof paramsOf>;

export const isPromoCategorySlug = (slug: string): boolean => Object.hasOwn(PROMO_CATEGORY_FILTERS, slug);

export function getPromoCategoryParams(slug: string): PromoCategoryParams | null {
  const row = ownEntry(PROMO_CATEGORY_FILTERS, slug);
  return row ? paramsOf(row) : null;
}

export function getPromoCategoryResetParams(category: string): PromoCategoryParams | null {
  const row = Object.values(PROMO_CATEGORY_FILTERS).find((filter) => filter.category === category);
  return row ? paramsOf(row) : null;
}

/** The category's address on the web site. Of the current parameters it keeps those that say where one came from. */
export function getPromoCategoryHref(
  slug: string,
  currentParams: Iterable<readonly [string, string]> = [],
): string | null {
  const row = ownEntry(PROMO_CATEGORY_FILTERS, slug);
  if (!row) return null;
  const query = new URLSearchParams(paramsOf(row));
  for (const [key, value] of currentParams) {
    if (key === 'dealHash' || key === 'from' || key.startsWith('utm_')) query.set(key, value);
  }
  return `/${row.route ?? ''}?${query}`;
}

/** The title without its "Promo Codes", unless that is all of it. */
export const getPromoCategoryTitle = (title: string): string =>
  title.replace(/(?:\s*(?:\(\s*)?promo\s*codes?\s*(?:\)\s*)?)+/gi, ' ').trim() || title;
