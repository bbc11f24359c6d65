import { useEffect, useState } from 'react';
import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { afterFirstDraw, fillFirstScreen } from '@/lib/navigation/afterFirstScreen';
import { afterInteractions } from '@/lib/platform/afterInteractions';
import { queryClient } from '@/lib/queryClient';

/** Each step draws a shelf or two deals: a press waits for no more than that. */
const STEPS = 8;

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
 * How much of its usual distance the list draws ahead, from 0 to 1: first only the rows that are seen, and once their
 * shelves are filled, step by step those below. Who scrolls, or wants to get there, has all of it at once.
 */
export function useUnfolding(scrollY: SharedValue<number>, isWantedWhole: boolean): number {
  const [step, setStep] = useState(0);
  const [isFilled, setIsFilled] = useState(false);
  const isWhole = step === STEPS;
  if (isWantedWhole && !isWhole) setStep(STEPS);

  useEffect(
    () => void fillFirstScreen(afterFirstDraw().then(afterQueries)).then(() => setIsFilled(true)),
    [],
  );

  useEffect(() => {
    if (isFilled && step < STEPS) return afterInteractions(() => setStep((now) => Math.max(now, step + 1)));
  }, [isFilled, step]);

  useAnimatedReaction(
    () => !isWhole && scrollY.get() > 0,
    (hasScrolled) => {
      if (hasScrolled) scheduleOnRN(setStep, STEPS);
    },
  );

  return step / STEPS;
}
