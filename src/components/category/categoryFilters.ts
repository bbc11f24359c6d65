import type { CategoryLandingConfig } from '@/constants/categoryLandings';
import { getSubcategoryFilterNames } from '@/lib/collections/subcategoryNames';
import type { FilterLocks } from '@korvanta/filter-locks';
import type { FilterInput } from '@korvanta/utils/deals/filterState';

export const CATEGORY_LOCK: FilterLocks = { categories: true };

export interface SubcategoryParams {
  aisleSlug?: string;
  aisle?: string;
  subcategory?: string;
  sort_by?: string;
}

/** The catalog knows a subcategory by its whole path; without the aisle's name, the category is all there is. */
export function getSubcategoryFilters(
  { category, categoryRoots = [category] }: CategoryLandingConfig,
  { aisleSlug, aisle, subcategory, sort_by: sortBy }: SubcategoryParams,
): FilterInput {
  const order = sortBy ? { sortBy } : {};
  if (!aisle) return { ...order, categories: [category] };
  const ends = subcategory
    ? getSubcategoryFilterNames(aisleSlug, subcategory).map((name) => `${aisle}/${name}`)
    : [aisle];
  return { ...order, categoryPaths: categoryRoots.flatMap((root) => ends.map((end) => `${root}/${end}`)) };
}
