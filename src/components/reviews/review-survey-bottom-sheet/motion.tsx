import { type PropsWithChildren, useEffect, useEffectEvent, useState } from 'react';
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  type TouchableOpacityProps,
  type ViewStyle,
} from 'react-native';
import Animated, {
  Easing,
  FadeOut,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';

import { LinearGradient } from '@/components/design-system/LinearGradient';
import { useNewPlace } from '@/hooks/useNewPlace';
import { useReducedMotion } from '@/hooks/useReducedMotion';

type Styled<Props = object> = PropsWithChildren<Props & { style?: StyleProp<ViewStyle> }>;

const AnimatedTouchable = Animated.createAnimatedComponent(TouchableOpacity);
const PRESS = { duration: 150, easing: Easing.bezier(0.4, 0, 0.2, 1) };

/** A button that shrinks under the finger. */
export function ScaleTouchableOpacity({
  pressedScale = 0.98,
  style,
  onPressIn,
  onPressOut,
  ...props
}: TouchableOpacityProps & { pressedScale?: number }) {
  const scale = useSharedValue(1);
  const scaled = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  return (
    <AnimatedTouchable
      accessibilityRole="button"
      activeOpacity={0.85}
      {...props}
      style={[style, scaled]}
      onPressIn={(event) => {
        scale.set(withTiming(pressedScale, PRESS));
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        scale.set(withTiming(1, PRESS));
        onPressOut?.(event);
      }}
    />
  );
}

/** Its height follows its content, which a new key replaces. */
export function MorphSurface({ morphKey, children, style }: Styled<{ morphKey: string }>) {
  const isReduced = useReducedMotion();
  useNewPlace(morphKey);
  const [isMeasured, setIsMeasured] = useState(false);
  const height = useSharedValue(0);
  const sized = useAnimatedStyle(() => (height.get() > 0 ? { height: height.get() } : {}));

  function follow({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (layout.height <= 0) return;
    const glides = isMeasured && !isReduced;
    height.set(
      glides ? withSpring(layout.height, { damping: 22, stiffness: 200, mass: 0.9 }) : layout.height,
    );
    setIsMeasured(true);
  }

  return (
    <Animated.View style={[styles.surface, style, sized]}>
      <Animated.View
        key={morphKey}
        exiting={isReduced ? undefined : FadeOut.duration(140)}
        onLayout={follow}
        style={isMeasured && styles.top}
      >
        {children}
      </Animated.View>
    </Animated.View>
  );
}

/** Fades in while it rises into place. */
export function Reveal({
  delayMs = 0,
  offset = 12,
  children,
  style,
}: Styled<{ delayMs?: number; offset?: number }>) {
  const isReduced = useReducedMotion();
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(
      isReduced ? 1 : withDelay(delayMs, withTiming(1, { duration: 240, easing: Easing.out(Easing.cubic) })),
    );
  }, [progress, isReduced, delayMs]);
  const rising = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ translateY: (1 - progress.get()) * offset }],
  }));
  return <Animated.View style={[style, rising]}>{children}</Animated.View>;
}

export function PopIn({ show, delayMs = 0, children, style }: Styled<{ show: boolean; delayMs?: number }>) {
  const isReduced = useReducedMotion();
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(
      show && !isReduced
        ? withDelay(delayMs, withSpring(1, { damping: 11, stiffness: 230, mass: 0.6 }))
        : Number(show),
    );
  }, [progress, show, isReduced, delayMs]);
  const popping = useAnimatedStyle(() => ({
    opacity: Math.min(1, 2 * progress.get()),
    transform: [{ scale: 0.92 + 0.08 * progress.get() }],
  }));
  return <Animated.View style={[style, popping]}>{children}</Animated.View>;
}

/** The first child of a card, behind its content. */
export function WarmGlow({ style }: Styled) {
  const isReduced = useReducedMotion();
  const opacity = useSharedValue(0);
  useEffect(() => {
    opacity.set(isReduced ? 1 : withTiming(1, { duration: 520, easing: Easing.out(Easing.quad) }));
  }, [opacity, isReduced]);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View style={[styles.top, styles.glow, style, fading]}>
      <Svg width="100%" height={272} viewBox="0 0 362 272" style={styles.rings}>
        {[38, 76, 114, 152, 190, 228].map((radius) => (
          <Circle key={radius} cx={181} cy={92} r={radius} fill="none" stroke="#F7F7F7" strokeWidth={20} />
        ))}
      </Svg>
      <LinearGradient
        colors={['rgba(251, 113, 24, 0.53)', 'rgba(251, 113, 24, 0)']}
        locations={[0, 0.818]}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}

interface CountUp {
  to: number;
  from?: number;
  durationMs?: number;
  delayMs?: number;
  animate?: boolean;
  onDone?: () => void;
}

/** The number to show on its way up; not rounded. */
export function useCountUp({
  to,
  from = 0,
  durationMs = 750,
  delayMs = 0,
  animate = true,
  onDone,
}: CountUp): number {
  const counts = animate && durationMs > 0;
  const [value, setValue] = useState(from);
  const finish = useEffectEvent(() => onDone?.());
  useEffect(() => {
    if (!counts) return finish();
    let frame = 0;
    let firstTime: number | undefined;
    function draw(time: number) {
      firstTime = firstTime ?? time;
      const share = Math.min(1, (time - firstTime) / durationMs);
      setValue(from + ((to - from) * (1 - Math.cos(Math.PI * share))) / 2);
      if (share < 1) frame = requestAnimationFrame(draw);
      else finish();
    }
    const delay = setTimeout(() => (frame = requestAnimationFrame(draw)), delayMs);
    return () => {
      clearTimeout(delay);
      cancelAnimationFrame(frame);
    };
  }, [counts, delayMs, durationMs, from, to]);
  return counts ? value : to;
}

const styles = StyleSheet.create({
  surface: { width: '100%', overflow: 'hidden' },
  top: { position: 'absolute', top: 0, left: 0, right: 0 },
  glow: {
    height: 220,
    borderTopLeftRadius: 22,
    borderTopRightRadius: 22,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  rings: { marginTop: -60 },
});
