import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { LinearGradient } from '@/components/design-system/LinearGradient';
import { ImageMask } from '@/lib/platform/masks';

import type { TierFlair } from '../tierArt';

/** Every idle motion ends, so that a screen full of medallions comes to rest. */
export const IDLE_LOOP_REPEATS = 4;

/** Shares of the coin's size. */
export const SPARKLE_SPOTS = [
  { x: 0.02, y: 0.12 },
  { x: 0.84, y: 0.04 },
  { x: 0.9, y: 0.7 },
  { x: -0.04, y: 0.66 },
];

const SHINE_FROM = -1;
const SHINE_TO = 1.4;
const CLEAR = 'rgba(255,255,255,0)';

interface LightProps {
  coin: number;
  delay: number;
}

/** A band of light that sweeps over the opaque part of the art. */
export function Shine({ coin, delay, art, flair }: LightProps & { art: string; flair: TierFlair }) {
  const shineX = useSharedValue(SHINE_FROM);
  useEffect(() => {
    const sweep = withSequence(
      withTiming(SHINE_TO, { duration: 620, easing: Easing.out(Easing.quad) }),
      withTiming(SHINE_FROM, { duration: 0 }),
      withDelay(flair.shineEveryMs, withTiming(SHINE_FROM, { duration: 0 })),
    );
    shineX.set(withDelay(delay, withRepeat(sweep, IDLE_LOOP_REPEATS)));
    return () => shineX.set(SHINE_FROM);
  }, [delay, flair, shineX]);
  const motion = useAnimatedStyle(() => ({
    opacity: shineX.get() > SHINE_FROM && shineX.get() < SHINE_TO ? 1 : 0,
    transform: [{ translateX: shineX.get() * coin * 1.6 }],
  }));
  return (
    <View style={styles.shine}>
      <ImageMask uri={art} width={coin} height={coin}>
        <Animated.View style={[StyleSheet.absoluteFill, motion]}>
          <LinearGradient
            colors={[CLEAR, `rgba(255,255,255,${flair.shineOpacity})`, CLEAR]}
            locations={[0.35, 0.5, 0.65]}
            start={{ x: 0, y: 0.15 }}
            end={{ x: 1, y: 0.85 }}
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
      </ImageMask>
    </View>
  );
}

export function Sparkle({ coin, delay, x, y }: LightProps & { x: number; y: number }) {
  const life = useSharedValue(0);
  useEffect(() => {
    const twinkle = withSequence(
      withTiming(1, { duration: 420, easing: Easing.out(Easing.quad) }),
      withTiming(0, { duration: 520, easing: Easing.in(Easing.quad) }),
      withDelay(1500, withTiming(0, { duration: 0 })),
    );
    life.set(withDelay(delay, withRepeat(twinkle, IDLE_LOOP_REPEATS)));
    return () => life.set(0);
  }, [delay, life]);
  const motion = useAnimatedStyle(() => ({
    opacity: life.get(),
    transform: [{ scale: 0.5 + 0.8 * life.get() }],
  }));
  const dot = Math.max(3, Math.round(coin * 0.11));
  return (
    <Animated.View
      style={[styles.sparkle, { left: x * coin, top: y * coin, width: dot, height: dot }, motion]}
    />
  );
}

const styles = StyleSheet.create({
  shine: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  sparkle: {
    position: 'absolute',
    borderRadius: 999,
    backgroundColor: '#FFF7DB',
    boxShadow: '0px 0px 4px rgba(253,230,138,0.9)',
    pointerEvents: 'none',
  },
});
