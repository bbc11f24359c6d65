import { useEffect, useState } from 'react';
import {
  Easing,
  Extrapolation,
  interpolate,
  type SharedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { useReducedMotion } from '@/hooks/useReducedMotion';

/** How far the pinned filter bar has taken the header's place. */
export interface Handoff {
  showCompactSearch: boolean;
  /** Follows `showCompactSearch` from 0 to 1 and back. */
  progress: SharedValue<number>;
  reduceMotion: boolean;
}

export function useHandoff() {
  const [showCompactSearch, setShowCompactSearch] = useState(false);
  const reduceMotion = useReducedMotion();
  const progress = useSharedValue(0);

  useEffect(() => {
    const timing = { duration: reduceMotion ? 120 : 250, easing: Easing.inOut(Easing.cubic) };
    progress.set(withTiming(showCompactSearch ? 1 : 0, timing));
  }, [showCompactSearch, reduceMotion, progress]);

  const handoff: Handoff = { showCompactSearch, progress, reduceMotion };
  return { handoff, setShowCompactSearch };
}

export function clamped(value: number, from: readonly number[], to: readonly number[]): number {
  'worklet';
  return interpolate(value, from, to, Extrapolation.CLAMP);
}

/** The opacity of whatever gives way to the pinned bar. */
export function fadingOut(progress: number): number {
  'worklet';
  return clamped(progress, [0, 0.38], [1, 0]);
}
