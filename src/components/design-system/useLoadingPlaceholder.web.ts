import { useState } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';

import { useReducedMotion } from '@/hooks/useReducedMotion';

import { FADE_OUT_MS, HALF_PULSE_MS, PULSE_DELAY_MS, PULSES, RESTING_OPACITY } from './placeholderMotion';

export { View as PlaceholderView } from 'react-native';

/** The same motion, left to the browser: a list of pictures then holds no animated values and no timers. */
export function useLoadingPlaceholder(source: string | number, _shown: boolean) {
  const reducedMotion = useReducedMotion();
  const [finishedSource, setFinishedSource] = useState<string | number>();
  const waiting = reducedMotion ? styles.resting : styles.pulsing;
  return {
    style: finishedSource === source ? styles.gone : waiting,
    finish: () => setFinishedSource(source),
  };
}

const styles = StyleSheet.create({
  resting: { opacity: RESTING_OPACITY },
  pulsing: {
    opacity: RESTING_OPACITY,
    animationKeyframes: [{ to: { opacity: 1 } }],
    animationDelay: `${PULSE_DELAY_MS}ms`,
    animationDuration: `${HALF_PULSE_MS}ms`,
    animationTimingFunction: 'ease-in-out',
    animationDirection: 'alternate',
    animationIterationCount: 2 * PULSES,
  } as ViewStyle,
  gone: { opacity: 0, transitionProperty: 'opacity', transitionDuration: `${FADE_OUT_MS}ms` } as ViewStyle,
});
