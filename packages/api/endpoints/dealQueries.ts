import type { QueryParams } from '../types';

type GeneralCursorSort = 'recommended' | 'popularity' | 'priceAscending' | 'priceDescending' | 'discount';

const GENERAL_CURSOR_SORTS: readonly unknown[] = [
  'recommended',
  'popularity',
  'priceAscending',
  'priceDescending',
  'discount',
] satisfies GeneralCursorSort[];

/** Whether lists of this order are paged by cursor. */
export const isGeneralCursorSort = (value: unknown): value is GeneralCursorSort =>
  GENERAL_CURSOR_SORTS.includes(value);

export type DealsQueryParams = {
  page?: number | null;
  per_page?: number | null;
  categories?: readonly string[] | null;
  subcategories?: readonly string[] | null;
  asins?: readonly string[] | null;
  merchants?: readonly string[] | null;
  min_discount?: number | null;
  max_discount?: number | null;
  min_price?: number | null;
  max_price?: number | null;
  min_rating?: number | null;
  brandName?: string | null;
  search?: string | null;
  sort_by?: string | null;
  sort_order?: string | null;
};

/** In the order in which they are written. */
const FILTER_NAMES = [
  'page',
  'per_page',
  'categories',
  'subcategories',
  'asins',
  'merchants',
  'min_discount',
  'max_discount',
  'min_price',
  'max_price',
  'min_rating',
  'brandName',
  'search',
  'sort_by',
  'sort_order',
] as const satisfies (keyof DealsQueryParams)[];

const isSet = (value: DealsQueryParams[keyof DealsQueryParams]) =>
  typeof value === 'number' || Boolean(value?.length);

/** A deal query with the filters that are set; 0 counts, an empty list or text doesn't. */
export const buildDealsQueryParams = (filters: DealsQueryParams): QueryParams =>
  Object.fromEntries(FILTER_NAMES.flatMap((name) => (isSet(filters[name]) ? [[name, filters[name]]] : [])));

/** The filters that are stored with a collection. */
interface CollectionFilterParams {
  categories?: string | readonly string[] | null;
  min_discount?: number | null;
  min_price?: number | null;
  max_price?: number | null;
  brands?: string | readonly string[] | null;
}

/** The query of a collection's list: its own categories and discount, within the shopper's price and brand. */
export function mergeCollectionParams(
  collection: CollectionFilterParams,
  filters: DealsQueryParams,
): QueryParams {
  const { categories, brands } = collection;
  return {
    ...buildDealsQueryParams(filters),
    categories: typeof categories === 'string' ? [categories] : categories,
    min_discount: collection.min_discount,
    min_price: filters.min_price ?? collection.min_price,
    max_price: filters.max_price ?? collection.max_price,
    brandName: filters.brandName ?? (typeof brands === 'string' ? brands : brands?.[0]),
  };
}
