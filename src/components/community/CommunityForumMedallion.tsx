import { useIsFocused } from 'expo-router/react-navigation';
import { type Ref, useEffect, useId, useImperativeHandle } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle, Defs, LinearGradient, Path, Stop } from 'react-native-svg';

import { useReducedMotion } from '@/hooks/useReducedMotion';
import type { CommunitySubforum } from '@/lib/community/forums';

import { CommunityForumGlyph } from './CommunityForumGlyph';
import { Shine, Sparkle, SPARKLES } from './marks/medallionLights';

export interface CommunityForumMedallionHandle {
  shake: () => void;
  bounce: () => void;
}

interface Props {
  forum: CommunitySubforum;
  size: number;
  locked: boolean;
  /** Lets it float, shine and twinkle while its screen is in front. */
  alive?: boolean;
  ref?: Ref<CommunityForumMedallionHandle>;
}

const FLOAT = { duration: 1400, easing: Easing.inOut(Easing.quad) };
const SETTLE = { duration: 160, easing: Easing.out(Easing.cubic) };

/** The medal that stands for a forum. */
export function CommunityForumMedallion({ forum, size, locked, alive = true, ref }: Props) {
  const isFocused = useIsFocused();
  const reducedMotion = useReducedMotion();
  const isAnimating = alive && isFocused && !reducedMotion;
  const bob = useSharedValue(0);
  const wobble = useSharedValue(0);
  const press = useSharedValue(1);

  useEffect(() => {
    if (!isAnimating) return;
    bob.set(withRepeat(withSequence(withTiming(-3, FLOAT), withTiming(0, FLOAT)), -1));
    return () => bob.set(0);
  }, [isAnimating, bob]);

  useImperativeHandle(ref, () => ({
    shake() {
      if (reducedMotion) return;
      wobble.set(
        withSequence(
          withTiming(-6, { duration: 60 }),
          withTiming(5, { duration: 70 }),
          withTiming(0, SETTLE),
        ),
      );
    },
    bounce() {
      if (!reducedMotion) press.set(withSequence(withTiming(0.95, { duration: 80 }), withTiming(1, SETTLE)));
    },
  }));

  const motion = useAnimatedStyle(() => ({
    transform: [{ translateY: bob.get() }, { rotate: `${wobble.get()}deg` }, { scale: press.get() }],
  }));
  const disc = { width: size, height: size, borderRadius: size / 2 };

  return (
    <Animated.View aria-hidden style={[styles.body, disc, motion]}>
      <View style={[styles.coin, disc]}>
        <Coin size={size} colors={forum.theme.medal} />
        <View style={styles.centre}>
          {locked ? (
            <Padlock size={size * 0.42} />
          ) : (
            <CommunityForumGlyph
              forum={forum}
              size={Math.round(size * 0.44)}
              color={forum.theme.background[0]}
            />
          )}
        </View>
        {isAnimating && <Shine size={size} />}
      </View>
      {isAnimating && SPARKLES.map((sparkle) => <Sparkle key={sparkle.delay} size={size} {...sparkle} />)}
    </Animated.View>
  );
}

function Coin({
  size,
  colors: [light, middle, dark],
}: {
  size: number;
  colors: readonly [string, string, string];
}) {
  // In a browser a gradient's id holds for the whole page.
  const id = useId().replace(/\W/g, '');
  return (
    <Svg width={size} height={size} viewBox="0 0 100 100">
      <Defs>
        <LinearGradient id={`medal${id}`} x1={0} y1={0} x2={1} y2={1}>
          <Stop offset={0} stopColor={light} />
          <Stop offset={0.55} stopColor={middle} />
          <Stop offset={1} stopColor={dark} />
        </LinearGradient>
        <LinearGradient id={`face${id}`} x1={0} y1={1} x2={1} y2={0}>
          <Stop offset={0} stopColor={dark} />
          <Stop offset={0.6} stopColor={middle} />
          <Stop offset={1} stopColor={light} />
        </LinearGradient>
      </Defs>
      <Circle cx={50} cy={50} r={50} fill={`url(#medal${id})`} />
      <Circle cx={50} cy={50} r={41} fill={`url(#face${id})`} />
      <Circle cx={50} cy={50} r={35} fill="none" stroke="rgba(255,255,255,0.35)" strokeWidth={1.2} />
    </Svg>
  );
}

function Padlock({ size }: { size: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <Path
        d="M7 10V7.5a5 5 0 0 1 10 0V10"
        fill="none"
        stroke="#6B3405"
        strokeWidth={2.4}
        strokeLinecap="round"
      />
      <Path
        d="M5.5 10h13a1.5 1.5 0 0 1 1.5 1.5v7a3.5 3.5 0 0 1-3.5 3.5h-9A3.5 3.5 0 0 1 4 18.5v-7A1.5 1.5 0 0 1 5.5 10Z"
        fill="#6B3405"
      />
      <Path d="M12 14.2v3.2" stroke="#FFD27A" strokeWidth={2.2} strokeLinecap="round" />
    </Svg>
  );
}

const styles = StyleSheet.create({
  body: { boxShadow: '0px 6px 18px rgba(181, 101, 11, 0.45)' },
  coin: { overflow: 'hidden' },
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
