import { useLayoutEffect } from 'react';
import type { ViewProps } from 'react-native';
import Animated, {
  Easing,
  type EasingFunction,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

import { useReducedMotion } from '@/hooks/useReducedMotion';

interface EntranceProps extends ViewProps {
  /** Where it comes from, and at which size. */
  x?: number;
  y?: number;
  scale?: number;
  duration: number;
  delay?: number;
  easing?: EasingFunction;
  /** Another value plays it again; unlike a key, it leaves the keyboard's focus where it is. */
  replay?: unknown;
}

const EASE_OUT = Easing.out(Easing.cubic);

/** Fades its content in. With reduced motion it is simply there. */
export function Entrance({
  x = 0,
  y = 0,
  scale = 1,
  duration,
  delay = 0,
  easing = EASE_OUT,
  replay,
  style,
  ...props
}: EntranceProps) {
  const isReduced = useReducedMotion();
  const progress = useSharedValue(isReduced ? 1 : 0);
  useLayoutEffect(() => {
    progress.set(isReduced ? 1 : 0);
    if (!isReduced) progress.set(withDelay(delay, withTiming(1, { duration, easing })));
  }, [progress, isReduced, duration, delay, easing, replay]);
  const motion = useAnimatedStyle(() => {
    const left = 1 - progress.get();
    return {
      opacity: Math.min(progress.get(), 1),
      transform: [{ translateX: left * x }, { translateY: left * y }, { scale: 1 + left * (scale - 1) }],
    };
  });
  return <Animated.View {...props} style={[style, motion]} />;
}
