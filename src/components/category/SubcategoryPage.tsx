import { useLocalSearchParams } from 'expo-router';
import { useTranslations } from 'use-intl';

import { ScreenFilters } from '@/components/filters/ScreenFilters';
import type { AisleConfig } from '@/constants/aisles';
import type { CategoryLandingConfig } from '@/constants/categoryLandings';
import { getCategoryRootHref } from '@/lib/navigation/categoryRoutes';
import { goBackOr } from '@/lib/navigation/moves';
import { firstRouteParams } from '@/lib/navigation/routeParams';
import type { FilterInput } from '@korvanta/utils/deals/filterState';

import { resolveAisleAmbientColor } from './ambientColor';
import { CategoryAisleHeader } from './CategoryAisleHeader';
import { CATEGORY_LOCK, type SubcategoryParams } from './categoryFilters';
import { CategorySubcategoryContent } from './CategorySubcategoryContent';
import { DeadEnd } from './DeadEnd';
import { useAisleName } from './useAisleName';

interface SubcategoryScope {
  filters: FilterInput;
  /** As much as is known of it. */
  aisle: Partial<Pick<AisleConfig, 'name' | 'category'>> | null;
}

interface Props {
  config: CategoryLandingConfig;
  scopeOf: (params: SubcategoryParams) => SubcategoryScope;
}

/** The list of deals that the address names, locked to its category. */
export function SubcategoryPage({ config, scopeOf }: Props) {
  const t = useTranslations();
  const aisleName = useAisleName();
  const params = firstRouteParams(useLocalSearchParams());
  const { aisleSlug, subcategory } = params;
  const ambientColor = resolveAisleAmbientColor(params.color, config.accentColor);
  if (!aisleSlug) {
    return (
      <DeadEnd
        message={t('components.pages.household.invalidAisle')}
        backLabel={t('common.goBack')}
        onBack={() => goBackOr(getCategoryRootHref(config.slug, ambientColor))}
      />
    );
  }

  const { filters, aisle: known } = scopeOf(params);
  const name = aisleName(aisleSlug) ?? known?.name;
  const aisle = {
    slug: aisleSlug,
    name: name || 'Products',
    category: known?.category ?? config.category,
  };
  const title =
    params.title ||
    subcategory ||
    (name ? t('components.pages.household.allOf', { name }) : t('components.pages.household.allProducts'));
  return (
    <ScreenFilters key={JSON.stringify(filters)} initialFilters={filters} lockedFilters={CATEGORY_LOCK}>
      <CategorySubcategoryContent
        landingSlug={config.slug}
        aisle={aisle}
        subcategoryName={subcategory}
        title={title}
        ambientColor={ambientColor}
        header={
          <CategoryAisleHeader
            config={config}
            aisle={aisle}
            aisleName={known?.name}
            subcategoryName={subcategory}
            title={title}
          />
        }
      />
    </ScreenFilters>
  );
}
