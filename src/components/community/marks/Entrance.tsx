import { type ReactNode, useEffect, useEffectEvent } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
  withTiming,
  type WithTimingConfig,
} from 'react-native-reanimated';

import { useReducedMotion } from '@/hooks/useReducedMotion';

interface Props {
  delay?: number;
  duration?: number;
  easing?: WithTimingConfig['easing'];
  /** Makes it a spring. */
  damping?: number;
  /** Where it starts from, beside its place. */
  x?: number;
  y?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Fades its content in, once. With less motion it is simply there. */
export function Entrance({ delay = 0, duration, easing, damping, x = 0, y = 0, style, children }: Props) {
  const progress = useSharedValue(useReducedMotion() ? 1 : 0);
  const enter = useEffectEvent(() => {
    const move = damping
      ? withSpring(1, { damping, stiffness: 140, mass: 1 })
      : withTiming(1, { duration: duration ?? 180, easing: easing ?? Easing.out(Easing.cubic) });
    progress.set(withDelay(delay, move));
  });
  useEffect(() => enter(), []);

  const motion = useAnimatedStyle(() => ({
    opacity: Math.min(progress.get(), 1),
    transform: [{ translateX: x * (1 - progress.get()) }, { translateY: y * (1 - progress.get()) }],
  }));
  return <Animated.View style={[style, motion]}>{children}</Animated.View>;
}
