import { useEffect, useRef } from 'react';
import { cancelAnimation, Easing, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useReducedMotion } from '@/hooks/useReducedMotion';
import { triggerClockTick } from '@/lib/platform/haptics';

const TURN = { duration: 4000, easing: Easing.out(Easing.cubic) };
const LAST_TICK_BEFORE_MS = 3880;

/** A rhythm that slows down with the wheel. */
function scheduleSpinTicks() {
  const ticks = [];
  for (let at = 0, gap = 45; at < LAST_TICK_BEFORE_MS; at += gap, gap = Math.min(gap * 1.14, 320)) {
    ticks.push(setTimeout(triggerClockTick, at));
  }
  return ticks;
}

/** Turns the wheel. A turn that is cut short never reports its end. */
export function useWheelTurn() {
  const reducedMotion = useReducedMotion();
  const rotation = useSharedValue(0);
  const ticks = useRef<ReturnType<typeof setTimeout>[]>([]);

  useEffect(
    () => () => {
      cancelAnimation(rotation);
      ticks.current.forEach(clearTimeout);
    },
    [rotation],
  );

  function turnTo(angle: number, onEnd: () => void) {
    if (reducedMotion) {
      rotation.set(angle);
      return onEnd();
    }
    ticks.current = scheduleSpinTicks();
    rotation.set(rotation.get() % 360);
    rotation.set(
      withTiming(angle, TURN, (finished) => {
        if (finished) scheduleOnRN(onEnd);
      }),
    );
  }

  return { rotation, turnTo };
}
