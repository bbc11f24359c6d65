import { router } from 'expo-router';
import { useTranslations } from 'use-intl';

import { SearchBarHome } from '@/components/search/SearchBarHome';

type CategorySearch = {
  /** The catalog's category to which the search keeps, or several joined with "|". */
  category: string;
  categoryTitle: string;
  from: string;
};

export const categorySearchHref = (params: CategorySearch) =>
  ({ pathname: '/search-landing', params }) as const;

export function CategorySearchLauncher(search: CategorySearch) {
  const t = useTranslations('components.pages.household');
  return (
    <SearchBarHome
      noOuterPadding
      staticPlaceholder={t('searchPlaceholder', { category: search.categoryTitle })}
      shortPlaceholder={search.categoryTitle}
      onPress={() => router.push(categorySearchHref(search))}
    />
  );
}
