import { router, useLocalSearchParams } from 'expo-router';
import { useRef } from 'react';
import { useTranslations } from 'use-intl';

import { AislePageBreadcrumbs } from '@/components/category/AislePageBreadcrumbs';
import { CATEGORY_LOCK } from '@/components/category/categoryFilters';
import { categorySearchHref } from '@/components/category/CategorySearchLauncher';
import { CategorySubcategoryContent } from '@/components/category/CategorySubcategoryContent';
import { DeadEnd } from '@/components/category/DeadEnd';
import { BackButton, HeaderFill, HeaderRow } from '@/components/category/headerParts';
import { AllFiltersButton } from '@/components/design-system/filters/AllFiltersButton';
import { ScreenFilters } from '@/components/filters/ScreenFilters';
import type { FilterSheetHandle } from '@/components/filters/useFilterSheet';
import { SEARCH_BAR_HOME_HEIGHT, SearchBarHome } from '@/components/search/SearchBarHome';
import { FASHION_CATEGORY } from '@/constants/fashion';
import { goBackOr, pushOnce } from '@/lib/navigation/moves';
import { firstRouteParams } from '@/lib/navigation/routeParams';

import { FashionCategoryNavigation } from './browse/FashionCategoryNavigation';
import { FASHION_AUDIENCE_COLORS, getFashionLevels, resolveFashionBrowse } from './fashionRules';

const STORE = 'amazon';

/** The deals under one path of the fashion tree, with the ways up and down from it. */
export function FashionBrowseScreen() {
  const t = useTranslations('components.fashion');
  const filtersSheet = useRef<FilterSheetHandle>(null);
  const params = firstRouteParams(useLocalSearchParams());
  const scope = resolveFashionBrowse(params.audience, params.aisle, params.path, t);
  if (!scope) {
    return (
      <DeadEnd
        message={t('categoryUnavailable')}
        backLabel={t('backToFashion')}
        onBack={() => router.replace('/fashion')}
      />
    );
  }

  const { audience, section, path, title } = scope;
  const open = (other: string) =>
    pushOnce({ pathname: '/fashion/browse', params: { audience, aisle: section.aisle.slug, path: other } });
  const breadcrumbs = [
    { label: t('title'), onPress: () => router.dismissTo('/fashion') },
    {
      label: t(`audiences.${audience}.label`),
      onPress: () => router.dismissTo({ pathname: '/fashion', params: { audience } }),
    },
    ...getFashionLevels(scope).map((level) => ({
      label: level.label,
      onPress: level.path === path ? undefined : () => open(level.path),
    })),
  ];
  const search = categorySearchHref({
    from: 'fashion',
    category: FASHION_CATEGORY,
    categoryTitle: t('title'),
  });

  const controls = (
    <HeaderRow>
      <BackButton onPress={() => goBackOr('/fashion')} testID="fashion-browse-back" />
      <HeaderFill>
        <SearchBarHome
          glass
          noOuterPadding
          centerStaticPlaceholder
          staticPlaceholder={t('searchPlaceholder', { title: t('title') })}
          shortPlaceholder={t('title')}
          onPress={() => router.push(search)}
        />
      </HeaderFill>
      <AllFiltersButton
        size={SEARCH_BAR_HOME_HEIGHT}
        onPress={() => filtersSheet.current?.present()}
        testID="fashion-browse-filters-button"
      />
    </HeaderRow>
  );

  return (
    <ScreenFilters
      key={path}
      initialFilters={{ categories: [FASHION_CATEGORY], categoryPaths: [path], store: STORE }}
      lockedFilters={CATEGORY_LOCK}
    >
      <CategorySubcategoryContent
        landingSlug="fashion"
        aisle={{ slug: section.key, category: FASHION_CATEGORY }}
        title={title}
        ambientColor={FASHION_AUDIENCE_COLORS[audience]}
        lockedStore={STORE}
        isCategoryPage
        filtersSheetRef={filtersSheet}
        pinnedHeader={controls}
        header={
          <>
            <AislePageBreadcrumbs breadcrumbs={breadcrumbs} testID="fashion-browse-breadcrumbs" />
            <FashionCategoryNavigation path={path} onOpen={open} />
          </>
        }
      />
    </ScreenFilters>
  );
}
