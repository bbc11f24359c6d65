import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';

import { SurfaceFade } from '@/components/collections/SurfaceFade';

import { NAME_BRANDS_SURFACE_COLOR } from './nameBrandLayout';

export interface AmbientPalette {
  colors: string[];
  offsets: number[];
}

interface Props {
  palette: AmbientPalette;
  /** Of the brands' carousel. */
  scrollX: SharedValue<number>;
  scrollY: SharedValue<number>;
  fades: boolean;
}

/** The colour of the brand in view, behind the top of the page. */
export function NameBrandAmbient({ palette: { colors, offsets }, scrollX, scrollY, fades }: Props) {
  const fill = useAnimatedStyle(() => ({
    backgroundColor:
      colors.length >= 2
        ? interpolateColor(scrollX.get(), offsets, colors)
        : (colors[0] ?? NAME_BRANDS_SURFACE_COLOR),
    opacity: interpolate(scrollY.get(), [0, 160, 280], [0.5, 0.25, 0], 'clamp'),
  }));
  return (
    <View style={styles.band}>
      <Animated.View testID="name-brand-ambient" style={[StyleSheet.absoluteFill, fill]} />
      {fades && <SurfaceFade color={NAME_BRANDS_SURFACE_COLOR} />}
    </View>
  );
}

const styles = StyleSheet.create({
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: 620, pointerEvents: 'none' },
});
