import type { FlashListRef, ListRenderItemInfo } from '@shopify/flash-list';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import Animated, { type SharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { later } from '@/components/app-shell/later';
import { useRowPicturesAhead } from '@/components/deal-card/useRowPicturesAhead';
import { useScrollToTopOnReset } from '@/components/deal-list/useScrollToTopOnReset';
import { useSpokenArrival } from '@/components/deal-list/useSpokenArrival';
import {
  createSharedRowOffset,
  SharedRowOffsetContext,
} from '@/components/design-system/filters/sharedRowOffset';
import { AnimatedFlashList } from '@/components/design-system/layout/AnimatedFlashList';
import { BrandedPullToRefresh } from '@/components/design-system/pull-to-refresh/BrandedPullToRefresh';
import { FiltersBottomSheet } from '@/components/filters/FiltersBottomSheet';
import { SortBottomSheet } from '@/components/filters/SortBottomSheet';
import { StoreBottomSheet } from '@/components/filters/StoreBottomSheet';
import type { FilterSheetHandle } from '@/components/filters/useFilterSheet';
import { NO_CARDS } from '@/components/interstitials/feedCardRows';
import { useDevScrollRef } from '@/hooks/useDevScrollRef';
import { useFilters } from '@/hooks/useFilters';
import { useWindowContentLayout } from '@/hooks/useWindowContentLayout';
import { goOnInList } from '@/lib/platform/keyboard-and-reader/goOnInList';
import { buildBackendParamsFromFilters } from '@korvanta/utils/deals/dealListQuery';
import { countActiveFilters } from '@korvanta/utils/deals/filterState';

import type { Handoff } from '../chrome/handoff';
import { HomePinnedFiltersOverlay } from '../chrome/HomePinnedFiltersOverlay';
import { DEFAULT_HOME_CONTENT_SECTIONS, type HomeContentSection } from '../homeContentSections';
import {
  getHomeContentTopInset,
  getHomeListDrawDistance,
  getHomeRefreshIndicatorTopInset,
  HOME_LIST_PREFETCH_VIEWPORTS,
  HOME_SEARCH_ROW_HEIGHT,
} from '../homeLayout';
import {
  buildHomeRows,
  createDealRows,
  findExploreQuickActionIndex,
  getHomeRowKey,
  type HomeRow,
} from '../homeRows';
import { useHomeFeed } from './useHomeFeed';
import { useHomeFilterReload } from './useHomeFilterReload';
import {
  isAmongDeals,
  useScrollToRow,
  useScrollToTopOnTabPress,
  useScrollTracking,
} from './useHomeScrolling';
import { useSeenDeals } from './useSeenDeals';
import { useUnfolding } from './useUnfolding';
import { useHomeQuickActions } from '../quick-actions/useHomeQuickActions';
import { HomeListFooter } from '../rows/HomeListFooter';
import { type HomeRowInputs, HomeRowRenderer } from '../rows/HomeRowRenderer';

export interface HomeFeedOptions {
  /** In place of the shop window. */
  sections?: readonly HomeContentSection[];
  /** Only the tab has the floating header, and remembers its last page. */
  isHomeTab: boolean;
  canPull: boolean;
}

/** What a press in the header asks of the feed, which may not be mounted yet. */
export type HeaderWish = 'explore' | 'stores' | 'top';

export interface HomeFeedProps extends HomeFeedOptions {
  scrollY: SharedValue<number>;
  handoff: Handoff;
  onPinned: (isPinned: boolean) => void;
  wish: HeaderWish | undefined;
  onWishDone: () => void;
}

const NO_ANCHOR = { disabled: true };
const UNDER_SEARCH_ROW = { offset: HOME_SEARCH_ROW_HEIGHT };
const TAB_BAR_ROOM = 90;
/** At this distance from its pinned place, the bar still leaves the categories below it visible. */
const UNPINNED_GAP = 26;

const HomeCards = later(() => import('./HomeCards').then(({ HomeCards }) => HomeCards));

/** Each section has a kind of its own, so that it is not rebuilt, and its rail reset, when it is scrolled back to. */
const rowType = (row: HomeRow) => (row._type === 'homeContent' ? `section-${row.sectionKey}` : row._type);

/** The list, and the sheets that it and the header open. */
export function HomeFeed(props: HomeFeedProps) {
  const { isHomeTab, canPull, scrollY, handoff, onPinned, wish, onWishDone } = props;
  const sections = props.sections ?? DEFAULT_HOME_CONTENT_SECTIONS;
  const t = useTranslations('components.homeQuickActions');
  const { height } = useWindowDimensions();
  const { sideNavigation } = useWindowContentLayout();
  const safeArea = useSafeAreaInsets();
  const { values: filters } = useFilters();
  const hasQuickActions = useHomeQuickActions().length > 0;
  const list = useRef<FlashListRef<HomeRow>>(null);
  useDevScrollRef(list);
  const filtersSheetRef = useRef<FilterSheetHandle>(null);
  const sortSheetRef = useRef<FilterSheetHandle>(null);
  const storeSheetRef = useRef<FilterSheetHandle>(null);
  const [pillOffset] = useState(createSharedRowOffset);

  const [cards, setCards] = useState(NO_CARDS);

  const feed = useHomeFeed(isHomeTab, () => isAmongDeals(list.current, height));
  const { deals, hasError, loading, isReloading, isRefreshing, isLoadingMore, handleRefresh } = feed;
  const rows = buildHomeRows({
    dealRows: createDealRows(deals),
    cards,
    hasError,
    loading,
    isRefreshing,
    isLoadingMore,
    homeContentSectionKeys: sections.map(({ key }) => key),
  });
  const isUpdating = isReloading && !isRefreshing && deals.length > 0;
  useSpokenArrival({ ...feed, isReloading: isUpdating });
  const barIndex = findExploreQuickActionIndex(rows);

  const onScroll = useScrollTracking(scrollY, isHomeTab);
  const drawDistance = useUnfolding(getHomeListDrawDistance(height), scrollY, wish !== undefined);
  useRowPicturesAhead(deals);
  const seenDeals = useSeenDeals(list, feed);
  const { scrollToRow, followRow } = useScrollToRow(
    list,
    barIndex,
    UNPINNED_GAP + (isHomeTab ? HOME_SEARCH_ROW_HEIGHT : 0),
  );
  const markPendingScrollReset = useScrollToTopOnReset(isReloading, () => {
    if (barIndex > 0) scrollToRow(false);
    else list.current?.scrollToOffset({ offset: 0, animated: false });
  });
  useScrollToTopOnTabPress(list);
  useHomeFilterReload(filters, (isFirst) => {
    if (!isFirst) markPendingScrollReset();
    feed.reload();
  });

  function explore() {
    scrollToRow(true);
    goOnInList(list.current);
  }
  const fulfil = useEffectEvent(() => {
    if (wish === 'explore') explore();
    else if (wish === 'top') list.current?.scrollToOffset({ offset: 0, animated: false });
    else storeSheetRef.current?.present();
    onWishDone();
  });
  useEffect(() => {
    if (wish) fulfil();
  }, [wish]);

  const bar = { filtersSheetRef, sortSheetRef, handoff, liftsIntoSearchRow: isHomeTab };
  const inputs: HomeRowInputs = {
    sections,
    bar,
    showUpdating: isUpdating,
    handleRefresh,
    funnel: {
      allDealsRef: feed.visibleDealsRef,
      funnelQuery: buildBackendParamsFromFilters(filters).toString(),
      funnelFilterCount: countActiveFilters(filters),
      funnelExploreVariant: feed.exploreVariant,
    },
  };
  const renderRow = ({ item, target }: ListRenderItemInfo<HomeRow>) => (
    <HomeRowRenderer row={item} isPinnedCopy={target === 'StickyHeader'} inputs={inputs} />
  );
  const stickyRows = [barIndex];
  const padding = {
    paddingTop: isHomeTab ? getHomeContentTopInset(isRefreshing, hasQuickActions) : 0,
    paddingBottom: sideNavigation ? safeArea.bottom + 16 : TAB_BAR_ROOM,
  };

  return (
    <SharedRowOffsetContext value={pillOffset}>
      <HomePinnedFiltersOverlay bar={bar} />
      <BrandedPullToRefresh
        refreshing={isRefreshing}
        onRefresh={handleRefresh}
        enabled={canPull}
        animatedOnScroll={onScroll}
        androidPullMode="scrollable"
        indicatorTopInset={isHomeTab ? getHomeRefreshIndicatorTopInset(hasQuickActions) : 0}
      >
        {({ androidPullStyle, ...scrollProps }) => (
          <Animated.View style={androidPullStyle}>
            <AnimatedFlashList
              {...scrollProps}
              {...seenDeals}
              ref={list}
              data={rows}
              renderItem={renderRow}
              keyExtractor={getHomeRowKey}
              getItemType={rowType}
              drawDistance={drawDistance}
              stickyHeaderIndices={stickyRows}
              stickyHeaderConfig={isHomeTab ? UNDER_SEARCH_ROW : undefined}
              onChangeStickyIndex={(index) => onPinned(index >= 0)}
              onCommitLayoutEffect={followRow}
              maintainVisibleContentPosition={NO_ANCHOR}
              onEndReached={feed.loadMoreDeals}
              onEndReachedThreshold={HOME_LIST_PREFETCH_VIEWPORTS}
              ListFooterComponent={isLoadingMore && deals.length > 0 ? HomeListFooter : null}
              bounces={canPull || isLoadingMore}
              showsVerticalScrollIndicator={false}
              keyboardShouldPersistTaps="handled"
              contentContainerStyle={padding}
              testID="home-deals"
            />
          </Animated.View>
        )}
      </BrandedPullToRefresh>
      <HomeCards dealCount={deals.length} onChange={setCards} />
      <FiltersBottomSheet bottomSheetRef={filtersSheetRef} />
      <SortBottomSheet bottomSheetRef={sortSheetRef} />
      <StoreBottomSheet
        bottomSheetRef={storeSheetRef}
        title={t('storePickerTitle')}
        description={t('storePickerDescription')}
        onSelect={explore}
      />
    </SharedRowOffsetContext>
  );
}
