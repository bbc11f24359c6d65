import { useEffect } from 'react';
import {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

/** Goes from 0 to 1 and back without end, each way in `legMs`; when not active it returns to 0. */
export function useSway(active: boolean, legMs: number, delayMs = 0) {
  const sway = useSharedValue(0);
  useEffect(() => {
    const leg = { duration: legMs, easing: Easing.inOut(Easing.sin) };
    sway.set(
      active
        ? withDelay(delayMs, withRepeat(withSequence(withTiming(1, leg), withTiming(0, leg)), -1))
        : withTiming(0, { duration: 200 }),
    );
    return () => cancelAnimation(sway);
  }, [sway, active, legMs, delayMs]);
  return sway;
}

interface Float {
  height: number;
  legMs: number;
  delayMs?: number;
  /** A fixed tilt, in degrees. */
  turn?: number;
}

/** The style of something that rises and sinks gently. */
export function useFloat(active: boolean, { height, legMs, delayMs, turn = 0 }: Float) {
  const sway = useSway(active, legMs, delayMs);
  return useAnimatedStyle(() => ({
    transform: [{ translateY: -height * sway.get() }, { rotate: `${turn}deg` }],
  }));
}
