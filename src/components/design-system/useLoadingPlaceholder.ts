import { useEffect, useRef } from 'react';
import {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { useReducedMotion } from '@/hooks/useReducedMotion';

import { FADE_OUT_MS, HALF_PULSE_MS, PULSE_DELAY_MS, PULSES, RESTING_OPACITY } from './placeholderMotion';

const HALF_PULSE = {
  duration: HALF_PULSE_MS,
  easing: Easing.inOut(Easing.ease),
  reduceMotion: ReduceMotion.Never,
};

const nothingToStop = () => {};

const pulse = () =>
  withRepeat(
    withSequence(withTiming(1, HALF_PULSE), withTiming(RESTING_OPACITY, HALF_PULSE)),
    PULSES,
    false,
    undefined,
    ReduceMotion.Never,
  );

/**
 * The grey that stands in for a picture. It rests, and after a moment begins to pulse: a picture from the
 * cache is there sooner. It gives up pulsing by itself, so that a list of slow pictures comes to rest.
 * `finish` fades it out; a new `source` brings it back.
 */
export function useLoadingPlaceholder(source: string | number, shown: boolean) {
  const reducedMotion = useReducedMotion();
  const opacity = useSharedValue(shown ? RESTING_OPACITY : 0);
  const finishedSource = useRef<string | number | null>(null);
  const stopPulse = useRef(nothingToStop);

  useEffect(() => {
    if (!shown || finishedSource.current === source) return;
    opacity.set(RESTING_OPACITY);
    if (reducedMotion) return;
    const timer = setTimeout(() => opacity.set(pulse()), PULSE_DELAY_MS);
    stopPulse.current = () => {
      clearTimeout(timer);
      cancelAnimation(opacity);
    };
    return () => stopPulse.current();
  }, [source, shown, reducedMotion, opacity]);

  function finish() {
    finishedSource.current = source;
    stopPulse.current();
    stopPulse.current = nothingToStop;
    opacity.set(withTiming(0, { duration: FADE_OUT_MS, reduceMotion: ReduceMotion.Never }));
  }

  const style = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return { style, finish };
}
