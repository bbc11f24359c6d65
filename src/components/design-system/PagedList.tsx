import {
  memo,
  type ReactNode,
  type Ref,
  startTransition,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { PixelRatio, Platform, type ScrollView, StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedScrollHandler,
  useComposedEventHandler,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { createStore, type StoreApi } from 'zustand';

import { PagePlaceContext } from '@/hooks/usePagePlace';
import { useStableHandler } from '@/hooks/useStableHandler';

import { pageInView, pagesAround, withMovedPages, withPages } from './pageSlots';
import { SnapScroller, type SnapScrollerProps } from './SnapScroller';
import { takeFocusAlong } from './takeFocusAlong';

export interface PagedListHandle {
  scrollToOffset(to: { offset: number; animated?: boolean | null }): void;
  /** Tells of the page in view once more. */
  reportPage(): void;
  getScroller(): ScrollView | null;
}

type ScrollPhaseProps = Pick<
  SnapScrollerProps,
  'onScrollBeginDrag' | 'onScrollEndDrag' | 'onMomentumScrollBegin' | 'onMomentumScrollEnd'
>;

interface PagedListProps<Item> extends ScrollPhaseProps {
  ref?: Ref<PagedListHandle>;
  items: readonly Item[];
  renderPage: (item: Item, index: number) => ReactNode;
  /**
   * With it, a page and all that is open on it stay with their item when the items change, wherever that stands then.
   * Without it, they stay at their place in the list.
   */
  keyOf?: (item: Item) => string;
  /** On whole pixels. Another height takes a new list. */
  pageHeight: number;
  /** The page that the list opens on. */
  firstPage?: number;
  /** Room after the last page, for a list that is higher than its pages. */
  endInset?: number;
  /** So much of a page has to be in view for it to be reported. */
  visibleShare?: number;
  /** The list has been laid out, and can be scrolled. */
  onLoad?: () => void;
  onPageChange: (item: Item, index: number) => void;
  onScroll?: ReturnType<typeof useAnimatedScrollHandler>;
  testID?: string;
}

const AnimatedScroller = Animated.createAnimatedComponent(SnapScroller);

/** Android cuts the interval off at whole pixels: a thousandth more keeps it from losing one. */
const snapIntervalOf = (height: number, pixelRatio = PixelRatio.get()) =>
  (Math.round(height * pixelRatio) + 0.001) / pixelRatio;

/**
 * Pages of one height, one for each swipe. Four are drawn, and reused for others. Nothing is measured, and a swipe
 * draws nothing: the page after next is made when the list has come to rest, in steps that yield to the screen.
 */
export function PagedList<Item>({
  ref,
  items,
  renderPage,
  keyOf,
  pageHeight,
  firstPage = 0,
  endInset = 0,
  visibleShare = 0.5,
  onLoad,
  onPageChange,
  onScroll,
  onMomentumScrollEnd,
  ...scrollerProps
}: PagedListProps<Item>) {
  const scroller = useRef<ScrollView>(null);
  const [held, setHeld] = useState(() => ({ items, slots: withPages([], [firstPage]) }));
  const [shownPage] = useState(() => createStore(() => firstPage));
  const place = useRef({ page: 0, isGoingBack: false });
  const hasLoaded = useRef(false);

  function slotsOfNow(last: typeof held) {
    if (!keyOf || last.items === items) return last.slots;
    const keys = items.map(keyOf);
    return withMovedPages(last.slots, (page) =>
      page < last.items.length ? keys.indexOf(keyOf(last.items[page]!)) : -1,
    );
  }
  if (held.items !== items) setHeld({ items, slots: slotsOfNow(held) });
  const { slots } = held;

  /** A change that yields to the screen may come to slots of older items, which it moves first. */
  const hold = (pages: readonly number[]) =>
    setHeld((last) => {
      const next = withPages(slotsOfNow(last), pages);
      return next === last.slots ? last : { items, slots: next };
    });

  function drawAhead() {
    const pages = pagesAround(place.current.page, place.current.isGoingBack);
    if (withPages(slots, pages) !== slots) startTransition(() => hold(pages));
  }

  const showPage = useStableHandler((page: number) => {
    place.current = { page, isGoingBack: page < place.current.page };
    shownPage.setState(page, true);
    if (!slots.includes(page)) hold([page]);
    // A shopper who swipes on without a rest cannot wait for one.
    if (!slots.includes(page + 1) || !slots.includes(Math.max(0, page - 1))) drawAhead();
    takeFocusAlong(scroller.current, page * pageHeight);
    const item = items[page];
    if (item !== undefined) onPageChange(item, page);
  });

  const reachedPage = useSharedValue(0);
  const followScroll = useAnimatedScrollHandler(({ contentOffset, layoutMeasurement }) => {
    const page = pageInView(contentOffset.y, pageHeight, visibleShare);
    // A list that a browser has hidden has neither a height nor a place.
    if (page === undefined || page === reachedPage.get() || layoutMeasurement.height === 0) return;
    reachedPage.set(page);
    scheduleOnRN(showPage, page);
  });
  const scrollHandler = useComposedEventHandler([followScroll, onScroll ?? null]);

  useImperativeHandle(
    ref,
    () => ({
      scrollToOffset: ({ offset, animated }) =>
        scroller.current?.scrollTo({ y: offset, animated: !!animated }),
      reportPage: () => hasLoaded.current && showPage(place.current.page),
      getScroller: () => scroller.current,
    }),
    [showPage],
  );

  function open(_: number, contentHeight: number) {
    if (hasLoaded.current || contentHeight === 0) return;
    hasLoaded.current = true;
    if (firstPage > 0) scroller.current?.scrollTo({ y: firstPage * pageHeight, animated: false });
    onLoad?.();
    if (firstPage === 0) showPage(place.current.page);
  }

  return (
    <AnimatedScroller
      {...scrollerProps}
      ref={scroller}
      snapToInterval={snapIntervalOf(pageHeight)}
      pageCount={items.length}
      contentContainerStyle={[styles.content, { height: items.length * pageHeight + endInset }]}
      onContentSizeChange={open}
      onScroll={scrollHandler}
      onMomentumScrollEnd={(event) => {
        drawAhead();
        onMomentumScrollEnd?.(event);
      }}
    >
      {slots.map(
        (page, slot) =>
          page !== undefined &&
          page < items.length && (
            <Page
              key={slot}
              item={items[page]!}
              index={page}
              height={pageHeight}
              shownPage={shownPage}
              render={renderPage}
            />
          ),
      )}
    </AnimatedScroller>
  );
}

interface PageProps<Item> {
  item: Item;
  index: number;
  height: number;
  shownPage: StoreApi<number>;
  render: (item: Item, index: number) => ReactNode;
}

function PageOfList<Item>({ item, index, height, shownPage, render }: PageProps<Item>) {
  const order = Platform.select<object>({ web: { readingOrder: String(index) } });
  return (
    <View style={[styles.page, { top: index * height, height }, order]}>
      <PagePlaceContext value={{ index, shownPage }}>{render(item, index)}</PagePlaceContext>
    </View>
  );
}

const Page = memo(PageOfList) as typeof PageOfList;

const styles = StyleSheet.create({
  // Reused pages stand out of order in the document. Keyboard and screen reader go by their numbers instead.
  content: { ...Platform.select<object>({ web: { readingFlow: 'source-order' } }) },
  page: {
    position: 'absolute',
    left: 0,
    right: 0,
    // What changes in one page then has a browser lay out and paint no other.
    ...Platform.select<object>({ web: { contain: 'strict' } }),
  },
});
