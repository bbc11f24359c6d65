import { StyleSheet } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { FilterGlassBackdrop } from '@/components/design-system/glass/FilterGlassBackdrop';

const HANDOFF_DISTANCE = 96;

interface Props {
  scrollY: SharedValue<number>;
  surfaceColor?: string;
}

/** Lets a list fade out as it passes under a pinned header; at rest there is nothing to hide. */
export function RisingGlass({ scrollY, surfaceColor }: Props) {
  const fadeIn = useAnimatedStyle(() => ({
    opacity: interpolate(scrollY.get(), [0, HANDOFF_DISTANCE], [0, 1], 'clamp'),
  }));
  return (
    <Animated.View style={[styles.glass, fadeIn]}>
      <FilterGlassBackdrop variant="pinned" surfaceColor={surfaceColor} style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  glass: { position: 'absolute', top: 0, left: 0, right: 0, bottom: -10, pointerEvents: 'none' },
});
