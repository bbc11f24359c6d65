import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { Text } from 'react-native-svg';

import { LinearGradient } from '@/components/design-system/LinearGradient';
import { useMayMove } from '@/hooks/useMayMove';
import { ShapeMask } from '@/lib/platform/masks';

import { SAVINGS_ORANGE } from '../receiptParts';

const WIDTH = 174;
const BAND = 72;
const ACROSS = { start: { x: 0, y: 0 }, end: { x: 1, y: 0 }, style: StyleSheet.absoluteFill };

interface WrappedShimmerLabelProps {
  label: string;
  fontFamily: string;
  /** Points for one unit of the drawing. */
  scale: number;
  paused: boolean;
}

/** The title in the drawing's pill, with a gloss that passes over it now and then. */
export function WrappedShimmerLabel({ label, fontFamily, scale, paused }: WrappedShimmerLabelProps) {
  const isShining = useMayMove() && !paused;
  const sweep = useSharedValue(-BAND);
  useEffect(() => {
    sweep.set(-BAND);
    if (!isShining) return;
    const pass = withTiming(WIDTH, { duration: 1800, easing: Easing.inOut(Easing.quad) });
    sweep.set(withRepeat(withDelay(1400, pass), -1));
    return () => cancelAnimation(sweep);
  }, [isShining, sweep]);
  const motion = useAnimatedStyle(() => ({ transform: [{ translateX: sweep.get() * scale }] }));

  const letters = (
    <Text
      y={15 * scale}
      fontFamily={fontFamily}
      fontSize={12 * scale}
      letterSpacing={2.4 * scale}
      fill="#000"
    >
      {label}
    </Text>
  );
  return (
    <View
      accessible
      role="img"
      accessibilityLabel={label}
      style={[styles.box, { left: 131 * scale, top: 41 * scale }]}
    >
      <ShapeMask shape={letters} width={WIDTH * scale} height={20 * scale}>
        <LinearGradient {...ACROSS} colors={[SAVINGS_ORANGE, '#FBA472', SAVINGS_ORANGE]} />
        <Animated.View style={[{ width: BAND * scale, height: 20 * scale }, motion]}>
          <LinearGradient {...ACROSS} colors={['#FFF0D600', '#FFF0D6', '#FFF0D600']} />
        </Animated.View>
      </ShapeMask>
    </View>
  );
}

const styles = StyleSheet.create({ box: { position: 'absolute', pointerEvents: 'none' } });
