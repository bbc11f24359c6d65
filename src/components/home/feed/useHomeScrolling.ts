import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useRef } from 'react';
import { type SharedValue, useAnimatedScrollHandler, useComposedEventHandler } from 'react-native-reanimated';

import { useGlassTabBarScroll } from '@/components/tab-bar/tabBarMinimize';
import { tabPressEmitter } from '@/components/tab-bar/tabPressEmitter';
import { useFilters } from '@/hooks/useFilters';
import { triggerLightImpact } from '@/lib/platform/haptics';
import { ambientScrollY } from '@/stores/home-ambient-store';

import type { HomeRow } from '../homeRows';

type ListRef = RefObject<FlashListRef<HomeRow> | null>;

/** All that moves or fades with the list has left the window by then, and need not be worked out at every frame. */
const FOLLOWED_DISTANCE = 2000;

/** The list's offset, told on the UI thread to header and tab bar, and by the home tab to its ambient colour. */
export function useScrollTracking(scrollY: SharedValue<number>, isHomeTab: boolean) {
  const track = useAnimatedScrollHandler((event) => {
    const offset = Math.min(event.contentOffset.y, FOLLOWED_DISTANCE);
    scrollY.set(offset);
    if (isHomeTab) ambientScrollY.set(offset);
  });
  useEffect(() => {
    if (isHomeTab) ambientScrollY.set(scrollY.get());
  }, [isHomeTab, scrollY]);
  return useComposedEventHandler([track, useGlassTabBarScroll()]);
}

/** How long a list may take to scroll to a row. After that, its position counts as the shopper's choice. */
const UNDER_WAY_MS = 4000;
/** If the list has moved away from the row by this much, the shopper is scrolling. */
const TAKEN_AWAY = 60;

interface Aim {
  offset: number;
  isInReach: boolean;
  animated: boolean;
  until: number;
  /** The shortest distance to the row so far. */
  nearest: number;
}

/** The offset that has a row so far below the top, and whether the list is long enough for that. */
function placeOfRow(list: FlashListRef<HomeRow> | null, index: number, below: number) {
  const row = list?.getLayout(index);
  if (!list || !row) return { offset: 0, isInReach: false };
  const isInReach = row.y + list.getWindowSize().height <= list.getChildContainerDimensions().height;
  return { offset: row.y + list.getFirstItemOffset() - below, isInReach };
}

/** Whether the shopper has scrolled until deals show in a window of this height. */
export function isAmongDeals(list: FlashListRef<HomeRow> | null, height: number): boolean {
  const offset = list?.getAbsoluteLastScrollOffset() ?? 0;
  const firstDeal = list?.props.data?.findIndex((row) => row._type === 'listItem') ?? -1;
  return offset > 0 && firstDeal >= 0 && placeOfRow(list, firstDeal, height).offset < offset;
}

/**
 * The list guesses the heights of rows that it has not drawn yet, and shelves come and go. `followRow` is for each new
 * layout: it corrects the aim of a list that is on its way to the row, or still stands there.
 */
export function useScrollToRow(list: ListRef, index: number, below: number) {
  const aim = useRef<Aim>(undefined);

  function scrollToRow(animated: boolean) {
    const place = placeOfRow(list.current, index, below);
    aim.current = { ...place, animated, until: Date.now() + UNDER_WAY_MS, nearest: Infinity };
    list.current?.scrollToOffset({ offset: place.offset, animated });
  }

  function followRow() {
    if (!aim.current || !list.current) return;
    const { offset, isInReach, animated, until, nearest } = aim.current;
    const place = placeOfRow(list.current, index, below);
    const distance = Math.abs(list.current.getAbsoluteLastScrollOffset() - offset);
    aim.current.nearest = Math.min(nearest, distance);
    if (distance > nearest + TAKEN_AWAY || (distance > 2 && Date.now() > until)) aim.current = undefined;
    else if (place.offset !== offset || (place.isInReach && !isInReach)) scrollToRow(animated);
  }

  return { scrollToRow, followRow };
}

export function useScrollToTopOnTabPress(list: ListRef): void {
  const { setValues } = useFilters();
  useEffect(() => {
    const subscription = tabPressEmitter.addListener('sameTabPress', ({ tab }) => {
      if (tab !== 'home' || !list.current) return;
      triggerLightImpact();
      list.current.scrollToOffset({ offset: 0, animated: true });
      setValues({ activeSubcategories: [] });
    });
    return () => void subscription.remove();
  }, [list, setValues]);
}
