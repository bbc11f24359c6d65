import { router } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useTranslations } from 'use-intl';

import { CollectionSection } from '@/components/collection-section/CollectionSection';
import { FavoriteCtaButton } from '@/components/design-system/FavoriteCtaButton';
import { AllFiltersButton } from '@/components/design-system/filters/AllFiltersButton';
import { SectionErrorBoundary } from '@/components/design-system/SectionErrorBoundary';
import { SectionHeader } from '@/components/design-system/SectionHeader';
import type { FilterSheetHandle } from '@/components/filters/useFilterSheet';
import { SEARCH_BAR_HOME_HEIGHT } from '@/components/search/SearchBarHome';
import type { CategoryLandingConfig } from '@/constants/categoryLandings';
import { useFilters } from '@/hooks/useFilters';
import { navigateToCollectionOnce } from '@/lib/collections/collectionNavigation';
import {
  getCollectionSurfaceBackgroundColor,
  NO_SURFACE_COLOR,
} from '@/lib/collections/collectionPresentation';
import { goBackOr } from '@/lib/navigation/moves';
import type { Collection } from '@korvanta/api';
import type { Aisle } from '@korvanta/api/endpoints/aisles';

import { AislePageAmbientFrame } from '../AislePageAmbientFrame';
import { CategoryAisleCarousel } from '../CategoryAisleCarousel';
import { CategoryFeed } from '../CategoryFeed';
import { CategorySearchLauncher } from '../CategorySearchLauncher';
import { BackButton, HeaderFill, HeaderRow } from '../headerParts';
import { useAislePress } from '../useAislePress';

interface Props {
  config: CategoryLandingConfig;
  ambientCollection: Collection;
  /** Absent until they are loaded. */
  aisles?: Aisle[];
  promoOnly: boolean;
}

export function CategoryLandingContent({ config, ambientCollection, aisles, promoOnly }: Props) {
  const t = useTranslations('components.pages.household');
  const { setValues } = useFilters();
  const filtersSheet = useRef<FilterSheetHandle>(null);
  const { slug } = config;
  const categoryTitle = t(`searchCategoryNames.${slug}`);
  const category = categoryTitle.replace(/ Deals$/, '');
  const source = `${slug}_landing`;
  const color = getCollectionSurfaceBackgroundColor(ambientCollection);
  const openAisle = useAislePress(slug, color === NO_SURFACE_COLOR ? undefined : color);

  // The aisles are what the filter sheet offers as subcategories; they narrow nothing, so nothing loads anew.
  const offer = useEffectEvent((subcategories: string[]) => setValues({ subcategories }));
  useEffect(() => {
    if (aisles?.length) offer(aisles.map(({ name }) => name));
  }, [aisles]);

  const header = (
    <>
      <HeaderRow testID="category-landing-header">
        <BackButton onPress={() => goBackOr('/(tabs)/home')} testID="category-landing-back-button" />
        <HeaderFill>
          <CategorySearchLauncher category={config.category} categoryTitle={categoryTitle} from={slug} />
        </HeaderFill>
        <FavoriteCtaButton
          type="category"
          slug={ambientCollection.slug}
          name={ambientCollection.title}
          iconOnly
          contained
          size={SEARCH_BAR_HOME_HEIGHT}
        />
        <AllFiltersButton
          variant="neutral"
          size={SEARCH_BAR_HOME_HEIGHT}
          onPress={() => filtersSheet.current?.present()}
          testID="category-landing-filters-button"
        />
      </HeaderRow>
      {!promoOnly && aisles?.length !== 0 && (
        <SectionErrorBoundary name="Aisles">
          <SectionHeader title={t('shopAislesTitle')} />
          <CategoryAisleCarousel
            categorySlug={slug}
            aisles={aisles}
            isLoading={!aisles}
            onAislePress={openAisle}
          />
        </SectionErrorBoundary>
      )}
      {!promoOnly && (
        <SectionErrorBoundary name="Top products">
          <CollectionSection
            slug={config.collectionSlug}
            title={t('topCategoryProducts', { category })}
            analyticsSource={source}
            onSelect={(collection) =>
              navigateToCollectionOnce(router, collection, { from: slug, categoryView: 'collection' })
            }
          />
        </SectionErrorBoundary>
      )}
      <SectionHeader title={t('exploreCategory', { category })} />
    </>
  );

  return (
    <AislePageAmbientFrame ambientColor={color} testID="category-landing-safe-area">
      {(onScroll) => (
        <CategoryFeed
          category={config.category}
          header={header}
          origin={{ source, path: [slug], collectionSlug: slug }}
          lockedStore={promoOnly ? 'amazon' : undefined}
          filtersSheetRef={filtersSheet}
          onScroll={onScroll}
          testID="category-landing-list"
        />
      )}
    </AislePageAmbientFrame>
  );
}
