import { useEffect, useState } from 'react';
import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { LONGEST_DRAW_DISTANCE } from '@/components/design-system/layout/ListCell';
import { afterFirstDraw, fillFirstScreen } from '@/lib/navigation/afterFirstScreen';
import { afterInteractions } from '@/lib/platform/afterInteractions';
import { queryClient } from '@/lib/queryClient';

/** Each step draws a shelf or two deals: a press waits for no more than that. */
const STEP = 210;

const afterQueries = () =>
  new Promise<void>((resolve) => {
    if (!queryClient.isFetching()) return resolve();
    const stop = queryClient.getQueryCache().subscribe(() => {
      if (queryClient.isFetching()) return;
      stop();
      resolve();
    });
  });

/**
 * How far the list draws ahead, on its way to the usual distance: first only the rows that are seen, and once their
 * shelves are filled, step by step those below. Once the shopper scrolls, or presses a way to a lower row, the list
 * draws the usual distance at once.
 */
export function useUnfolding(usual: number, scrollY: SharedValue<number>, isWantedWhole: boolean): number {
  const whole = Math.min(usual, LONGEST_DRAW_DISTANCE);
  const [reach, setReach] = useState(0);
  const [isFilled, setIsFilled] = useState(false);
  const isWhole = reach >= whole;
  if (isWantedWhole && !isWhole) setReach(whole);

  useEffect(
    () => void fillFirstScreen(afterFirstDraw().then(afterQueries)).then(() => setIsFilled(true)),
    [],
  );

  useEffect(() => {
    if (isFilled && !isWhole) return afterInteractions(() => setReach((now) => Math.max(now, reach + STEP)));
  }, [isFilled, isWhole, reach]);

  useAnimatedReaction(
    () => !isWhole && scrollY.get() > 0,
    (hasScrolled) => {
      if (hasScrolled) scheduleOnRN(setReach, whole);
    },
  );

  return Math.min(reach, whole);
}
