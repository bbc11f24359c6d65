import { useRef } from 'react';
import { useTranslations } from 'use-intl';

import { DealListItem } from '@/components/deal-card/DealListItem';
import { DealFilters, type DealFiltersProps } from '@/components/filters/DealFilters';
import { FiltersBottomSheet } from '@/components/filters/FiltersBottomSheet';
import { SortBottomSheet } from '@/components/filters/SortBottomSheet';
import type { FilterSheetHandle } from '@/components/filters/useFilterSheet';

import { ListNote } from './ListNote';
import { LoadingMoreFooter } from './LoadingMoreFooter';
import { NothingFound } from './NothingFound';
import { PagedDealList, type PagedDealListProps } from './PagedDealList';

type Handed =
  'list' | 'cards' | 'header' | 'onScroll' | 'topInset' | 'reloadKey' | 'onDealViewable' | 'testID';

export interface CategoryDealListProps extends Pick<PagedDealListProps, Handed> {
  /** What a pressed deal reports, and takes along to its page. */
  origin: { source: string; path: string[]; collectionSlug?: string; collectionTitle?: string };
  /** Null for a page without the row; its filter sheet then sorts as well. */
  quickFilters?: Pick<DealFiltersProps, 'show3MonthsLowFilter' | 'hidePromoCodeFilter'> | null;
  lockedStore?: string;
  /** For a header that has its own button for the filter sheet. */
  filtersSheetRef?: DealFiltersProps['filtersSheetRef'];
  /** The deals are all that the page holds: their row lies on its colour, and the list speaks of its end. */
  isWholePage?: boolean;
}

/** The deals of a landing, an aisle or a retailer, under that page's own head. */
export function CategoryDealList({
  list,
  origin: { source, path, ...collection },
  quickFilters = {},
  lockedStore,
  filtersSheetRef,
  isWholePage = false,
  ...handed
}: CategoryDealListProps) {
  const t = useTranslations('components.pages');
  const ownFiltersSheet = useRef<FilterSheetHandle>(null);
  const sortSheet = useRef<FilterSheetHandle>(null);
  const filtersSheet = filtersSheetRef ?? ownFiltersSheet;
  const getSource = () => source;
  const getPath = () => path;

  const filterRow = (showRowBackdrop: boolean) =>
    quickFilters && (
      <DealFilters
        {...quickFilters}
        filtersSheetRef={filtersSheet}
        sortSheetRef={sortSheet}
        lockedStore={lockedStore}
        showRowBackdrop={showRowBackdrop}
      />
    );
  const wholePage = isWholePage && {
    restingFilterRow: filterRow(false),
    loadingMore: <LoadingMoreFooter isLoading={list.isLoadingMore} />,
  };

  return (
    <>
      <PagedDealList
        {...handed}
        {...wholePage}
        list={list}
        filterRow={filterRow(true)}
        nothingFound={
          <NothingFound lockedStore={lockedStore}>
            {isWholePage && (
              <ListNote
                title={t('collections.emptyFiltered.title')}
                hint={t('collections.emptyFiltered.description')}
              />
            )}
          </NothingFound>
        }
        updatingMessage={t('household.updatingDeals')}
        renderDeal={(deal) => (
          <DealListItem
            {...collection}
            deal={deal}
            funnelSource="collection"
            allDealsRef={list.visibleDealsRef}
            funnelContinuationRef={list.continuationRef}
            getAnalyticsSource={getSource}
            getAnalyticsSourcePathBreakdown={getPath}
          />
        )}
        bottomInset={90}
      />
      <FiltersBottomSheet
        bottomSheetRef={filtersSheet}
        lockedStore={lockedStore}
        includeSorting={!quickFilters}
      />
      <SortBottomSheet bottomSheetRef={sortSheet} />
    </>
  );
}
