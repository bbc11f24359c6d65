import { useEffect, useRef } from 'react';
import {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { useReducedMotion } from '@/hooks/useReducedMotion';

import {
  GAMIFIED_CTA_LIP,
  GAMIFIED_CTA_PRESS_IN_MS,
  GAMIFIED_CTA_PRESS_OUT_MS,
  GAMIFIED_CTA_RELEASE_HOLD_MS,
} from './raisedButtonTokens';

/** The hook itself follows the system's setting; the animation library would only know it as of the start. */
const timing = (duration: number, easing: (t: number) => number) => ({
  duration,
  easing,
  reduceMotion: ReduceMotion.Never,
});

/**
 * The motion of a raised control: its face sinks onto the lip, springs back, and stays down while loading.
 * Give `style` to the face (an animated view), `sink` and `rise` to its press-in and press-out.
 */
export function useRaisedFace({ disabled = false, loading = false }) {
  const reducedMotion = useReducedMotion();
  const offset = useSharedValue(0);
  const wasLoading = useRef(false);

  function sink() {
    if (disabled || loading) return;
    cancelAnimation(offset);
    offset.set(
      reducedMotion
        ? 0
        : withTiming(GAMIFIED_CTA_LIP, timing(GAMIFIED_CTA_PRESS_IN_MS, Easing.out(Easing.quad))),
    );
  }

  function rise() {
    if (loading) return;
    cancelAnimation(offset);
    offset.set(reducedMotion ? 0 : releaseSequence());
  }

  useEffect(() => {
    if (loading) {
      cancelAnimation(offset);
      offset.set(reducedMotion ? 0 : GAMIFIED_CTA_LIP);
    } else if (wasLoading.current) {
      cancelAnimation(offset);
      offset.set(reducedMotion ? 0 : releaseSequence());
    }
    wasLoading.current = loading;
  }, [loading, reducedMotion, offset]);

  const style = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));
  return { style, sink, rise };
}

/** A short tap still gets all the way down before the face comes up again. */
function releaseSequence() {
  return withSequence(
    withTiming(GAMIFIED_CTA_LIP, timing(GAMIFIED_CTA_RELEASE_HOLD_MS, Easing.out(Easing.quad))),
    withTiming(0, timing(GAMIFIED_CTA_PRESS_OUT_MS, Easing.out(Easing.cubic))),
  );
}
