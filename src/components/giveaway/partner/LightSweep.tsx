import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { LinearGradient } from '@/components/design-system/LinearGradient';
import { useMayMove } from '@/hooks/useMayMove';

interface Props {
  width: number;
  opacities: number[];
  sweepMs: number;
  pauseMs: number;
  isVisible?: boolean;
}

/** A band of light that crosses its parent again and again, while anybody can see it. */
export function LightSweep({ width, opacities, sweepMs, pauseMs, isVisible = true }: Props) {
  const isMoving = useMayMove() && isVisible;
  const progress = useSharedValue(0);
  useEffect(() => {
    if (!isMoving) return;
    const sweep = withDelay(pauseMs, withTiming(1, { duration: sweepMs, easing: Easing.linear }));
    progress.set(withRepeat(withSequence(sweep, withTiming(0, { duration: 0 })), -1));
    return () => progress.set(0);
  }, [isMoving, sweepMs, pauseMs, progress]);
  const motion = useAnimatedStyle(() => ({
    opacity: interpolate(progress.get(), [0, 0.1, 0.9, 1], [0, 1, 1, 0]),
    transform: [{ translateX: -260 + 640 * progress.get() }, { skewX: '-22deg' }],
  }));
  return (
    <Animated.View style={[styles.band, { width }, motion]}>
      <LinearGradient
        colors={opacities.map((opacity) => `rgba(255,255,255,${opacity})`)}
        start={{ x: 0, y: 0.5 }}
        end={{ x: 1, y: 0.5 }}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  band: { position: 'absolute', top: -40, bottom: -40, left: 0, pointerEvents: 'none' },
});
