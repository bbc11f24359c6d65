import { useEffect, useRef } from 'react';
import { StyleSheet, type LayoutRectangle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';

import { useReducedMotion } from '@/hooks/useReducedMotion';

const SPRING = { duration: 360, dampingRatio: 1 };
const FADE = { duration: 120 };

/** The white surface under a tray's choice. It appears in its first place, and fades where it is without one. */
export function SlidingSurface({ frame }: { frame: LayoutRectangle | undefined }) {
  const reducedMotion = useReducedMotion();
  const isPlaced = useRef(false);
  const left = useSharedValue(0);
  const top = useSharedValue(0);
  const across = useSharedValue(0);
  const down = useSharedValue(0);
  const opacity = useSharedValue(0);
  const hasFrame = frame !== undefined;
  const { x = 0, y = 0, width = 0, height = 0 } = frame ?? {};

  useEffect(() => {
    opacity.set(reducedMotion ? Number(hasFrame) : withTiming(Number(hasFrame), FADE));
    if (!hasFrame) return;
    const jumps = reducedMotion || !isPlaced.current;
    const to = (value: number) => (jumps ? value : withSpring(value, SPRING));
    isPlaced.current = true;
    left.set(to(x));
    top.set(to(y));
    across.set(to(width));
    down.set(to(height));
  }, [hasFrame, x, y, width, height, reducedMotion, left, top, across, down, opacity]);

  const place = useAnimatedStyle(() => ({
    width: across.get(),
    height: down.get(),
    opacity: opacity.get(),
    transform: [{ translateX: left.get() }, { translateY: top.get() }],
  }));
  return <Animated.View style={[styles.surface, place]} />;
}

const styles = StyleSheet.create({
  surface: {
    position: 'absolute',
    top: 0,
    left: 0,
    borderRadius: 12,
    backgroundColor: '#FFFFFF',
    boxShadow: '0 1px 4px rgba(17, 24, 39, 0.12)',
    pointerEvents: 'none',
  },
});
