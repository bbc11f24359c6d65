import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';

/** Values along the way: `at` holds the progress of each stop, from 0 to 1. */
interface Track {
  at: number[];
  values: number[];
}

export const track = (...stops: [progress: number, value: number][]): Track => ({
  at: stops.map(([progress]) => progress),
  values: stops.map(([, value]) => value),
});

interface StageProps {
  size: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The square that an effect plays in, in the middle of its parent. It lets every touch through. */
export function EffectStage({ size, style, children }: StageProps) {
  return (
    <View style={[styles.centered, styles.untouchable, style]}>
      <View style={{ width: size, height: size }}>{children}</View>
    </View>
  );
}

interface PartProps {
  progress: SharedValue<number>;
  x?: Track;
  y?: Track;
  scale?: Track;
  /** Degrees, clockwise. */
  rotation?: Track;
  opacity: Track;
  children: ReactNode;
}

const REST = track([0, 0], [1, 0]);
const FULL = track([0, 1], [1, 1]);

/** One moving part of an effect, centred in it; where it is follows from the effect's progress alone. */
export function EffectPart({
  progress,
  x = REST,
  y = REST,
  scale = FULL,
  rotation = REST,
  opacity,
  children,
}: PartProps) {
  const style = useAnimatedStyle(() => {
    const now = progress.get();
    const valueOf = ({ at, values }: Track) => interpolate(now, at, values, Extrapolation.CLAMP);
    return {
      opacity: valueOf(opacity),
      transform: [
        { translateX: valueOf(x) },
        { translateY: valueOf(y) },
        { scale: valueOf(scale) },
        { rotate: `${valueOf(rotation)}deg` },
      ],
    };
  });
  return <Animated.View style={[styles.centered, style]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  centered: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  untouchable: { pointerEvents: 'none' },
});
