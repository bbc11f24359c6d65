import type { SubcategoryParams } from '@/components/category/categoryFilters';
import { getAisleConfig } from '@/constants/aisles';
import type { FilterInput } from '@korvanta/utils/deals/filterState';

/** An aisle of the table, narrowed to the subcategory that is named, else to the aisle's own. */
export function householdScope({ aisleSlug = '', subcategory, sort_by: sortBy }: SubcategoryParams) {
  const aisle = getAisleConfig(aisleSlug);
  const subcategories = subcategory ? [subcategory] : (aisle?.subcategories ?? []);
  const filters: FilterInput = {
    categories: aisle ? [aisle.category] : [],
    subcategories,
    activeSubcategories: subcategories,
    ...(sortBy && { sortBy }),
  };
  return { aisle, filters };
}
