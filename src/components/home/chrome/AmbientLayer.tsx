import { StyleSheet, View } from 'react-native';
import Animated, { interpolateColor, useAnimatedStyle } from 'react-native-reanimated';

import { LinearGradient } from '@/components/design-system/LinearGradient';
import {
  ambientScrollX,
  ambientScrollY,
  HOME_SURFACE_COLOR,
  useHomeAmbientStore,
} from '@/stores/home-ambient-store';

import { clamped } from './handoff';

const FILL_OPACITY = 0.48;
const VEIL = {
  colors: [0.22, 0, 0.72, 1, 1].map((alpha) => `rgba(247,247,246,${alpha})`),
  locations: [0, 0.32, 0.58, 0.72, 1],
};

/** A wash of colour behind the top of the screen: the seasonal rail's, unless one is given. */
export function AmbientLayer({ fixedColor }: { fixedColor?: string }) {
  return (
    <View style={styles.layer}>
      {fixedColor ? <View style={[styles.fixedFill, { backgroundColor: fixedColor }]} /> : <PaletteFill />}
      <LinearGradient {...VEIL} style={StyleSheet.absoluteFill} />
    </View>
  );
}

function PaletteFill() {
  const colors = useHomeAmbientStore((state) => state.colors);
  const offsets = useHomeAmbientStore((state) => state.offsets);
  const fill = useAnimatedStyle(() => ({
    opacity: clamped(ambientScrollY.get(), [0, 160, 280], [FILL_OPACITY, FILL_OPACITY / 2, 0]),
    backgroundColor:
      colors.length < 2 || offsets.length < 2
        ? (colors[0] ?? HOME_SURFACE_COLOR)
        : interpolateColor(ambientScrollX.get(), offsets, colors),
  }));
  return <Animated.View style={[StyleSheet.absoluteFill, fill]} />;
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, right: 0, height: 620, pointerEvents: 'none' },
  fixedFill: { ...StyleSheet.absoluteFill, opacity: FILL_OPACITY },
});
