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

export function scrollToRow(list: ListRef, index: number, animated: boolean): void {
  const offset = list.current?.getLayout(index)?.y ?? 0;
  list.current?.scrollToOffset({ offset, animated, skipFirstItemOffset: false });
}

/** Gives the function that has the list jump to a row, or to its top for row 0, once its reload has ended. */
export function useScrollToTopOnReset(list: ListRef, isReloading: boolean, index: number) {
  const isPending = useRef(false);
  const jump = useEffectEvent(() => {
    isPending.current = false;
    if (index > 0) scrollToRow(list, index, false);
    else list.current?.scrollToOffset({ offset: 0, animated: false });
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
