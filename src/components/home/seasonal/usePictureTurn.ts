import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { ambientScrollX } from '@/stores/home-ambient-store';

import { SEASONAL_CARD_CONSTANTS } from './railLayout';

/** The priority with which a picture loads; null while it is not to load yet. */
export type PictureTurn = 'high' | 'normal' | null;

/**
 * Of the rail's cards those in the first window have their pictures first. The others wait until the rail moves and
 * they are no more than a window away.
 */
export function usePictureTurn(railOffset: number): PictureTurn {
  const { width } = useWindowDimensions();
  const [isFirst] = useState(railOffset + SEASONAL_CARD_CONSTANTS.CONTENT_HORIZONTAL_PADDING < width);
  const [wasNear, setWasNear] = useState(false);
  useAnimatedReaction(
    () => ambientScrollX.get() > 0 && railOffset < ambientScrollX.get() + 2 * width,
    (isNear) => {
      if (isNear && !isFirst && !wasNear) scheduleOnRN(setWasNear, true);
    },
  );
  if (isFirst) return 'high';
  return wasNear ? 'normal' : null;
}
