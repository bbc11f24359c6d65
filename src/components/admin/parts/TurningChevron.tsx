import { useEffect } from 'react';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { greys } from '@/components/design-system/greys';
import { ChevronRight } from '@/components/design-system/icons';
import { useReducedMotion } from '@/hooks/useReducedMotion';

const TURN = { duration: 280, easing: Easing.bezier(0.25, 0.1, 0.25, 1) };

/** Points right at what is closed, and down at what is open. */
export function TurningChevron({ open }: { open: boolean }) {
  const reducedMotion = useReducedMotion();
  const target = open ? 90 : 0;
  const degrees = useSharedValue(target);
  useEffect(() => {
    if (degrees.get() !== target) degrees.set(reducedMotion ? target : withTiming(target, TURN));
  }, [degrees, reducedMotion, target]);
  const turn = useAnimatedStyle(() => ({ transform: [{ rotate: `${degrees.get()}deg` }] }));
  return (
    <Animated.View style={turn}>
      <ChevronRight size={16} color={greys.muted} />
    </Animated.View>
  );
}
