import { useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { resolveAisleAmbientColor } from '@/components/category/ambientColor';
import { CategoryFeed } from '@/components/category/CategoryFeed';
import { CATEGORY_LOCK } from '@/components/category/categoryFilters';
import { CategorySearchLauncher } from '@/components/category/CategorySearchLauncher';
import { useAislePress } from '@/components/category/useAislePress';
import { CollectionSection } from '@/components/collection-section/CollectionSection';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { SectionErrorBoundary } from '@/components/design-system/SectionErrorBoundary';
import { SectionHeader } from '@/components/design-system/SectionHeader';
import { TitleBar } from '@/components/design-system/TitleBar';
import { ScreenFilters } from '@/components/filters/ScreenFilters';
import { HOUSEHOLD_CATEGORIES } from '@/constants/aisles';
import { categoryLandingConfigs } from '@/constants/categoryLandings';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { encodeCollectionParam } from '@/lib/collections/collectionNavigation';
import { goBackOr, pushOnce } from '@/lib/navigation/moves';

import { AisleCarousel } from './AisleCarousel';

const { slug, category, accentColor, collectionSlug } = categoryLandingConfigs.household;
const FILTERS = { categories: [category] };
const ORIGIN = { source: 'household_landing', path: [slug], collectionSlug: slug };

/** The household's landing: white, with aisles of its own. */
export function HouseholdScreen() {
  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <ScreenFilters initialFilters={FILTERS} lockedFilters={CATEGORY_LOCK}>
        <CategoryFeed category={category} header={<Head />} origin={ORIGIN} testID="household-list" />
      </ScreenFilters>
    </SafeAreaView>
  );
}

function Head() {
  const t = useTranslations('components.pages.household');
  const { features } = useMarketplaceCapabilities();
  const openAisle = useAislePress(slug, resolveAisleAmbientColor(useLocalSearchParams().color, accentColor));
  return (
    <>
      <TitleBar title={t('title')} onBack={() => goBackOr('/(tabs)/home')} />
      <View style={styles.search}>
        <CategorySearchLauncher
          category={HOUSEHOLD_CATEGORIES}
          categoryTitle={t('searchCategoryNames.household')}
          from={slug}
        />
      </View>
      <SectionHeader title={t('shopAislesTitle')} />
      <AisleCarousel onAislePress={openAisle} />
      <SectionErrorBoundary name="Top products">
        <CollectionSection
          slug={collectionSlug}
          title={t('topProductsTitle')}
          analyticsSource={ORIGIN.source}
          // Other markets have its deals, yet no page for it.
          showNavigation={features.collections}
          onSelect={(collection) =>
            pushOnce({
              pathname: '/collection',
              params: { collection: encodeCollectionParam(JSON.stringify(collection)), from: slug },
            })
          }
        />
      </SectionErrorBoundary>
      <SectionHeader title={t('exploreTitle')} />
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#FFFFFF' },
  search: { paddingHorizontal: 14, paddingTop: 4 },
});
