import { withoutUnset } from '../withoutUnset';
import {
  type ConditionFilter,
  DEFAULT_CONDITION_FILTER,
  DEFAULT_STORE_FILTER,
  isConditionFilter,
  isStoreFilter,
} from './storeFilters';

/** The kinds of offer that may be in a list, such as `hasCoupon`. Each entry is sent to the catalog. */
export type SpecialOffers = Readonly<Record<string, boolean>>;

/** How one list of deals is filtered and sorted. */
export interface FilterState {
  preferredSizes: string[];
  categories: string[];
  sortBy: string;
  /** The least discount, in percent. */
  percentageOff: number;
  /** In the market's currency; see `NO_MAXIMUM_PRICE`. */
  priceRange: [number, number];
  searchQuery: string;
  specialOffers: SpecialOffers;
  isAmazonChoice: boolean;
  minRating: number;
  minReviews: number;
  /** Applied on the device only, as is `maxRatingsCount`. */
  minRatingsCount: number;
  maxRatingsCount: number;
  /** Hours within which a deal ends; 0 for any time. */
  expiredAt: number;
  lowestPrice3Months: boolean;
  /** Those on offer; `activeSubcategories` are the chosen ones. */
  subcategories: string[];
  activeSubcategories: string[];
  categoryPaths: string[];
  brandName: string;
  /** "all", one store, or several joined with ",". */
  store: string;
  condition: ConditionFilter;
}

/** Filters from a link or the backend, whose condition is not checked yet. */
export type FilterInput = Partial<Omit<FilterState, 'condition'> & { condition: string }>;

/** As the upper end of a price range it means that there is none, in every market. */
export const NO_MAXIMUM_PRICE = 999;

export const defaultFilters: FilterState = {
  preferredSizes: [],
  categories: [],
  sortBy: 'recommended',
  percentageOff: 0,
  priceRange: [0, NO_MAXIMUM_PRICE],
  searchQuery: '',
  specialOffers: {
    hasCoupon: true,
    hasPromoCode: true,
    hasLightningDeal: true,
    hasBrandDeal: false,
    hasPriceDrop: true,
    hasSubscribeAndSave: true,
  },
  isAmazonChoice: false,
  minRating: 0,
  minReviews: 0,
  minRatingsCount: 0,
  maxRatingsCount: 9_999_999,
  expiredAt: 0,
  lowestPrice3Months: false,
  subcategories: [],
  activeSubcategories: [],
  categoryPaths: [],
  brandName: '',
  store: DEFAULT_STORE_FILTER,
  condition: DEFAULT_CONDITION_FILTER,
};

/** With every kind of offer switched off, none narrows a list. */
export const NO_OFFER_FILTERS: SpecialOffers = {
  hasCoupon: false,
  hasPromoCode: false,
  hasLightningDeal: false,
  hasPriceDrop: false,
  hasBrandDeal: false,
};

/** Complete filters with lists of their own. An unknown store or condition gives way to the default. */
export function mergeFiltersWithDefaults(partial?: FilterInput | null): FilterState {
  const merged = { ...defaultFilters, ...withoutUnset(partial ?? {}) };
  return {
    ...merged,
    priceRange: [...(partial?.priceRange ?? defaultFilters.priceRange)],
    preferredSizes: [...(partial?.preferredSizes ?? [])],
    categories: [...(partial?.categories ?? [])],
    subcategories: [...(partial?.subcategories ?? [])],
    activeSubcategories: [...(partial?.activeSubcategories ?? [])],
    categoryPaths: [...(partial?.categoryPaths ?? [])],
    specialOffers: { ...defaultFilters.specialOffers, ...partial?.specialOffers },
    store: isStoreFilter(merged.store) ? merged.store : DEFAULT_STORE_FILTER,
    condition: isConditionFilter(merged.condition) ? merged.condition : DEFAULT_CONDITION_FILTER,
  };
}

const COMPARED_AS_THEY_ARE = [
  'sortBy',
  'percentageOff',
  'minRating',
  'minReviews',
  'minRatingsCount',
  'maxRatingsCount',
  'isAmazonChoice',
  'lowestPrice3Months',
  'brandName',
  'expiredAt',
] as const;

const differInOrder = (first: readonly unknown[], second: readonly unknown[]) =>
  JSON.stringify(first) !== JSON.stringify(second);
const differAsSets = (first: readonly string[], second: readonly string[]) =>
  differInOrder([...first].sort(), [...second].sort());

/** Whether the shopper has left a screen's own filters. Search text, store and condition don't count. */
export const haveFiltersChanged = (current: FilterState, initial: FilterState | null | undefined): boolean =>
  !!initial &&
  (COMPARED_AS_THEY_ARE.some((name) => !Object.is(current[name], initial[name])) ||
    differInOrder(current.preferredSizes, initial.preferredSizes) ||
    differInOrder(current.priceRange, initial.priceRange) ||
    differAsSets(current.categories, initial.categories) ||
    differAsSets(current.activeSubcategories, initial.activeSubcategories) ||
    Object.entries(current.specialOffers).some(([name, isOn]) => isOn !== initial.specialOffers[name]));

export const isPromoCodesOnly = (offers: SpecialOffers): boolean =>
  !!offers.hasPromoCode && !offers.hasCoupon && !offers.hasLightningDeal && !offers.hasPriceDrop;

/** The offers after a tap on "Promo Codes Only". What the shopper said about subscriptions stays. */
export function togglePromoCodesOnly(offers: SpecialOffers): SpecialOffers {
  return {
    ...defaultFilters.specialOffers,
    ...(!isPromoCodesOnly(offers) && { hasCoupon: false, hasLightningDeal: false, hasPriceDrop: false }),
    hasSubscribeAndSave: offers.hasSubscribeAndSave ?? true,
  };
}

/** How many groups of filters differ from the defaults. Neither the order nor the search text is a filter. */
export function countActiveFilters(values: FilterState): number {
  const differs = (...names: (keyof FilterState)[]) =>
    names.some((name) => JSON.stringify(values[name]) !== JSON.stringify(defaultFilters[name]));
  return [
    differs('preferredSizes'),
    differs('categories', 'subcategories', 'activeSubcategories', 'categoryPaths'),
    differs('priceRange'),
    differs('percentageOff'),
    differs('isAmazonChoice'),
    differs('lowestPrice3Months'),
    differs('expiredAt'),
    differs('brandName'),
    differs('store'),
    differs('condition'),
    differs('minRating'),
    differs('minReviews', 'minRatingsCount', 'maxRatingsCount'),
    Object.entries(defaultFilters.specialOffers).some(([name, isOn]) => values.specialOffers[name] !== isOn),
  ].filter(Boolean).length;
}
