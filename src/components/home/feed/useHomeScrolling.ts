import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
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

/** So long after the list has set out for a row, it still follows when that row moves. */
const FOLLOWING_MS = 2000;

/**
 * The list guesses the heights of rows that it has not drawn yet, and learns better on the way: `followRow` is for
 * each of its new layouts, and corrects the aim.
 */
export function useScrollToRow(list: ListRef, index: number) {
  const aim = useRef({ offset: 0, animated: false, until: 0 });
  const findRow = () => list.current?.getLayout(index)?.y ?? 0;

  function scrollToRow(animated: boolean) {
    const offset = findRow();
    aim.current = { offset, animated, until: Date.now() + FOLLOWING_MS };
    list.current?.scrollToOffset({ offset, animated, skipFirstItemOffset: false });
  }

  function followRow() {
    const { offset, animated, until } = aim.current;
    if (Date.now() < until && findRow() !== offset) scrollToRow(animated);
  }

  return { scrollToRow, followRow };
}

/** Gives the function that has the list make its jump once its reload has ended. */
export function useScrollToTopOnReset(isReloading: boolean, onJump: () => void) {
  const isPending = useRef(false);
  const jump = useEffectEvent(() => {
    isPending.current = false;
    onJump();
  });

  useEffect(() => {
    if (isReloading || !isPending.current) return;
    const frame = requestAnimationFrame(() => jump());
    return () => cancelAnimationFrame(frame);
  }, [isReloading]);

  return () => {
    isPending.current = true;
  };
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
