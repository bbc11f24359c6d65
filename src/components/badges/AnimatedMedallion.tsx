import { type Ref, useEffect, useImperativeHandle } from 'react';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';

import { useMayMove } from '@/hooks/useMayMove';
import { useReducedMotion } from '@/hooks/useReducedMotion';

import { BadgeMedallion, type BadgeMedallionProps, MEDALLION_SIZES } from './BadgeMedallion';
import { IDLE_LOOP_REPEATS, Shine, Sparkle, SPARKLE_SPOTS } from './medallion/lights';
import { tierFlair } from './tierArt';

export interface MedallionHandle {
  shake(): void;
  bounce(): void;
  spin(): void;
}

interface AnimatedMedallionProps extends BadgeMedallionProps {
  /** Its place in a row, so that neighbours do not move in step. */
  index?: number;
  /** Lets it bob, shine and sparkle for a while. */
  alive?: boolean;
  ref?: Ref<MedallionHandle>;
}

const BOB = { duration: 1300, easing: Easing.inOut(Easing.quad) };

export function AnimatedMedallion({
  badge,
  size = 'md',
  locked = false,
  index = 0,
  alive = false,
  ref,
}: AnimatedMedallionProps) {
  const reducedMotion = useReducedMotion();
  const isIdling = useMayMove() && alive && !locked;
  const bob = useSharedValue(0);
  const wobble = useSharedValue(0);
  const press = useSharedValue(1);
  const spinDeg = useSharedValue(0);

  useEffect(() => {
    if (!isIdling) return;
    const once = withSequence(withTiming(-2.5, BOB), withTiming(0, BOB));
    bob.set(withDelay((index % 5) * 240, withRepeat(once, IDLE_LOOP_REPEATS)));
    return () => bob.set(0);
  }, [isIdling, index, bob]);

  useImperativeHandle(ref, () => ({
    shake() {
      if (reducedMotion) return;
      wobble.set(withSequence(...[-6, 6, -4, 4, 0].map((offset) => withTiming(offset, { duration: 55 }))));
    },
    bounce() {
      if (reducedMotion) return;
      press.set(
        withSequence(
          withTiming(0.92, { duration: 90 }),
          withSpring(1, { damping: 6, stiffness: 220, mass: 1 }),
        ),
      );
    },
    spin() {
      if (reducedMotion) return;
      spinDeg.set(0);
      spinDeg.set(withTiming(360, { duration: 700, easing: Easing.inOut(Easing.cubic) }));
    },
  }));

  const motion = useAnimatedStyle(() => ({
    transform: [
      { translateY: bob.get() },
      { translateX: wobble.get() },
      { scale: press.get() },
      { rotate: `${spinDeg.get()}deg` },
    ],
  }));

  const { coin } = MEDALLION_SIZES[size];
  const flair = isIdling ? tierFlair(badge.tierIndex) : null;
  return (
    <Animated.View style={[{ width: coin, height: coin }, motion]}>
      <BadgeMedallion badge={badge} size={size} locked={locked} />
      {flair && !!badge.artUrl && (
        <Shine coin={coin} art={badge.artUrl} flair={flair} delay={(index % 4) * 500} />
      )}
      {SPARKLE_SPOTS.slice(0, flair?.sparkles ?? 0).map((spot, place) => (
        <Sparkle key={place} {...spot} coin={coin} delay={place * 420 + (index % 3) * 200} />
      ))}
    </Animated.View>
  );
}
