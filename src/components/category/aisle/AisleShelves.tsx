import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { ScrollHandlerProcessed } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { DealCarousel } from '@/components/deal-card/DealCarousel';
import { ContentState } from '@/components/design-system/ContentState';
import { AnimatedFlashList } from '@/components/design-system/layout/AnimatedFlashList';
import { BrandedPullToRefresh } from '@/components/design-system/pull-to-refresh/BrandedPullToRefresh';
import { SectionHeader } from '@/components/design-system/SectionHeader';
import { useAnalytics } from '@/hooks/useAnalytics';
import { getSubcategoryDisplayName } from '@/lib/collections/subcategoryNames';
import { getCategorySubcategoryHref } from '@/lib/navigation/categoryRoutes';
import { pushOnce } from '@/lib/navigation/moves';
import { useSeasonalBadges } from '@/stores/seasonal-badge-store';
import type { Aisle, AisleDetail } from '@korvanta/api/endpoints/aisles';
import type { ProductDeal } from '@korvanta/utils';

import { CategoryAisleCarousel } from '../CategoryAisleCarousel';
import { aisleListParams, type OpenAisle } from './aisleLinks';

interface Props {
  aisle: OpenAisle;
  name: string;
  subcategories: Aisle[];
  topProducts: ProductDeal[];
  shelves: AisleDetail['subcategory_deals'];
  header: ReactNode;
  isRefreshing: boolean;
  onRefresh: () => void;
  onScroll: ScrollHandlerProcessed;
}

/** Without a subcategory, the top products. */
type Shelf = { subcategory?: Aisle; deals: ProductDeal[] };

const shelfKey = ({ subcategory }: Shelf) => (subcategory ? `in-${subcategory.slug}` : 'top');

export function AisleShelves({
  aisle,
  name,
  subcategories,
  topProducts,
  shelves,
  header,
  isRefreshing,
  onRefresh,
  onScroll,
}: Props) {
  const t = useTranslations('components.pages.householdAisle');
  const { track } = useAnalytics();
  const { landingSlug, aisleSlug } = aisle;
  const cardProps = {
    getAnalyticsSource: () => `${landingSlug}_${aisleSlug}`,
    getAnalyticsSourcePathBreakdown: () => [landingSlug, aisleSlug],
    seasonalBadges: useSeasonalBadges(),
  };
  const displayName = (subcategory: Aisle) =>
    getSubcategoryDisplayName(subcategory, aisleSlug, t('homeAudioReceiversAmplifiers'));

  function openList(title: string, subcategory?: string) {
    if (!pushOnce(getCategorySubcategoryHref(landingSlug, aisleListParams(aisle, title, subcategory))))
      return;
    track(`clicked_${landingSlug}_view_all`, {
      aisle_slug: aisleSlug,
      ...(subcategory ? { section: 'subcategory', subcategory } : { section: 'top_products' }),
    });
  }

  function renderShelf({ item }: { item: Shelf }) {
    const { subcategory, deals } = item;
    const title = subcategory ? displayName(subcategory) : t('topProductsHeading', { name });
    const viewAll = {
      accessibilityLabel: `${t('viewAll')} ${title}`,
      onPress: () => openList(title, subcategory?.name),
    };
    return (
      <>
        <SectionHeader title={title} viewAll={viewAll} />
        <DealCarousel key={shelfKey(item)} deals={deals} productCardProps={cardProps} />
      </>
    );
  }

  const head = (
    <>
      {header}
      {subcategories.length > 0 && (
        <>
          <SectionHeader title={t('shopHeading', { name })} />
          <CategoryAisleCarousel
            categorySlug={landingSlug}
            aisleSlug={landingSlug === 'household' ? undefined : aisleSlug}
            aisles={subcategories}
            displayNameOverrides={Object.fromEntries(
              subcategories.map((one) => [one.slug, displayName(one)]),
            )}
            onAislePress={({ name: title, filterName = title }) => openList(title, filterName)}
          />
        </>
      )}
    </>
  );

  return (
    <BrandedPullToRefresh refreshing={isRefreshing} onRefresh={onRefresh} animatedOnScroll={onScroll}>
      {({ androidPullStyle: _pullStyle, ...scrollProps }) => (
        <AnimatedFlashList<Shelf>
          {...scrollProps}
          data={topProducts.length > 0 ? [{ deals: topProducts }, ...shelves] : shelves}
          renderItem={renderShelf}
          keyExtractor={shelfKey}
          ListHeaderComponent={head}
          ListEmptyComponent={subcategories.length === 0 ? <NothingInAisle /> : null}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
          testID="aisle-shelves"
        />
      )}
    </BrandedPullToRefresh>
  );
}

function NothingInAisle() {
  const t = useTranslations('common');
  return <ContentState kind="empty" title={t('noDealsFound')} description={t('noDealsDescription')} />;
}

const styles = StyleSheet.create({ content: { paddingBottom: 90 } });
