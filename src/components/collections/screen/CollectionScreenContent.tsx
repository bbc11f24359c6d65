import type { FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { DealListItem } from '@/components/deal-card/DealListItem';
import { DealListSkeleton } from '@/components/deal-list/DealListSkeleton';
import { DebugIndex } from '@/components/deal-list/DebugIndex';
import { ListNote } from '@/components/deal-list/ListNote';
import { LoadingMoreFooter } from '@/components/deal-list/LoadingMoreFooter';
import { NothingFound } from '@/components/deal-list/NothingFound';
import { DealsError } from '@/components/design-system/empty-states/DealsError';
import { RecyclingList } from '@/components/design-system/layout/RecyclingList';
import { FiltersBottomSheet } from '@/components/filters/FiltersBottomSheet';
import { SubcategoryFilter } from '@/components/filters/SubcategoryFilter';
import type { FilterSheetHandle } from '@/components/filters/useFilterSheet';
import { HarlidGiveawayCard } from '@/components/giveaway/HarlidGiveawayCard';
import { CARD_VIEWABILITY, countSeenCards } from '@/components/interstitials/feedCardRows';
import { useFeedCards } from '@/components/interstitials/useFeedCards';
import { useAnalyticsSource } from '@/hooks/useAnalyticsSource';
import { useBrowseScrollRestoration } from '@/hooks/useBrowseScrollRestoration';
import { useDevScrollRef } from '@/hooks/useDevScrollRef';
import { useFilters } from '@/hooks/useFilters';
import { shouldScrollCollectionSubcategoryPills } from '@/lib/collections/collectionPresentation';
import { goBackOr } from '@/lib/navigation/moves';
import { useActiveHarlidSession } from '@/stores/harlid-session-store';
import type { Collection } from '@korvanta/api';
import type { FilterState } from '@korvanta/utils/deals/filterState';
import { ownEntry } from '@korvanta/utils/ownEntry';

import { CollectionHeader } from '../CollectionHeader';
import {
  getCollectionCatalogBannerTitle,
  getCollectionCreator,
  getCollectionListTopInset,
  PARTNER_COLLECTION_SLUG,
  shouldKeepCreatorSummarySticky,
} from '../collectionTraits';
import { SimilarBrandsHeader } from '../SimilarBrandsHeader';
import { CollectionChrome } from './CollectionChrome';
import { buildCollectionRows, type CollectionRow, collectionRowKey } from './collectionRows';
import { ExploreBand, FallbackLoader, ItemsSectionTitle } from './listParts';
import { useCollectionDeals } from './useCollectionDeals';

/** Where the way back leads when no screen lies under this one. */
const ORIGINS = { collections: '/(tabs)/home/collections', hot: '/(tabs)/hot' } as const;
const BRAND_ORIGINS = ['name_brand', 'name_brand_category'];
const NO_ANCHOR = { disabled: true };

interface Props {
  selectedCollection: Collection;
  initialFilters: FilterState;
  fromParam?: string;
  brandSlug?: string;
}

export function CollectionScreenContent({
  selectedCollection,
  initialFilters,
  fromParam = '',
  brandSlug,
}: Props) {
  const t = useTranslations('components.pages.collections');
  const home = useTranslations('components.home');
  const { getCurrentSourcePathBreakdown } = useAnalyticsSource();
  const { values, resetFilters } = useFilters();
  const scroller = useRef<FlashListRef<CollectionRow>>(null);
  useDevScrollRef(scroller);
  const filtersSheet = useRef<FilterSheetHandle>(null);
  const scrollY = useSharedValue(0);
  const [chromeHeight, setChromeHeight] = useState(0);

  const { slug, title, types } = selectedCollection;
  const list = useCollectionDeals(selectedCollection, initialFilters, scroller);
  const { deals, fallbackDeals, explores, funnels, hasFiltersChanged, loadDeals } = list;
  const restoration = useBrowseScrollRestoration({
    listRef: scroller,
    positionKey: `collection:${slug}:${JSON.stringify(values)}`,
    contentLength: deals.length + fallbackDeals.length,
    ready: !list.loading && chromeHeight > 0,
    hasMore: list.hasMore || (list.shouldShowFallbackDeals && list.hasFallbackMore),
  });

  const creator = getCollectionCreator(selectedCollection);
  const isBrandCollection = BRAND_ORIGINS.includes(fromParam) || !!types?.includes('name_brand');
  const isSearchCollection = !!initialFilters.searchQuery;
  const bannerTitle = getCollectionCatalogBannerTitle({
    selectedCollection,
    isCreatorCollection: !!creator,
    isSearchCollection,
    isBrandCollection,
    localizedDealsWord: home('collections.catalogTitleKeyword'),
    formatCatalogTitle: (name) => home('collections.catalogTitle', { title: name }),
  });
  const pinsSummary = shouldKeepCreatorSummarySticky(slug, !!creator);
  const hasScrollingPills = shouldScrollCollectionSubcategoryPills(slug);
  const { addChromeSpacer, stickyHeaderOffset } = getCollectionListTopInset(
    explores || pinsSummary,
    chromeHeight,
  );
  const cards = useFeedCards({
    section: 'mobile:deals',
    dealCount: deals.length,
    category: selectedCollection.metadata?.category,
    withMembership: true,
  });
  const { session, hasEntered, myEntryNumber } = useActiveHarlidSession();
  const [isGiveawayInView, setIsGiveawayInView] = useState(false);
  const rows = buildCollectionRows({
    ...list,
    cards,
    addChromeSpacer,
    hasScrollingPills,
    summary: pinsSummary ? 'sticky' : bannerTitle || hasFiltersChanged || creator ? 'plain' : 'none',
    hasPartnerGiveaway: slug === PARTNER_COLLECTION_SLUG && !!session?.id,
    hasItemsTitle: !!creator?.itemsSectionTitle,
  });
  const hasDeals = !list.hasError && deals.length + fallbackDeals.length > 0;

  const header = { selectedCollection, brandSlug, isBrandSearch: isBrandCollection, isSearchCollection };
  const pills = {
    subcategories: initialFilters.subcategories,
    activeSubcategories: values.activeSubcategories,
  };
  const source = `${slug}_collection`;
  const brandName = values.brandName.trim();

  const goBack = () => goBackOr(ownEntry(ORIGINS, fromParam) ?? '/(tabs)/home');

  function clearFilters() {
    Keyboard.dismiss();
    resetFilters();
  }

  function renderRow({ item: row }: { item: CollectionRow }) {
    switch (row._type) {
      case 'chromeSpacer':
        return <View style={{ height: chromeHeight }} />;
      case 'subcategoryPills':
        return values.searchQuery ? null : <SubcategoryFilter {...pills} surface="transparent" />;
      case 'summary':
        return (
          <CollectionHeader
            {...header}
            section="details"
            catalogBannerTitle={bannerTitle}
            hasFiltersChanged={hasFiltersChanged}
            onClearCollection={clearFilters}
            clearButtonText={home('summary.clearFilters')}
            scrollY={scrollY}
          />
        );
      case 'listItem':
        return (
          <>
            <DealListItem
              {...(row.isFallback ? funnels.fallback : funnels.main)}
              deal={row.item}
              collectionSlug={slug}
              collectionTitle={title}
              funnelSource="collection"
              getAnalyticsSource={() => source}
              getAnalyticsSourcePathBreakdown={() => getCurrentSourcePathBreakdown([source])}
            />
            <DebugIndex index={row.dealIndex} />
          </>
        );
      case 'card':
        return row.element;
      case 'partnerGiveaway':
        return (
          session && (
            <HarlidGiveawayCard
              session={session}
              hasEntered={hasEntered}
              myEntryNumber={myEntryNumber}
              section="mobile:deals"
              isVisible={isGiveawayInView}
            />
          )
        );
      case 'loader':
        return <DealListSkeleton />;
      case 'error':
        return <DealsError handleRefresh={() => void loadDeals(1)} />;
      case 'empty':
        return (
          <NothingFound>
            <ListNote title={t('emptyFiltered.title')} hint={t('emptyFiltered.description')} />
          </NothingFound>
        );
      case 'itemsSectionTitle':
        return <ItemsSectionTitle title={creator?.itemsSectionTitle} />;
      case 'exploreDeals':
        return <ExploreBand />;
      case 'moreFromCollection':
        if (brandName) return <SimilarBrandsHeader brandName={brandName} />;
        return <ListNote ruled title={t('endOfResults')} hint={t('endOfResultsHint')} />;
      case 'dealsFromCollection':
        if (brandName) return <SimilarBrandsHeader brandName={brandName} emptyNote={t('noResultsTitle')} />;
        return <ListNote title={t('noResultsTitle')} hint={t('noResultsHint')} />;
      case 'fallbackLoader':
        return <FallbackLoader />;
    }
  }

  return (
    <View style={styles.screen}>
      <CollectionChrome
        collection={selectedCollection}
        scrollY={scrollY}
        height={chromeHeight}
        onHeightChange={setChromeHeight}
        hasBanner={!!bannerTitle}
        isUpdating={!explores && hasDeals && list.isReloading}
      >
        <CollectionHeader {...header} section="chrome" onGoBack={goBack} filtersSheetRef={filtersSheet} />
        {!explores && (
          <CollectionHeader
            {...header}
            {...pills}
            section="filters"
            searchQuery={values.searchQuery}
            hideSubcategoryFilter={hasScrollingPills}
          />
        )}
      </CollectionChrome>
      {/* Its rows begin under the chrome. */}
      {chromeHeight > 0 && (
        <RecyclingList
          ref={scroller}
          testID="collection-list"
          data={rows}
          renderItem={renderRow}
          keyExtractor={collectionRowKey}
          getItemType={(row) => row._type}
          viewabilityConfig={CARD_VIEWABILITY}
          onViewableItemsChanged={(change) => {
            countSeenCards(change);
            setIsGiveawayInView(change.viewableItems.some(({ item }) => item._type === 'partnerGiveaway'));
          }}
          stickyHeaderIndices={rows.flatMap((row, index) => (row.isSticky ? [index] : []))}
          stickyHeaderConfig={{ offset: stickyHeaderOffset, hideRelatedCell: true }}
          ListFooterComponent={
            hasDeals ? <LoadingMoreFooter isLoading={list.isLoadingMore || list.isLoadingFallback} /> : null
          }
          onEndReached={list.loadMoreDeals}
          onEndReachedThreshold={0.8}
          onScroll={(event) => {
            scrollY.set(event.nativeEvent.contentOffset.y);
            restoration.onScroll(event);
          }}
          onScrollBeginDrag={restoration.onScrollBeginDrag}
          scrollEventThrottle={16}
          drawDistance={200}
          maintainVisibleContentPosition={NO_ANCHOR}
          bounces={false}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
        />
      )}
      <FiltersBottomSheet bottomSheetRef={filtersSheet} subcategories={pills.subcategories} includeSorting />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#fff' },
  content: { paddingBottom: 90 },
});
