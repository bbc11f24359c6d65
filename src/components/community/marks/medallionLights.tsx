import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';

import { LinearGradient } from '@/components/design-system/LinearGradient';

/** Places are shares of the medal's size. */
export const SPARKLES = [
  { x: 0.86, y: 0.12, scale: 1, delay: 0 },
  { x: 0.08, y: 0.3, scale: 0.7, delay: 700 },
  { x: 0.9, y: 0.78, scale: 0.6, delay: 1300 },
];

const SHINE_COLORS = ['rgba(255,255,255,0)', 'rgba(255,255,255,0.55)', 'rgba(255,255,255,0)'];
const SHINE_FROM = -1;
const SHINE_TO = 1.4;

/** A band of light that sweeps over the medal for as long as it is mounted. */
export function Shine({ size }: { size: number }) {
  const shine = useSharedValue(SHINE_FROM);
  useEffect(() => {
    const sweep = withSequence(
      withTiming(SHINE_TO, { duration: 700, easing: Easing.out(Easing.quad) }),
      withTiming(SHINE_FROM, { duration: 0 }),
      withDelay(2600, withTiming(SHINE_FROM, { duration: 0 })),
    );
    shine.set(withRepeat(sweep, -1));
    return () => cancelAnimation(shine);
  }, [shine]);
  const motion = useAnimatedStyle(() => ({
    opacity: shine.get() > SHINE_FROM && shine.get() < SHINE_TO ? 1 : 0,
    transform: [{ translateX: shine.get() * size }, { rotate: '20deg' }],
  }));
  return (
    <Animated.View style={[styles.light, styles.band, motion]}>
      <LinearGradient
        colors={SHINE_COLORS}
        start={{ x: 0, y: 0.5 }}
        end={{ x: 1, y: 0.5 }}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}

export function Sparkle({ size, x, y, scale, delay }: { size: number } & (typeof SPARKLES)[number]) {
  const twinkle = useSharedValue(0);
  useEffect(() => {
    const once = withSequence(
      withTiming(1, { duration: 420, easing: Easing.out(Easing.quad) }),
      withTiming(0, { duration: 520, easing: Easing.in(Easing.quad) }),
      withDelay(1400, withTiming(0, { duration: 0 })),
    );
    twinkle.set(withDelay(delay, withRepeat(once, -1)));
    return () => cancelAnimation(twinkle);
  }, [delay, twinkle]);
  const motion = useAnimatedStyle(() => ({
    opacity: twinkle.get(),
    transform: [{ scale: 0.3 + (scale - 0.3) * twinkle.get() }, { rotate: `${45 * twinkle.get()}deg` }],
  }));
  const side = Math.max(10, size * 0.16);
  return (
    <Animated.View style={[styles.light, { left: size * x - side / 2, top: size * y - side / 2 }, motion]}>
      <Svg width={side} height={side} viewBox="0 0 24 24">
        <Path d="M12 0C13 8 16 11 24 12 16 13 13 16 12 24 11 16 8 13 0 12 8 11 11 8 12 0Z" fill="#FFF6D6" />
      </Svg>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  light: { position: 'absolute', pointerEvents: 'none' },
  band: { top: '-30%', left: '30%', width: '35%', height: '160%' },
});
