import { type FilterState, NO_MAXIMUM_PRICE } from '@korvanta/utils/deals/filterState';

/** The filters that define a screen: they are shown, but cannot be changed. */
export type FilterLocks = Readonly<
  Partial<Record<'categories' | 'maxPrice' | 'expiredAt' | 'specialOffers' | 'brandName' | 'store', boolean>>
>;

type FilterOptions = Partial<FilterState> & { category?: string };

export interface CollectionParameters {
  min_price?: number | null;
  max_price?: number | null;
  /** Hours. */
  expired_at?: number | null;
  category?: string | string[] | null;
  /** As a text, joined with "|". */
  categories?: string | string[] | null;
  has_coupon?: boolean | null;
  has_promo_code?: boolean | null;
  has_price_drop?: boolean | null;
  has_lightning_deal?: boolean | null;
}

export function convertParamsToFilterOptions(parameters: CollectionParameters): FilterOptions {
  const { min_price, max_price, expired_at, category, categories } = parameters;
  const options: FilterOptions = {};
  if (max_price != null) options.priceRange = [min_price ?? 0, max_price];
  if (expired_at != null) options.expiredAt = expired_at;
  if (Array.isArray(category)) options.categories = category;
  else if (category != null) options.category = category;
  if (Array.isArray(categories)) options.categories = categories;
  else if (categories != null) options.categories = categories.split('|').filter((name) => name.trim());

  const offers = Object.entries({
    hasCoupon: parameters.has_coupon,
    hasPromoCode: parameters.has_promo_code,
    hasPriceDrop: parameters.has_price_drop,
    hasLightningDeal: parameters.has_lightning_deal,
  });
  if (offers.some(([, isOn]) => isOn !== undefined)) {
    options.specialOffers = Object.fromEntries(offers.map(([name, isOn]) => [name, isOn ?? false]));
  }
  return options;
}

/** What a collection's own filters take out of the shopper's hands. */
export function filterLockConfigByCollectionFilters(filters: FilterOptions): FilterLocks {
  const { expiredAt, priceRange, category, categories, specialOffers: offers } = filters;
  const hasCategory = (!!category && category !== 'recommended') || !!categories?.length;
  const isPromoOnly =
    offers?.hasPromoCode === true &&
    [offers.hasCoupon, offers.hasPriceDrop, offers.hasLightningDeal].every((isOn) => isOn === false);
  return {
    ...(!!expiredAt && { expiredAt: true }),
    ...((priceRange?.[1] ?? NO_MAXIMUM_PRICE) !== NO_MAXIMUM_PRICE && { maxPrice: true }),
    ...(hasCategory && { categories: true }),
    ...(isPromoOnly && { specialOffers: true }),
  };
}
