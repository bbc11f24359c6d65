import type { FlashListRef, ViewToken } from '@shopify/flash-list';
import { type Ref, useEffect, useEffectEvent } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, PixelRatio, View } from 'react-native';
import { useAnimatedScrollHandler, useComposedEventHandler, useSharedValue } from 'react-native-reanimated';

import { AnimatedFlashList } from '@/components/design-system/layout/AnimatedFlashList';
import { SnapScroller } from '@/components/design-system/SnapScroller';
import { useIsTablet } from '@/components/design-system/useIsTablet';
import { useGlassTabBarScroll } from '@/components/tab-bar/tabBarMinimize';
import { useStableHandler } from '@/hooks/useStableHandler';
import { useTopDealsCategoryPagingScrollLock } from '@/hooks/useTopDealsCategoryPaging';
import { useWindowContentLayout } from '@/hooks/useWindowContentLayout';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { buildDealsListRows, createDealIndexMap, type DealsListRow, rowKey } from './dealsListRows';
import { PeekHiddenItem } from './list/PeekHiddenItem';
import { getAndroidSnapInterval, PAGED_SCROLL_MAINTAIN_VISIBLE_CONTENT_POSITION } from './paging';
import { ProductItem, type TopDealHandlers, type TopDealMarkers } from './ProductItem';
import { useCardsBetweenDeals } from './slots';
import { getTabBarBand } from './topTabItemHeight';

export type DealsListHandle = FlashListRef<DealsListRow>;

export interface DealsListProps extends TopDealHandlers, TopDealMarkers {
  ref?: Ref<DealsListHandle>;
  slug: string;
  deals: readonly ProductDeal[];
  windowWidth: number;
  itemHeight: number;
  analyticsSource: string;
  /** The row that the list opens on. */
  initialScrollIndex?: number;
  hasMore?: boolean;
  loadingMore?: boolean;
  /** The first deal after the curated ones. */
  boundaryIndex?: number | null;
  onEndReached?: () => void;
  /** For each deal from the boundary on that comes into view. */
  onForYouBoundaryReached?: () => void;
  onViewableItemsChanged?: (change: { viewableItems: ViewToken<DealsListRow>[]; slug: string }) => void;
  /** At the begin and the end of drag and momentum, never for each frame. */
  onScrollOffsetChange?: (change: { slug: string; offsetY: number; isUserInteracting: boolean }) => void;
  onDealIndexMapChange?: (slug: string, toRowIndex: (dealIndex: number) => number) => void;
}

const VIEWABILITY = { itemVisiblePercentThreshold: 50, minimumViewTime: 0 };
const rowType = (row: DealsListRow) => (row._type === 'deal' ? 'deal' : row.card.key);

/** One collection's deals, one for each swipe. New handlers draw no slide again, and the newest is always called. */
export function DealsList({ ref, ...props }: DealsListProps) {
  const { slug, deals, itemHeight, analyticsSource, showSponsoredBadge, showTop50Frequency } = props;
  const boundary = props.boundaryIndex ?? Infinity;
  const firstMarked = props.showExploreSourceBadge ? boundary : Infinity;
  const band = getTabBarBand(useIsTablet(), Boolean(useWindowContentLayout().sideNavigation));
  const rows = buildDealsListRows(deals, useCardsBetweenDeals(deals.length));
  const pagingLock = useTopDealsCategoryPagingScrollLock();
  const scrollOffset = useSharedValue((props.initialScrollIndex ?? 0) * itemHeight);
  const keepOffset = useAnimatedScrollHandler((event) => scrollOffset.set(event.contentOffset.y));
  const onScroll = useComposedEventHandler([keepOffset, useGlassTabBarScroll()]);

  const handlers: TopDealHandlers = {
    onViewDeal: useStableHandler(props.onViewDeal),
    onShare: useStableHandler(props.onShare),
    onReport: useStableHandler(props.onReport),
    onCopyPromo: useStableHandler(props.onCopyPromo),
    onBrowseRelated: useStableHandler(props.onBrowseRelated),
  };

  const reportRows = useEffectEvent(() => props.onDealIndexMapChange?.(slug, createDealIndexMap(rows)));
  useEffect(() => {
    reportRows();
  }, [rows, slug]);

  const followVisible = useStableHandler(
    ({ viewableItems }: { viewableItems: ViewToken<DealsListRow>[] }) => {
      for (const { item, index } of viewableItems) {
        if (index === null) continue;
        if (item._type === 'card') item.card.onSeen(index);
        else if (item.dealIndex >= boundary) props.onForYouBoundaryReached?.();
      }
      props.onViewableItemsChanged?.({ viewableItems, slug });
    },
  );

  const reportScroll = (isUserInteracting: boolean) => (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (isUserInteracting) pagingLock.beginScroll();
    else pagingLock.endScroll();
    props.onScrollOffsetChange?.({ slug, offsetY: event.nativeEvent.contentOffset.y, isUserInteracting });
  };

  const renderRow = ({ item, index }: { item: DealsListRow; index: number }) => (
    <PeekHiddenItem index={index} itemHeight={itemHeight} tabBarHeight={band} scrollOffset={scrollOffset}>
      {item._type === 'card' ? (
        item.card.render(itemHeight)
      ) : (
        <ProductItem
          {...handlers}
          deal={item.deal}
          dealIndex={item.dealIndex}
          itemHeight={itemHeight}
          collectionSlug={slug}
          analyticsSource={analyticsSource}
          showSponsoredBadge={showSponsoredBadge}
          showTop50Frequency={showTop50Frequency}
          showExploreSourceBadge={item.dealIndex >= firstMarked}
        />
      )}
    </PeekHiddenItem>
  );

  return (
    <View style={{ width: props.windowWidth, height: itemHeight + band }}>
      <AnimatedFlashList
        ref={ref}
        data={rows}
        keyExtractor={rowKey}
        getItemType={rowType}
        renderItem={renderRow}
        renderScrollComponent={SnapScroller}
        snapToInterval={getAndroidSnapInterval(itemHeight, PixelRatio.get())}
        maintainVisibleContentPosition={PAGED_SCROLL_MAINTAIN_VISIBLE_CONTENT_POSITION}
        // Without it the last deal could not come to rest at the top.
        contentContainerStyle={{ paddingBottom: band }}
        initialScrollIndex={props.initialScrollIndex}
        drawDistance={itemHeight}
        viewabilityConfig={VIEWABILITY}
        onViewableItemsChanged={followVisible}
        onEndReached={() => props.hasMore && !props.loadingMore && props.onEndReached?.()}
        onEndReachedThreshold={4}
        onScroll={onScroll}
        onScrollBeginDrag={reportScroll(true)}
        onScrollEndDrag={reportScroll(false)}
        onMomentumScrollBegin={reportScroll(true)}
        onMomentumScrollEnd={reportScroll(false)}
        testID="top-deals-list"
      />
    </View>
  );
}
