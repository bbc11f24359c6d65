import type { DimensionValue, StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { useReducedMotion } from '@/hooks/useReducedMotion';

import { greys } from './greys';

interface SkeletonLoaderProps {
  width?: DimensionValue;
  height?: number;
  borderRadius?: number;
  /** Wins over the measures. */
  style?: StyleProp<ViewStyle>;
}

/** A grey block that breathes in the place of a text, picture or card that is still loading. */
export function SkeletonLoader({
  width = '100%',
  height = 20,
  borderRadius = 8,
  style,
}: SkeletonLoaderProps) {
  const reducedMotion = useReducedMotion();
  const block = { width, height, borderRadius, backgroundColor: greys.line };
  return <Animated.View style={[block, reducedMotion ? RESTING : BREATHING, style]} />;
}

const RESTING = { opacity: 0.7 } as const;

/** A declared animation needs no script while it runs, however many blocks a screen has. */
const BREATHING = {
  opacity: 0.3,
  animationName: { from: { opacity: 0.3 }, to: { opacity: 0.7 } },
  animationDuration: 1000,
  animationTimingFunction: 'ease-in-out',
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
} as const;
