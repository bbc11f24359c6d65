import { type Href, router, useLocalSearchParams } from 'expo-router';
import { memo } from 'react';
import { useTranslations } from 'use-intl';

import { FavoriteCtaButton } from '@/components/design-system/FavoriteCtaButton';
import { SEARCH_BAR_HOME_HEIGHT } from '@/components/search/SearchBarHome';
import { HOUSEHOLD_CATEGORIES } from '@/constants/aisles';
import type { CategoryLandingConfig } from '@/constants/categoryLandings';
import {
  buildSubcategoryFavoriteSlug,
  getCategoryAisleHref,
  getCategoryRootHref,
} from '@/lib/navigation/categoryRoutes';
import { goBackOr, pushOnce } from '@/lib/navigation/moves';
import type { Aisle } from '@korvanta/api/endpoints/aisles';

import { AislePageHeaderChrome } from './AislePageHeaderChrome';
import { resolveAisleAmbientColor } from './ambientColor';
import { categorySearchHref } from './CategorySearchLauncher';

interface Props {
  config: CategoryLandingConfig;
  aisle: Aisle;
  /** The catalog's name of the aisle, where the page was given it: a followed subcategory opens by it. */
  aisleName?: string;
  subcategoryName?: string;
  title?: string;
}

const returnTo = (href: Href | null) => () => href && router.dismissTo(href);

/** The head of an aisle or of one of its lists. Every way up from it carries the page's colour along. */
export const CategoryAisleHeader = memo(function CategoryAisleHeader({
  config,
  aisle,
  aisleName,
  subcategoryName,
  title,
}: Props) {
  const t = useTranslations('components');
  const color = resolveAisleAmbientColor(useLocalSearchParams().color, config.accentColor);
  const isHousehold = config.slug === 'household';
  const landingTitle = t(
    isHousehold ? 'household.label' : `pages.household.searchCategoryNames.${config.slug}`,
  );
  const landing = getCategoryRootHref(config.slug, color);
  const search = categorySearchHref({
    from: config.slug,
    category: isHousehold ? HOUSEHOLD_CATEGORIES : config.category,
    categoryTitle: landingTitle,
  });
  const belowLanding = subcategoryName
    ? [
        { label: aisle.name, onPress: returnTo(getCategoryAisleHref(config.slug, aisle.slug, color)) },
        { label: title || subcategoryName },
      ]
    : [{ label: aisle.name }];

  return (
    <AislePageHeaderChrome
      title={title || subcategoryName || aisle.name}
      color={color}
      onBack={() => goBackOr(landing)}
      onSearch={() => pushOnce(search)}
      backTestID={`${isHousehold ? 'household' : 'category'}-back-button`}
      breadcrumbTestID={`${isHousehold ? 'household' : 'category'}-aisle-breadcrumbs`}
      breadcrumbs={[{ label: landingTitle, onPress: returnTo(landing) }, ...belowLanding]}
      favorite={
        !!subcategoryName && (
          <FavoriteCtaButton
            type="subcategory"
            slug={buildSubcategoryFavoriteSlug(config.slug, aisle.slug, subcategoryName)}
            name={subcategoryName}
            aisleName={aisleName}
            iconOnly
            contained
            size={SEARCH_BAR_HOME_HEIGHT}
          />
        )
      }
    />
  );
});
