import type { FlashListRef, ListRenderItemInfo } from '@shopify/flash-list';
import { type PropsWithChildren, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { SimilarBrandsHeader } from '@/components/collections/SimilarBrandsHeader';
import { DealListItem } from '@/components/deal-card/DealListItem';
import { useRowPicturesAhead } from '@/components/deal-card/useRowPicturesAhead';
import { DealListSkeleton } from '@/components/deal-list/DealListSkeleton';
import { ListNote } from '@/components/deal-list/ListNote';
import { LoadingMoreFooter } from '@/components/deal-list/LoadingMoreFooter';
import { NothingFound } from '@/components/deal-list/NothingFound';
import { DealsError } from '@/components/design-system/empty-states/DealsError';
import { FilterLoadingSpinner } from '@/components/design-system/filters/FilterLoadingSpinner';
import {
  createSharedRowOffset,
  SharedRowOffsetContext,
} from '@/components/design-system/filters/sharedRowOffset';
import { greys } from '@/components/design-system/greys';
import { RecyclingList } from '@/components/design-system/layout/RecyclingList';
import { useInert } from '@/components/design-system/useInert';
import { DealFilters } from '@/components/filters/DealFilters';
import { FiltersBottomSheet } from '@/components/filters/FiltersBottomSheet';
import { PinnedFilters } from '@/components/filters/PinnedFilters';
import { SortBottomSheet } from '@/components/filters/SortBottomSheet';
import type { FilterSheetHandle } from '@/components/filters/useFilterSheet';
import { CARD_VIEWABILITY, countSeenCards } from '@/components/interstitials/feedCardRows';
import { useFeedCards } from '@/components/interstitials/useFeedCards';
import { useBrowseScrollRestoration } from '@/hooks/useBrowseScrollRestoration';
import { useDevScrollRef } from '@/hooks/useDevScrollRef';
import { useFilters } from '@/hooks/useFilters';
import { useSearchSeenDepth } from '@/hooks/useSearchSeenDepth';

import { EmptySearch } from './EmptySearch';
import { SearchCorrectionBanner } from './SearchCorrectionBanner';
import { RESULTS_COLUMN } from './SearchHeader';
import type { SearchRoute } from './searchRoute';
import { buildSearchRows, dealOfRow, type SearchResultRow, searchRowKey } from './searchRows';
import type { SearchQuery } from './useSearchQuery';
import { useSearchResults } from './useSearchResults';

const NO_ANCHOR = { disabled: true };

const rowType = (row: SearchResultRow) => row._type;

/** The results under their filters, with the sheets that those open. */
export function SearchResultsList({ route, search }: { route: SearchRoute; search: SearchQuery }) {
  const t = useTranslations('native.searchScreen');
  const home = useTranslations('components.home');
  const { bottom } = useSafeAreaInsets();
  const { values } = useFilters();
  const scroller = useRef<FlashListRef<SearchResultRow>>(null);
  useDevScrollRef(scroller);
  const filtersSheet = useRef<FilterSheetHandle>(null);
  const sortSheet = useRef<FilterSheetHandle>(null);
  const [pillOffset] = useState(createSharedRowOffset);
  const [isBarPinned, setIsBarPinned] = useState(false);

  const list = useSearchResults(route, search.triggerReason, scroller);
  const {
    deals,
    hasSomethingToSearch,
    allDealsRef,
    loadDeals,
    searchInsteadFor,
    setNextSearchTriggerReason,
  } = list;
  useRowPicturesAhead(deals);
  const cards = useFeedCards({
    section: 'mobile:deals',
    dealCount: deals.length,
    category: values.categories[0],
  });
  const rows = buildSearchRows({ ...list, cards });
  const filterRowIndex = rows.findIndex((row) => row._type === 'dealFilters');
  const lockedStore = route.isScopedPromo ? route.ownFilters.store : undefined;
  const brandFilter = list.brandName.trim();
  const source = route.brandName ? `${route.brandName}_brand_name` : 'search_grid';

  const restoration = useBrowseScrollRestoration({
    listRef: scroller,
    positionKey: `search:${JSON.stringify(values)}:${route.brandSlug}`,
    contentLength: deals.length,
    ready: !list.loading,
    hasMore: list.hasMore,
  });

  // The list tracks rows by their index, and would not report new results that take the places of old ones.
  const seenDepth = useSearchSeenDepth(dealOfRow);
  const firstDeal = deals[0] ?? list.fallbackDeals[0];
  useEffect(() => {
    if (firstDeal) scroller.current?.recomputeViewableItems();
  }, [firstDeal]);

  function acceptSuggestion(query: string) {
    setNextSearchTriggerReason('spell_suggestion');
    search.replaceQuery(query);
  }

  function declineCorrection(query: string) {
    search.replaceQuery(query);
    void searchInsteadFor(query);
  }

  const filterBar = (
    <DealFilters
      variant="results"
      filtersSheetRef={filtersSheet}
      sortSheetRef={sortSheet}
      isBrandSearch={route.isFromBrands || !!route.brandName}
      pinAppliedFilters={!route.isFromBrands}
      showSavedFilters={route.showSavedFilters}
      lockedStore={lockedStore}
      showRowBackdrop={false}
    />
  );

  function renderRow({ item: row, target }: ListRenderItemInfo<SearchResultRow>) {
    switch (row._type) {
      case 'summary':
        return (
          <View style={styles.summary}>
            {row.correction && (
              <SearchCorrectionBanner
                correction={row.correction}
                onSearchInstead={declineCorrection}
                onAcceptSuggestion={acceptSuggestion}
              />
            )}
          </View>
        );
      case 'emptySearch':
        return <EmptySearch onSearch={search.submit} />;
      case 'dealFilters':
        // The list would draw its pinned copy after the results, where the keyboard comes last.
        return target === 'StickyHeader' ? null : <FilterBar isCovered={isBarPinned}>{filterBar}</FilterBar>;
      case 'filterLoading':
        return <FilterLoadingSpinner message={home('loading.updating')} />;
      case 'error':
        return <DealsError handleRefresh={() => void loadDeals(1)} />;
      case 'loader':
        return <DealListSkeleton />;
      case 'listItem':
        return (
          <DealListItem
            deal={row.item}
            getAnalyticsSource={() => source}
            allDealsRef={allDealsRef}
            trackSurroundingDeals
            disableFunnel
          />
        );
      case 'card':
        return row.element;
      case 'empty':
        return (
          <NothingFound lockedStore={lockedStore}>
            <ListNote title={t('noResultsTitle')} hint={t('noResultsHint')} />
          </NothingFound>
        );
      case 'moreFromBrand':
        if (brandFilter) return <SimilarBrandsHeader brandName={brandFilter} />;
        return <ListNote ruled title={t('endOfResultsTitle')} hint={t('endOfResultsGeneric')} />;
      case 'dealsFromBrand':
        if (brandFilter)
          return <SimilarBrandsHeader brandName={brandFilter} emptyNote={t('noResultsTitle')} />;
        return <ListNote title={t('noResultsTitle')} hint={t('filteredNoMatchGeneric')} />;
    }
  }

  const isLoadingMore = list.isLoadingMore || list.isLoadingFallback;
  return (
    <SharedRowOffsetContext value={pillOffset}>
      <View style={[RESULTS_COLUMN, styles.list]}>
        <PinnedFilters isPinned={isBarPinned} style={styles.filters}>
          {filterBar}
        </PinnedFilters>
        <RecyclingList
          ref={scroller}
          data={rows}
          renderItem={renderRow}
          keyExtractor={searchRowKey}
          getItemType={rowType}
          stickyHeaderIndices={filterRowIndex < 0 ? undefined : [filterRowIndex]}
          onChangeStickyIndex={(index) => setIsBarPinned(index >= 0)}
          ListFooterComponent={rows.some(dealOfRow) ? <LoadingMoreFooter isLoading={isLoadingMore} /> : null}
          onEndReached={hasSomethingToSearch ? list.loadMoreDeals : undefined}
          onEndReachedThreshold={0.8}
          onScroll={restoration.onScroll}
          onScrollBeginDrag={restoration.onScrollBeginDrag}
          scrollEventThrottle={16}
          viewabilityConfig={CARD_VIEWABILITY}
          onViewableItemsChanged={countSeenCards}
          viewabilityConfigCallbackPairs={seenDepth}
          drawDistance={200}
          maintainVisibleContentPosition={NO_ANCHOR}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{ paddingBottom: bottom }}
          testID="search-results"
        />
      </View>
      <FiltersBottomSheet bottomSheetRef={filtersSheet} lockedStore={lockedStore} />
      <SortBottomSheet bottomSheetRef={sortSheet} />
    </SharedRowOffsetContext>
  );
}

/** Under its pinned copy, keyboard and screen reader pass it by. */
function FilterBar({ isCovered, children }: PropsWithChildren<{ isCovered: boolean }>) {
  const bar = useInert(isCovered);
  return (
    <View ref={bar} aria-hidden={isCovered} style={styles.filters}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  // Without any height above it the bar is pinned from the start, and the keyboard finds it only after the last result.
  summary: { minHeight: 1 },
  filters: {
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: greys.line,
    backgroundColor: '#fff',
  },
});
