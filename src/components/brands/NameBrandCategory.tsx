import type { FlashListRef } from '@shopify/flash-list';
import { router, useLocalSearchParams } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { resolveAisleAmbientColor } from '@/components/category/ambientColor';
import { BackButton, HeaderFill, HeaderRow } from '@/components/category/headerParts';
import { FoldingPills, PinnedHeader, seenInPlace } from '@/components/category/PinnedHeader';
import { CollectionSection } from '@/components/collection-section/CollectionSection';
import { ContentState } from '@/components/design-system/ContentState';
import { FilterPill } from '@/components/design-system/filters/FilterPill';
import { greys } from '@/components/design-system/greys';
import { AnimatedFlashList } from '@/components/design-system/layout/AnimatedFlashList';
import { SectionErrorBoundary } from '@/components/design-system/SectionErrorBoundary';
import { SearchBarHome } from '@/components/search/SearchBarHome';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAnalyticsSource } from '@/hooks/useAnalyticsSource';
import { useDevScrollRef } from '@/hooks/useDevScrollRef';
import { useHiddenStores } from '@/hooks/useHiddenStores';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { useWindowContentLayout } from '@/hooks/useWindowContentLayout';
import { navigateToCollectionOnce } from '@/lib/collections/collectionNavigation';
import { navigateToBrandResults, openBrandFeedOnDeal } from '@/lib/navigation/brandResults';
import { goBackOr } from '@/lib/navigation/moves';
import { firstRouteParams } from '@/lib/navigation/routeParams';
import { dealActions } from '@/stores/selected-deal-store';
import type { Collection } from '@korvanta/api';
import { ownEntry } from '@korvanta/utils/ownEntry';

import { LoadingMoreBrands, ShelvesSkeleton } from './category/listStates';
import {
  getNameBrandSectionScrollToIndexParams,
  NAME_BRAND_CATEGORY_TITLES,
  NAME_BRAND_SECTION_PILLS_HEIGHT,
  type NameBrandShelf,
  TOP_PICKS_KEY,
} from './category/nameBrandPages';
import { useNameBrandShelves } from './category/useNameBrandShelves';
import { LoadFailure } from './LoadFailure';
import { useNameBrandCategoryName } from './useNameBrandCategoryName';

const DEFAULT_COLOR = '#E59BBE';
const VIEWABILITY = { itemVisiblePercentThreshold: 20 };
const NO_ANCHOR = { disabled: true };

const goBack = () => goBackOr('/(tabs)/name-brand-deals');

/** The name brands of one category: their top picks, then a shelf for each, with a pill that leads to it. */
export function NameBrandCategory() {
  const t = useTranslations('components.pages.nameBrandCategory');
  const common = useTranslations('common');
  const { track } = useAnalytics();
  const { getCurrentSource } = useAnalyticsSource();
  const { features } = useMarketplaceCapabilities();
  const { contentInsets, sideStatus, indicatorTop } = useWindowContentLayout();
  const safeArea = useSafeAreaInsets();
  const contentWidth = useWindowDimensions().width - contentInsets.left - contentInsets.right;
  const list = useRef<FlashListRef<NameBrandShelf>>(null);
  useDevScrollRef(list);
  const scrollY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => scrollY.set(contentOffset.y));
  const [headerHeight, setHeaderHeight] = useState(0);
  const [selectedKey, setSelectedKey] = useState(TOP_PICKS_KEY);

  const params = firstRouteParams(useLocalSearchParams());
  const { category = '', color } = params;
  const title = params.title || (ownEntry(NAME_BRAND_CATEGORY_TITLES, category) ?? 'Name Brand');
  const { status, shelves, isLoadingMore, loadMore, retry } = useNameBrandShelves(category);
  const nameOf = useNameBrandCategoryName();
  const hiddenStores = useHiddenStores();
  const labelOf = ({ brand }: NameBrandShelf) => brand?.brandName ?? t('topPicksTitle');

  const reportView = useEffectEvent(() =>
    track('viewed_name_brand_category', { category, title, source: getCurrentSource() }),
  );
  useEffect(() => {
    if (status === 'success') reportView();
  }, [status]);

  function openTopPicks(shelf: Collection) {
    const source = getCurrentSource();
    const collection = { ...shelf, title: nameOf(category), types: ['name_brand'], metadata: { color } };
    if (!navigateToCollectionOnce(router, collection, { from: [source, category] })) return;
    track('clicked_collection', { collection_slug: shelf.slug, source, action: 'view_all_top_picks' });
  }

  function renderShelf({ item }: { item: NameBrandShelf }) {
    const { brand, deals } = item;
    const shelf = {
      title: labelOf(item),
      limit: deals.length,
      initialDeals: deals,
      analyticsSource: getCurrentSource(),
      brandNameCategory: category,
    };
    if (!brand) {
      return (
        <CollectionSection
          {...shelf}
          slug={params.slug || `name_brand_${category}`}
          // A market may have name brands, yet no page for a collection.
          showNavigation={features.curated_collections}
          headerInsets={{
            left: safeArea.left - contentInsets.left,
            right: safeArea.right - contentInsets.right,
          }}
          onSelect={openTopPicks}
        />
      );
    }
    const { brandName, brandSlug } = brand;
    const results = () => ({
      ...brand,
      color: brand.color ?? color,
      from: [getCurrentSource(), category, brandName],
    });
    return (
      <CollectionSection
        key={item.key}
        {...shelf}
        slug={`name_brand::${brandName}`}
        brandSlug={brandSlug}
        onSelect={() => {
          track('clicked_brand', {
            brand_name: brandName,
            source: getCurrentSource(),
            from_page: 'name_brand_category',
          });
          navigateToBrandResults(router, results());
        }}
        onDealPress={(deal) => openBrandFeedOnDeal(router, dealActions, results(), deal)}
      />
    );
  }

  function jumpTo(key: string, index: number) {
    setSelectedKey(key);
    void list.current?.scrollToIndex(getNameBrandSectionScrollToIndexParams(index, headerHeight));
  }

  const withoutShelves =
    !category || status === 'success' ? (
      <ContentState
        kind="empty"
        title={common('noDealsFound')}
        description={hiddenStores?.reason ?? common('noDealsDescription')}
        action={hiddenStores?.wayOn ?? { label: common('goBack'), onPress: goBack }}
        testID="name-brand-category-empty"
      />
    ) : status === 'error' ? (
      <LoadFailure message={t('loadFailed')} retryLabel={t('retry')} onRetry={retry} />
    ) : (
      <ShelvesSkeleton contentWidth={contentWidth} />
    );

  return (
    <View style={[styles.screen, { paddingLeft: contentInsets.left, paddingRight: contentInsets.right }]}>
      <PinnedHeader
        color={resolveAisleAmbientColor(color, DEFAULT_COLOR)}
        scrollY={scrollY}
        onHeightChange={setHeaderHeight}
      >
        <HeaderRow>
          <BackButton onPress={goBack} testID="name-brand-category-back-button" />
          <HeaderFill>
            <SearchBarHome
              glass
              noOuterPadding
              centerStaticPlaceholder
              staticPlaceholder={t('searchAllBrandsPlaceholder')}
              onPress={() =>
                router.push({ pathname: '/brands', params: { from: getCurrentSource(), autoFocus: 'true' } })
              }
            />
          </HeaderFill>
        </HeaderRow>
        {/* Its room is kept while the shelves load, so that they come where their skeletons stood. */}
        <FoldingPills height={NAME_BRAND_SECTION_PILLS_HEIGHT} scrollY={scrollY}>
          {shelves.map((shelf, index) => (
            <FilterPill
              key={shelf.key}
              label={labelOf(shelf)}
              action="toggle"
              state={shelf.key === selectedKey ? 'selected' : 'idle'}
              onPress={() => jumpTo(shelf.key, index)}
              testID={`name-brand-category-pill-${shelf.key}`}
            />
          ))}
        </FoldingPills>
      </PinnedHeader>
      <AnimatedFlashList
        ref={list}
        data={shelves}
        renderItem={(row) => (
          <SectionErrorBoundary name="Name brands" resetKey={row.item.key}>
            {renderShelf(row)}
          </SectionErrorBoundary>
        )}
        keyExtractor={({ key }) => key}
        getItemType={({ brand }) => (brand ? 'brandSection' : 'topPicks')}
        ListEmptyComponent={withoutShelves}
        ListFooterComponent={isLoadingMore ? <LoadingMoreBrands /> : null}
        onEndReached={loadMore}
        onEndReachedThreshold={0.5}
        viewabilityConfig={VIEWABILITY}
        onViewableItemsChanged={({ viewableItems: [first] }) => first?.item && setSelectedKey(first.item.key)}
        onScroll={onScroll}
        scrollEventThrottle={16}
        drawDistance={200}
        maintainVisibleContentPosition={NO_ANCHOR}
        automaticallyAdjustsScrollIndicatorInsets={!sideStatus}
        scrollIndicatorInsets={sideStatus ? { top: indicatorTop } : undefined}
        style={seenInPlace(headerHeight)}
        contentContainerStyle={{ paddingTop: headerHeight, paddingBottom: 90 }}
        testID="name-brand-category-list"
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, overflow: 'hidden', backgroundColor: greys.page } });
