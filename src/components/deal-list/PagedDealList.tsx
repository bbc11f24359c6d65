import { FlashList, type FlashListRef, type ListRenderItemInfo } from '@shopify/flash-list';
import { type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DealListItemSkeleton } from '@/components/deal-card/DealListItemSkeleton';
import { DealsError } from '@/components/design-system/empty-states/DealsError';
import { KorvantaEmpty } from '@/components/design-system/empty-states/KorvantaEmpty';
import { FilterLoadingSpinner } from '@/components/design-system/filters/FilterLoadingSpinner';
import {
  createSharedRowOffset,
  SharedRowOffsetContext,
} from '@/components/design-system/filters/sharedRowOffset';
import { BrandedPullToRefresh } from '@/components/design-system/pull-to-refresh/BrandedPullToRefresh';
import { useFilters } from '@/hooks/useFilters';
import type { DealList } from '@/hooks/useLoadDeals';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { type DealListRow, dealListRows, FILTER_ROW_INDEX, rowKey, rowType } from './dealListRows';
import { DealListSkeleton } from './DealListSkeleton';
import { useJumpToRow } from './useJumpToRow';
import { useLoadOnFilterChange } from './useLoadOnFilterChange';

export interface PagedDealListProps {
  /** The screen's `useLoadDeals`. This component tells it when to load. */
  list: DealList;
  renderDeal: (deal: ProductDeal, index: number) => ReactElement;
  /** Scrolls away above the filters. */
  header?: ReactNode;
  /** Stays at the top. */
  filterRow: ReactNode;
  /** Under the filter row, while the deals of the former filters still stand. */
  updatingMessage: string;
  /** In place of the usual picture with its way back to the screen's own filters. */
  nothingFound?: ReactElement;
  /** Other deals that follow the last page, under a heading of their own. */
  tail?: { heading: ReactNode; deals: readonly ProductDeal[]; footer: ReactNode; loadMore: () => void };
  /** What covers the end of the list, such as the tab bar. */
  bottomInset?: number;
  testID?: string;
}

const STICKY_ROWS = [FILTER_ROW_INDEX];
/** Of the list's height: the next page is asked for well before the shopper gets there. */
const END_THRESHOLD = 1.5;
/** Deals are only ever appended or replaced, so there is no place to hold. */
const NO_ANCHOR = { disabled: true };

/** A page of deals under their filters: it loads, follows the filters, pages, refreshes and says what fails. */
export function PagedDealList({
  list,
  renderDeal,
  header,
  filterRow,
  updatingMessage,
  nothingFound,
  tail,
  bottomInset = 0,
  testID,
}: PagedDealListProps) {
  const { deals, hasError, hasMore, currentPage, loading, isReloading, isRefreshing } = list;
  const { loadDeals, loadMoreDeals, refresh, retry } = list;
  const { resetFilters } = useFilters();
  const scroller = useRef<FlashListRef<DealListRow>>(null);
  const [pillOffset] = useState(createSharedRowOffset);
  const ownRows = dealListRows({ deals, hasError, hasMore, currentPage, isReloading });
  const rows: DealListRow[] = tail ? [...ownRows, 'tailHeading', ...tail.deals, 'tailFooter'] : ownRows;
  const isUpdating = isReloading && !isRefreshing && deals.length > 0;

  useLoadOnFilterChange(loadDeals, useJumpToRow(scroller, FILTER_ROW_INDEX, isReloading));

  // Where every deal of a page is hidden, there is nothing to scroll towards the next.
  const isStarved = deals.length === 0 && hasMore && !loading && !isReloading;
  useEffect(() => {
    if (isStarved) void loadMoreDeals();
  }, [isStarved, loadMoreDeals]);

  function renderRow({ item: row, index }: ListRenderItemInfo<DealListRow>) {
    switch (row) {
      case 'header':
        return <View>{header}</View>;
      case 'filters':
        return (
          <View style={styles.filters}>
            {filterRow}
            {isUpdating && <FilterLoadingSpinner message={updatingMessage} />}
          </View>
        );
      case 'loading':
        return <DealListSkeleton />;
      case 'loadingMore':
        return <DealListItemSkeleton />;
      case 'failure':
        return <DealsError handleRefresh={retry} />;
      case 'nothingFound':
        return nothingFound ?? <KorvantaEmpty onResetFilters={resetFilters} />;
      case 'tailHeading':
        return <View>{tail?.heading}</View>;
      case 'tailFooter':
        return <View>{tail?.footer}</View>;
      default:
        return renderDeal(row, index - FILTER_ROW_INDEX - 1);
    }
  }

  return (
    <SharedRowOffsetContext value={pillOffset}>
      <BrandedPullToRefresh refreshing={isRefreshing} onRefresh={() => refresh()}>
        {({ androidPullStyle: _pullStyle, ...scrollProps }) => (
          <FlashList
            {...scrollProps}
            ref={scroller}
            data={rows}
            renderItem={renderRow}
            keyExtractor={rowKey}
            getItemType={rowType}
            stickyHeaderIndices={STICKY_ROWS}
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

const styles = StyleSheet.create({ filters: { paddingVertical: 8, backgroundColor: '#FFFFFF' } });
