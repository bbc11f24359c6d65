import {
  type ComponentType,
  Fragment,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, View } from 'react-native';
import { useAnimatedScrollHandler, useComposedEventHandler, useSharedValue } from 'react-native-reanimated';

import { dismissCopyFailure } from '@/components/deal-handoff/copyPromoCode';
import { PagedList, type PagedListHandle } from '@/components/design-system/PagedList';
import { useIsTablet } from '@/components/design-system/useIsTablet';
import { useGlassTabBarScroll } from '@/components/tab-bar/tabBarMinimize';
import { useDevScrollRef } from '@/hooks/useDevScrollRef';
import { useStableHandler } from '@/hooks/useStableHandler';
import { useTopDealsCategoryPagingScrollLock } from '@/hooks/useTopDealsCategoryPaging';
import { useWindowContentLayout } from '@/hooks/useWindowContentLayout';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import {
  buildDealsListRows,
  createDealIndexMap,
  type DealsListRow,
  findPlaceRow,
  getRowKey,
  type ListPlace,
} from './dealsListRows';
import { PeekHiddenItem } from './list/PeekHiddenItem';
import { RowSeeker } from './list/RowSeeker';
import { ProductItem, type TopDealHandlers, type TopDealMarkers } from './ProductItem';
import { getTabBarBand } from './topTabItemHeight';
import { useCardsBetweenDeals } from './useCardsBetweenDeals';

export interface DealsListHandle {
  slug: string;
  /** Cards stand between the deals. */
  rowOfDeal(dealIndex: number): number;
  /** At once, or as soon as the list has been laid out. The row is reported, also if it was on screen before. */
  jumpToRow(row: number): void;
  returnToPlace(): void;
  scrollToTop(animated: boolean): void;
  scrollToNext(animated: boolean): void;
  reportViewableItems(): void;
  getScroller(): ComponentType | undefined;
}

export interface DealsListProps extends TopDealHandlers, TopDealMarkers {
  ref?: Ref<DealsListHandle>;
  slug: string;
  deals: readonly ProductDeal[];
  windowWidth: number;
  itemHeight: number;
  analyticsSource: string;
  /** Where the list opens, and what it stays on when its rows change. */
  getPlace?: (slug: string) => ListPlace | undefined;
  hasMore?: boolean;
  loadingMore?: boolean;
  /** The first deal after the curated ones. */
  boundaryIndex?: number | null;
  /** With every swipe near the end, so that a page which failed is asked for again. */
  onEndReached?: () => void;
  /** For each deal from the boundary on that comes into view. */
  onForYouBoundaryReached?: () => void;
  onRowChange?: (change: { item: DealsListRow; row: number; slug: string }) => void;
  /** The shopper, and not the app, has begun to move the list. */
  onDrag?: () => void;
  /** At the begin and the end of drag and momentum, never for each frame. */
  onScrollOffsetChange?: (change: { slug: string; offsetY: number; isUserInteracting: boolean }) => void;
}

const ROWS_AHEAD = 4;

/** One collection's deals, one for each swipe. New handlers draw no slide again, and the newest is always called. */
export function DealsList({ ref, ...props }: DealsListProps) {
  const { slug, deals, itemHeight, analyticsSource, showSponsoredBadge, showTop50Frequency } = props;
  const boundary = props.boundaryIndex ?? Infinity;
  const firstMarked = props.showExploreSourceBadge ? boundary : Infinity;
  const band = getTabBarBand(useIsTablet(), Boolean(useWindowContentLayout().sideNavigation));
  const rows = buildDealsListRows(deals, useCardsBetweenDeals(deals.length));
  const pagingLock = useTopDealsCategoryPagingScrollLock();
  const list = useRef<PagedListHandle>(null);
  useDevScrollRef(list);
  const findPlace = () => findPlaceRow(rows, props.getPlace?.(slug));
  // The list is unseen until it has come to the row that it opens on.
  const [openingRow] = useState(findPlace);
  const [isPlaced, setIsPlaced] = useState(openingRow === 0);
  const [seeker] = useState(() => new RowSeeker(openingRow, itemHeight, () => setIsPlaced(true)));
  const scrollOffset = useSharedValue(0);
  const keepOffset = useAnimatedScrollHandler((event) => scrollOffset.set(event.contentOffset.y));
  const onScroll = useComposedEventHandler([keepOffset, useGlassTabBarScroll()]);

  const handlers: TopDealHandlers = {
    onViewDeal: useStableHandler(props.onViewDeal),
    onShare: useStableHandler(props.onShare),
    onReport: useStableHandler(props.onReport),
    onComments: useStableHandler(props.onComments),
    onCopyPromo: useStableHandler(props.onCopyPromo),
    onBrowseRelated: useStableHandler(props.onBrowseRelated),
  };

  const rowOfDeal = useStableHandler((dealIndex: number) => createDealIndexMap(rows)(dealIndex));
  const returnToPlace = useStableHandler(() => seeker.seek(findPlace()));
  useImperativeHandle(
    ref,
    () => ({
      slug,
      rowOfDeal,
      returnToPlace,
      jumpToRow: (row) => seeker.seek(row),
      scrollToTop: (animated) => list.current?.scrollToOffset({ offset: 0, animated }),
      scrollToNext: (animated) =>
        list.current?.scrollToOffset({ offset: (seeker.shownRow + 1) * itemHeight, animated }),
      reportViewableItems: () => list.current?.reportPage(),
      getScroller: () => list.current?.getScroller() as unknown as ComponentType | undefined,
    }),
    [slug, rowOfDeal, returnToPlace, seeker, itemHeight],
  );

  const keepPlace = useEffectEvent(() => props.getPlace && seeker.follow(findPlace()));
  // Before the list can report whichever deal has taken the old row.
  useLayoutEffect(() => {
    keepPlace();
  }, [rows]);
  useEffect(() => () => seeker.stop(), [seeker]);
  useEffect(() => dismissCopyFailure, []);

  function loadAhead() {
    const isNearEnd = seeker.shownRow >= rows.length - 1 - ROWS_AHEAD;
    if (isNearEnd && props.hasMore && !props.loadingMore) props.onEndReached?.();
  }

  function followRow(item: DealsListRow, row: number) {
    if (row !== seeker.shownRow) dismissCopyFailure();
    if (!seeker.accepts(row)) return;
    loadAhead();
    if (item._type === 'card') item.card.onSeen(row);
    else if (item.dealIndex >= boundary) props.onForYouBoundaryReached?.();
    props.onRowChange?.({ item, row, slug });
  }

  const reportScroll = (isUserInteracting: boolean) => (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (isUserInteracting) pagingLock.beginScroll();
    else pagingLock.endScroll();
    props.onScrollOffsetChange?.({ slug, offsetY: event.nativeEvent.contentOffset.y, isUserInteracting });
  };

  const beginDrag = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    seeker.stop();
    loadAhead();
    props.onDrag?.();
    reportScroll(true)(event);
  };

  const renderRow = (item: DealsListRow, index: number) => (
    <PeekHiddenItem index={index} itemHeight={itemHeight} tabBarHeight={band} scrollOffset={scrollOffset}>
      {item._type === 'card' ? (
        <Fragment key={item.card.key}>{item.card.render(itemHeight)}</Fragment>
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
    <View
      // On the last row a swipe moves nothing, and a browser reports no drag.
      onTouchEnd={loadAhead}
      style={{ width: props.windowWidth, height: itemHeight + band, opacity: isPlaced ? 1 : 0 }}
    >
      <PagedList
        ref={list}
        items={rows}
        renderPage={renderRow}
        keyOf={getRowKey}
        pageHeight={itemHeight}
        firstPage={openingRow}
        endInset={band}
        onLoad={() => seeker.start(list.current)}
        onPageChange={followRow}
        onScroll={onScroll}
        onScrollBeginDrag={beginDrag}
        onScrollEndDrag={reportScroll(false)}
        onMomentumScrollBegin={reportScroll(true)}
        onMomentumScrollEnd={reportScroll(false)}
        testID="top-deals-list"
      />
    </View>
  );
}
