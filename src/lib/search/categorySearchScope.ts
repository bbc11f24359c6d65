import { PROMO_ONLY_FILTER_LOCKS } from '@korvanta/collections/promo-category-filters';
import type { FilterLocks } from '@korvanta/filter-locks';
import { splitList } from '@korvanta/utils/texts';

interface CategorySearchScope {
  categories: string[];
  lockedFilters?: FilterLocks;
  isScoped: boolean;
  showSavedFilters: boolean;
}

/** What a search within a category, or within several joined with "|", locks and hides. */
export function getCategorySearchScope(category?: string | null, isPromoOnly = false): CategorySearchScope {
  const categories = splitList(category ?? '', '|');
  if (categories.length === 0) return { categories, isScoped: false, showSavedFilters: true };
  return {
    categories,
    lockedFilters: { categories: true, ...(isPromoOnly && PROMO_ONLY_FILTER_LOCKS) },
    isScoped: true,
    showSavedFilters: false,
  };
}
