import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import type { ComponentProps, ReactElement, Ref } from 'react';
import Animated, { type useAnimatedScrollHandler } from 'react-native-reanimated';

import { ListCell, LONGEST_DRAW_DISTANCE } from './ListCell';

type AnimatedFlashListProps<Item> = Omit<FlashListProps<Item>, 'onScroll'> & {
  /** A plain handler, or an animated one that runs on the UI thread. */
  onScroll?: FlashListProps<Item>['onScroll'] | ReturnType<typeof useAnimatedScrollHandler>;
  ref?: Ref<FlashListRef<Item>>;
};

const AnimatedList = Animated.createAnimatedComponent(FlashList);

/** The recycling list, able to drive animations from its scrolling. */
export function AnimatedFlashList<Item>(props: AnimatedFlashListProps<Item>): ReactElement {
  return (
    <AnimatedList
      CellRendererComponent={ListCell}
      // The animated component cannot be generic: the type of the items is kept here.
      {...(props as unknown as ComponentProps<typeof AnimatedList>)}
      drawDistance={props.drawDistance && Math.min(props.drawDistance, LONGEST_DRAW_DISTANCE)}
    />
  );
}
