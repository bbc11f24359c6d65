import { useEffect, useState } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';

import { useReducedMotion } from '@/hooks/useReducedMotion';

import { FADE_OUT_MS, HALF_PULSE_MS, PULSE_DELAY_MS, PULSES, RESTING_OPACITY } from './placeholderMotion';

export { View as PlaceholderView } from 'react-native';

/** The same motion, left to the browser: a list of pictures then holds no animated values. */
export function useLoadingPlaceholder(source: string | number, shown: boolean) {
  const reducedMotion = useReducedMotion();
  const [slowSource, setSlowSource] = useState<string | number>();
  const [finishedSource, setFinishedSource] = useState<string | number>();
  const isFinished = finishedSource === source;
  const mayPulse = shown && !reducedMotion && !isFinished;

  // A timer and not a delayed animation: for that the browser would give each picture a layer, also a cached one.
  useEffect(() => {
    if (!mayPulse) return;
    const timer = setTimeout(() => setSlowSource(source), PULSE_DELAY_MS);
    return () => clearTimeout(timer);
  }, [source, mayPulse]);

  const waiting = mayPulse && slowSource === source ? styles.pulsing : styles.resting;
  return { style: isFinished ? styles.gone : waiting, finish: () => setFinishedSource(source) };
}

const styles = StyleSheet.create({
  resting: { opacity: RESTING_OPACITY },
  pulsing: {
    opacity: RESTING_OPACITY,
    animationKeyframes: [{ to: { opacity: 1 } }],
    animationDuration: `${HALF_PULSE_MS}ms`,
    animationTimingFunction: 'ease-in-out',
    animationDirection: 'alternate',
    animationIterationCount: 2 * PULSES,
  } as ViewStyle,
  gone: { opacity: 0, transitionProperty: 'opacity', transitionDuration: `${FADE_OUT_MS}ms` } as ViewStyle,
});
