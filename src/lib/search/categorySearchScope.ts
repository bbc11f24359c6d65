import { PROMO_ONLY_FILTER_LOCKS } from '@korvanta/collections/promo-category-filters';
import type { FilterLocks } from '@korvanta/filter-locks';

interface CategorySearchScope {
  categories: string[];
  lockedFilters?: FilterLocks;
  isScoped: boolean;
  showSavedFilters: boolean;
}

/** What a search within one category locks and hides. */
export function getCategorySearchScope(category?: string | null, isPromoOnly = false): CategorySearchScope {
  const name = category?.trim();
  if (!name) return { categories: [], isScoped: false, showSavedFilters: true };
  return {
    categories: [name],
    lockedFilters: { categories: true, ...(isPromoOnly && PROMO_ONLY_FILTER_LOCKS) },
    isScoped: true,
    showSavedFilters: false,
  };
}
