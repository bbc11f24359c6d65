import type { ComponentProps, ReactElement } from 'react';
import Animated, { type useAnimatedScrollHandler } from 'react-native-reanimated';

import { RecyclingList, type RecyclingListProps } from './RecyclingList';

type AnimatedFlashListProps<Item> = Omit<RecyclingListProps<Item>, 'onScroll'> & {
  /** A plain handler, or an animated one that runs on the UI thread. */
  onScroll?: RecyclingListProps<Item>['onScroll'] | ReturnType<typeof useAnimatedScrollHandler>;
};

const AnimatedList = Animated.createAnimatedComponent(RecyclingList);

/** The recycling list, able to drive animations from its scrolling. */
export function AnimatedFlashList<Item>(props: AnimatedFlashListProps<Item>): ReactElement {
  // The animated component cannot be generic, so this wrapper keeps the type of the items.
  return <AnimatedList {...(props as unknown as ComponentProps<typeof AnimatedList>)} />;
}
