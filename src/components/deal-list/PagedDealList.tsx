import type { FlashListRef, ListRenderItemInfo, ViewToken } from '@shopify/flash-list';
import { type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScrollHandlerProcessed } from 'react-native-reanimated';

import { DealListItemSkeleton } from '@/components/deal-card/DealListItemSkeleton';
import { useRowPicturesAhead } from '@/components/deal-card/useRowPicturesAhead';
import { DealsError } from '@/components/design-system/empty-states/DealsError';
import { FilterLoadingSpinner } from '@/components/design-system/filters/FilterLoadingSpinner';
import {
  createSharedRowOffset,
  SharedRowOffsetContext,
} from '@/components/design-system/filters/sharedRowOffset';
import { AnimatedFlashList } from '@/components/design-system/layout/AnimatedFlashList';
import { BrandedPullToRefresh } from '@/components/design-system/pull-to-refresh/BrandedPullToRefresh';
import { CARD_VIEWABILITY, type FeedCardRow } from '@/components/interstitials/feedCardRows';
import { useDevScrollRef } from '@/hooks/useDevScrollRef';
import type { DealList } from '@/hooks/useLoadDeals';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { type DealListRow, dealListRows, FILTER_ROW_INDEX, isCard, rowKey, rowType } from './dealListRows';
import { DealListSkeleton } from './DealListSkeleton';
import { NothingFound } from './NothingFound';
import { useJumpToRow } from './useJumpToRow';
import { useLoadOnFilterChange } from './useLoadOnFilterChange';
import { useSpokenArrival } from './useSpokenArrival';

export interface PagedDealListProps {
  /** The screen's `useLoadDeals`. `PagedDealList` decides when it loads. */
  list: DealList;
  /** Is given the deal's place among the rows under the filters. */
  renderDeal: (deal: ProductDeal, index: number) => ReactElement;
  /** They stand between the deals, and are counted when half of one is seen. */
  cards?: readonly FeedCardRow[];
  /** For a list without cards: a deal has come wholly into view, or no longer is. */
  onDealViewable?: (deal: ProductDeal, isViewable: boolean) => void;
  /** Another value loads the list anew, as other filters do. */
  reloadKey?: string;
  /** Scrolls away above the filters. */
  header?: ReactNode;
  /** Stays at the top, on white. Without one, a list for other filters starts at its header. */
  filterRow: ReactNode;
  /** Shown instead of `filterRow` until it sticks, without a ground of its own. */
  restingFilterRow?: ReactNode;
  /** Under the filter row, while the deals of the former filters still stand. */
  updatingMessage: string;
  /** In place of the usual `NothingFound`. */
  nothingFound?: ReactElement;
  /** In place of the skeleton under the last deal. */
  loadingMore?: ReactElement;
  /** Other deals that follow the last page, under a heading of their own. */
  tail?: { heading: ReactNode; deals: readonly ProductDeal[]; footer: ReactNode; loadMore: () => void };
  onScroll?: ScrollHandlerProcessed;
  /** Height of what covers the top of the list: the refresh indicator appears below it. */
  topInset?: number;
  /** Height of what covers the end of the list, such as the tab bar. */
  bottomInset?: number;
  testID?: string;
}

const WHOLLY_VISIBLE = { itemVisiblePercentThreshold: 100 };
const STICKY_ROWS = [FILTER_ROW_INDEX];
/** Of the list's height: the next page is asked for well before the shopper gets there. */
const END_THRESHOLD = 1.5;
/** Deals are only appended or replaced, so the list never has to hold its scroll position. */
const NO_ANCHOR = { disabled: true };

/** A page of deals under their filters: it loads, follows the filters, pages, refreshes and says what fails. */
export function PagedDealList({
  list,
  renderDeal,
  cards,
  onDealViewable,
  reloadKey,
  header,
  filterRow,
  restingFilterRow,
  updatingMessage,
  nothingFound,
  loadingMore,
  tail,
  onScroll,
  topInset,
  bottomInset = 0,
  testID,
}: PagedDealListProps) {
  const { deals, hasError, hasMore, currentPage, loading, isReloading, isRefreshing } = list;
  const { loadDeals, loadMoreDeals, refresh, retry } = list;
  const scroller = useRef<FlashListRef<DealListRow>>(null);
  useDevScrollRef(scroller);
  const [pillOffset] = useState(createSharedRowOffset);
  const ownRows = dealListRows({ deals, hasError, hasMore, currentPage, isReloading }, cards);
  const rows: DealListRow[] = tail ? [...ownRows, 'tailHeading', ...tail.deals, 'tailFooter'] : ownRows;
  const isUpdating = isReloading && !isRefreshing && deals.length > 0;

  useRowPicturesAhead(deals);
  useSpokenArrival(list);
  useLoadOnFilterChange(
    loadDeals,
    useJumpToRow(scroller, filterRow ? FILTER_ROW_INDEX : 0, isReloading),
    reloadKey,
  );

  // The list tracks rows by their index, and would not report new deals that take the places of old ones.
  const firstDeal = deals[0];
  useEffect(() => {
    if (firstDeal) scroller.current?.recomputeViewableItems();
  }, [firstDeal]);

  function noteViewable({ changed }: { changed: ViewToken<DealListRow>[] }) {
    for (const { item, isViewable } of changed) {
      if (!item || typeof item === 'string') continue;
      if (!isCard(item)) onDealViewable?.(item, isViewable);
      else if (isViewable) item.onSeen();
    }
  }

  // Where every deal of a page is hidden, there is nothing to scroll towards the next.
  const isStarved = deals.length === 0 && hasMore && !loading && !isReloading;
  useEffect(() => {
    if (isStarved) void loadMoreDeals();
  }, [isStarved, loadMoreDeals]);

  function renderRow({ item: row, index, target }: ListRenderItemInfo<DealListRow>) {
    switch (row) {
      case 'header':
        return <View>{header}</View>;
      case 'filters': {
        const resting = target !== 'StickyHeader' && restingFilterRow;
        return (
          <View style={[!!filterRow && styles.filters, !!filterRow && !resting && styles.white]}>
            {resting || filterRow}
            {isUpdating && <FilterLoadingSpinner message={updatingMessage} />}
          </View>
        );
      }
      case 'loading':
        return <DealListSkeleton />;
      case 'loadingMore':
        return loadingMore ?? <DealListItemSkeleton />;
      case 'failure':
        return <DealsError handleRefresh={retry} />;
      case 'nothingFound':
        return nothingFound ?? <NothingFound />;
      case 'tailHeading':
        return <View>{tail?.heading}</View>;
      case 'tailFooter':
        return <View>{tail?.footer}</View>;
      default:
        return isCard(row) ? row.element : renderDeal(row, index - FILTER_ROW_INDEX - 1);
    }
  }

  return (
    <SharedRowOffsetContext value={pillOffset}>
      <BrandedPullToRefresh
        refreshing={isRefreshing}
        onRefresh={() => refresh()}
        animated
        animatedOnScroll={onScroll}
        indicatorTopInset={topInset}
      >
        {({ androidPullStyle: _pullStyle, ...scrollProps }) => (
          <AnimatedFlashList
            {...scrollProps}
            ref={scroller}
            data={rows}
            renderItem={renderRow}
            keyExtractor={rowKey}
            getItemType={rowType}
            stickyHeaderIndices={filterRow ? STICKY_ROWS : undefined}
            viewabilityConfig={onDealViewable ? WHOLLY_VISIBLE : CARD_VIEWABILITY}
            onViewableItemsChanged={cards || onDealViewable ? noteViewable : undefined}
            keyboardShouldPersistTaps="handled"
            maintainVisibleContentPosition={NO_ANCHOR}
            onEndReached={tail?.loadMore ?? loadMoreDeals}
            onEndReachedThreshold={END_THRESHOLD}
            showsVerticalScrollIndicator={false}
            contentContainerStyle={{ paddingBottom: bottomInset }}
            testID={testID}
          />
        )}
      </BrandedPullToRefresh>
    </SharedRowOffsetContext>
  );
}

const styles = StyleSheet.create({ filters: { paddingVertical: 8 }, white: { backgroundColor: '#FFFFFF' } });
