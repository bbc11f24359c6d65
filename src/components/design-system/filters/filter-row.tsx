/*
 * Draws a row of pills that scrolls sideways, or grey placeholders while it loads, and scrolls the
 * active pill into view. Each item puts its native view into a map that the row hands down through
 * context. After a render that changes the active key or the gutter, an effect looks up the item
 * before the active one, measures it inside the scrolled content and scrolls there. Where asked
 * to, the row also joins an offset shared with another copy of itself.
 */
import {
  createContext,
  type PropsWithChildren,
  type ReactNode,
  useContext,
  useEffect,
  useRef,
  useState,
} from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { LOG_CONTEXTS, logger } from '@/lib/logger';

import { greys } from '../greys';
import { SkeletonLoader } from '../SkeletonLoader';
import { pillTokens } from '../surfaceTokens';
import { useSharedRowOffset } from './sharedRowOffset';

export const FILTER_ROW_GAP = 8;
export const FILTER_ROW_GUTTER = 16;
export const FILTER_ROW_INSET_Y = 6;

const MOST_PLACEHOLDERS = 6;
/** Room for the pills' shadows, which a scroller would cut off. */
const SHADOW_ROOM = 8;

export interface FilterRowProps extends PropsWithChildren {
  /** Scrolls with the pills, before them. */
  leading?: ReactNode;
  /** Stays after them. */
  trailing?: ReactNode;
  /**
   * Drawn first, so it lies behind the pills.
   */
  backdrop?: ReactNode;
  /**
   * Drawn after the pills and before `trailing`, so it can cover the pills' edge.
   */
  overlay?: ReactNode;
  /** The `FilterRowItem` to bring into view. */
  activeKey?: string;
  /**
   * Puts placeholders in place of the scroller; `leading` and the children are not mounted
   * meanwhile.
   */
  loading?: boolean;
  loadingCount?: number;
  /**
   * Space before the first and after the last pill, and the margin kept when scrolling to an item.
   */
  gutter?: number;
  insetY?: number;
  clipped?: boolean;
  /** With its own copy, where the list around it pins this row. */
  sharesOffset?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The views of a row's items, in the order in which they came. */
const ItemsContext = createContext<Map<string, View> | null>(null);

/**
 * The error is optional because `measureLayout` reports failure without one, while the catch
 * passes what was thrown.
 */
const logFailure = (error?: unknown) =>
  logger.error({ context: LOG_CONTEXTS.UI }, 'Error scrolling filter row to selection:', error);

/** Scrolls to the item before the active one, so that the shopper sees that the row goes on both ways. */
function bringIntoView(scroller: ScrollView, items: Map<string, View>, activeKey: string, gutter: number) {
  // For the first key the index is -1, and for an unknown key -2; both give undefined.
  const previous = [...items.values()][[...items.keys()].indexOf(activeKey) - 1];
  // With an item at 120 and a gutter of 16 the row scrolls to 104; near the start the result is
  // held at 0.
  const scrollTo = (left: number) => scroller.scrollTo({ x: Math.max(0, left - gutter), animated: true });
  try {
    if (!previous) return scrollTo(0);
    // Measuring against the content, not the scroller, gives a position that does not depend on
    // how far the row is scrolled. The cast adds a method that the type lacks.
    const content = (scroller as ScrollView & { getInnerViewRef(): View }).getInnerViewRef();
    previous.measureLayout(content, scrollTo, logFailure);
  } catch (error) {
    logFailure(error);
  }
}

/** Pills that scroll sideways. */
export function FilterRow({
  children,
  leading,
  trailing,
  backdrop,
  overlay,
  activeKey,
  loading = false,
  loadingCount = 5,
  gutter = FILTER_ROW_GUTTER,
  insetY = FILTER_ROW_INSET_Y,
  clipped = false,
  sharesOffset = false,
  style,
  testID,
}: FilterRowProps) {
  const scroller = useRef<ScrollView>(null);
  // One map for the life of the row. Filling it causes no render, and its steady identity keeps
  // the effect below from running again.
  const [items] = useState(() => new Map<string, View>());
  const sharedOffset = useSharedRowOffset(scroller, sharesOffset);

  // Refs are set before effects run, so the items are registered by now. While placeholders show
  // there is no scroller, and nothing happens.
  useEffect(() => {
    if (activeKey && scroller.current) bringIntoView(scroller.current, items, activeKey, gutter);
  }, [activeKey, gutter, items]);

  return (
    <View style={[styles.row, { paddingVertical: insetY }, style]} testID={testID}>
      {backdrop}
      {loading ? (
        <View style={[styles.pills, styles.placeholders, { paddingHorizontal: gutter }]}>
          {Array.from({ length: Math.min(loadingCount, MOST_PLACEHOLDERS) }, (_, index) => (
            <View key={index} style={styles.placeholder}>
              <SkeletonLoader
                width={pillTokens.iconSize}
                height={pillTokens.iconSize}
                borderRadius={pillTokens.radius}
              />
              <SkeletonLoader width={56} height={10} />
            </View>
          ))}
        </View>
      ) : (
        <ScrollView
          {...sharedOffset}
          ref={scroller}
          horizontal
          directionalLockEnabled
          nestedScrollEnabled
          showsHorizontalScrollIndicator={false}
          style={[styles.scroller, !clipped && styles.unclipped]}
          contentContainerStyle={[styles.pills, styles.shadowRoom, { paddingHorizontal: gutter }]}
          testID={testID && `${testID}-scroll-view`}
        >
          {leading}
          <ItemsContext value={items}>{children}</ItemsContext>
        </ScrollView>
      )}
      {overlay}
      {trailing}
    </View>
  );
}

/** A pill that its row can bring into view. */
export function FilterRowItem({ itemKey, children }: PropsWithChildren<{ itemKey: string }>) {
  const items = useContext(ItemsContext);
  // Outside a `FilterRow` the context is null, and the item is a plain wrapper.
  const register = (view: View | null) => {
    if (view) items?.set(itemKey, view);
    else items?.delete(itemKey);
  };
  // `collapsable={false}` keeps Android from flattening this view away, which would leave nothing
  // to measure.
  return (
    <View ref={register} collapsable={false}>
      {children}
    </View>
  );
}

/**
 * The scroller's negative margin and its content's padding, 8 each, cancel out: shadows gain room
 * while the row keeps its height.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  scroller: { flex: 1, marginVertical: -SHADOW_ROOM },
  unclipped: { overflow: 'visible' },
  shadowRoom: { paddingVertical: SHADOW_ROOM },
  pills: { flexDirection: 'row', alignItems: 'center', gap: FILTER_ROW_GAP },
  placeholders: { flex: 1, overflow: 'hidden' },
  placeholder: {
    flexDirection: 'row',
    alignItems: 'center',
    height: pillTokens.height,
    paddingHorizontal: pillTokens.paddingX,
    gap: pillTokens.iconGap,
    borderRadius: pillTokens.radius,
    backgroundColor: greys.fill,
  },
});
