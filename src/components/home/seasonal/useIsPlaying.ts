import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useMayMove } from '@/hooks/useMayMove';
import { ambientScrollX, ambientScrollY } from '@/stores/home-ambient-store';

/** About the height of what stands above the rail. */
const MARGIN = 190;

export interface RailPlace {
  /** The card's left edge in the rail. */
  railOffset: number;
  width: number;
  height: number;
}

/** Whether what moves on a card of the rail can be seen. Scrolling tells the script only of changes. */
export function useIsPlaying({ railOffset, width, height }: RailPlace): boolean {
  const windowWidth = useWindowDimensions().width;
  const [isInView, setIsInView] = useState(false);
  useAnimatedReaction(
    () =>
      railOffset + width > ambientScrollX.get() &&
      railOffset < ambientScrollX.get() + windowWidth &&
      ambientScrollY.get() < height + MARGIN,
    (now, before) => {
      if (now !== before) scheduleOnRN(setIsInView, now);
    },
  );
  return useMayMove() && isInView;
}
