import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { scheduleOnRN } from 'react-native-worklets';

import { HEART_PATH } from '@/components/design-system/heartPaths';
import { tints } from '@/components/design-system/tints';
import { useStableHandler } from '@/hooks/useStableHandler';

import type { Point } from './doubleTap';
import {
  getHeartFlightPosition,
  hasHeartSwarmArrived,
  HEART_PARTICLES,
  type HeartBurstParticle,
} from './heartFlight';

interface DoubleTapHeartBurstProps {
  start: Point;
  end: Point;
  /** Called once, at the latest just before `onDone`. */
  onArrive: () => void;
  onDone: () => void;
}

const BIG_HEART = 76;
const RING = 112;
const TARGET_RADIUS = 16;

const centred = (size: number) =>
  ({ position: 'absolute', left: -size / 2, top: -size / 2, width: size, height: size }) as const;

/** A big heart pops under the finger, and small ones fly from it into the like button. */
export function DoubleTapHeartBurst({ start, end, ...props }: DoubleTapHeartBurstProps) {
  const [tx, ty] = [end.x - start.x, end.y - start.y];
  const onArrive = useStableHandler(props.onArrive);
  const onDone = useStableHandler(props.onDone);
  const pop = useSharedValue(0);
  const fly = useSharedValue(0);
  const bigFade = useSharedValue(0);
  const ring = useSharedValue(0);
  const hasArrived = useSharedValue(false);

  useEffect(() => {
    pop.set(withSpring(1, { damping: 12, stiffness: 320, mass: 1 }));
    ring.set(withTiming(1, { duration: 480, easing: Easing.out(Easing.cubic) }));
    bigFade.set(withDelay(280, withTiming(1, { duration: 240, easing: Easing.in(Easing.quad) })));
    fly.set(withDelay(250, withTiming(1, { duration: 430, easing: Easing.bezier(0.45, 0, 0.85, 0.6) })));
  }, [pop, ring, bigFade, fly]);

  useAnimatedReaction(
    () => fly.get(),
    (flown, before) => {
      if (
        !hasArrived.get() &&
        hasHeartSwarmArrived(HEART_PARTICLES, pop.get(), flown, tx, ty, TARGET_RADIUS)
      ) {
        hasArrived.set(true);
        scheduleOnRN(onArrive);
      }
      if (flown === 1 && before !== 1) scheduleOnRN(onDone);
    },
  );

  const spreading = useAnimatedStyle(() => ({
    opacity: interpolate(ring.get(), [0, 0.6, 1], [0.85, 0.4, 0]),
    transform: [{ scale: interpolate(ring.get(), [0, 1], [0.2, 1.25]) }],
  }));
  const popping = useAnimatedStyle(() => ({
    opacity: Math.min(pop.get(), 1 - bigFade.get()),
    transform: [{ scale: pop.get() * (1 - 0.3 * bigFade.get()) }],
  }));

  return (
    <View aria-hidden style={[styles.burst, { left: start.x, top: start.y }]} testID="double-tap-burst">
      <Animated.View style={[centred(RING), styles.ring, spreading]} />
      {HEART_PARTICLES.map((particle, index) => (
        <SmallBurstHeart key={index} particle={particle} pop={pop} fly={fly} tx={tx} ty={ty} />
      ))}
      <Animated.View style={[centred(BIG_HEART), popping]}>
        <FilledHeart size={BIG_HEART} color={tints.brightRed} />
      </Animated.View>
    </View>
  );
}

interface SmallBurstHeartProps {
  particle: HeartBurstParticle;
  pop: SharedValue<number>;
  fly: SharedValue<number>;
  tx: number;
  ty: number;
}

function SmallBurstHeart({ particle, pop, fly, tx, ty }: SmallBurstHeartProps) {
  const wholeWay = Math.max(1, Math.hypot(tx - particle.dx, ty - particle.dy));
  const flying = useAnimatedStyle(() => {
    const { progress, x, y } = getHeartFlightPosition(particle, pop.get(), fly.get(), tx, ty);
    const remaining = Math.min(1, Math.hypot(tx - x, ty - y) / wholeWay);
    return {
      opacity: progress < 0.8 ? Math.min(1, pop.get()) : (1 - progress) / 0.2,
      transform: [
        { translateX: x },
        { translateY: y },
        { scale: pop.get() * (0.35 + 0.65 * Math.sqrt(remaining)) },
        { rotate: `${particle.rotate}deg` },
      ],
    };
  });
  return (
    <Animated.View style={[centred(particle.size), flying]}>
      <FilledHeart size={particle.size} color={particle.color} />
    </Animated.View>
  );
}

const FilledHeart = ({ size, color }: { size: number; color: string }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Path d={HEART_PATH} fill={color} />
  </Svg>
);

const styles = StyleSheet.create({
  burst: { position: 'absolute', zIndex: 50, pointerEvents: 'none' },
  ring: { borderRadius: RING / 2, borderWidth: 2.5, borderColor: '#F87171' },
});
