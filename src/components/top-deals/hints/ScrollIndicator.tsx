import { useEffect, useRef } from 'react';
import { type GestureResponderEvent, type NativeTouchEvent, Pressable, StyleSheet } from 'react-native';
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
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { PointingFingerIcon } from '@/components/design-system/icons';
import { SheetFocusTrap } from '@/components/design-system/SheetFocusTrap';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { triggerLightImpact } from '@/lib/platform/haptics';

const INK = 'rgba(255, 255, 255, 0.9)';
const STROKE = { duration: 800, easing: Easing.bezier(0.25, 0.1, 0.25, 1) };

/** A finger that taps moves less than this. */
const SWIPE_DISTANCE = 8;

interface ScrollIndicatorProps {
  onHide: () => void;
  /** The swipe that the hint asks for. It ends the hint too, whose layer has kept it from the list. */
  onSwipeUp: () => void;
}

/** Shows a new shopper how to get to the next deal. A tap ends it, and so does any swipe. */
export function ScrollIndicator({ onHide, onSwipeUp }: ScrollIndicatorProps) {
  const t = useTranslations('components.top.scrollIndicator');
  const reducedMotion = useReducedMotion();
  const opacity = useSharedValue(0);
  const lift = useSharedValue(0);

  useEffect(() => {
    triggerLightImpact();
    opacity.set(withTiming(1, { duration: 300, easing: Easing.out(Easing.ease) }));
  }, [opacity]);

  useEffect(() => {
    if (reducedMotion) return;
    const up = withDelay(500, withTiming(1, STROKE));
    const down = withDelay(300, withTiming(0, STROKE));
    lift.set(withRepeat(withSequence(up, down, withTiming(0, { duration: 500 })), -1));
    return () => {
      cancelAnimation(lift);
      lift.set(0);
    };
  }, [lift, reducedMotion]);

  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const hand = useAnimatedStyle(() => ({
    opacity: 1 - 0.3 * lift.get(),
    transform: [{ translateY: -40 * lift.get() }, { rotate: `${15 * lift.get()}deg` }],
  }));

  const start = useRef<NativeTouchEvent>(undefined);
  function endBySwipe(across: number, up: number) {
    if (Math.max(Math.abs(across), Math.abs(up)) < SWIPE_DISTANCE) return;
    start.current = undefined;
    onHide();
    if (up > Math.abs(across)) onSwipeUp();
  }
  const swipes = {
    onTouchStart: ({ nativeEvent }: GestureResponderEvent) => {
      start.current = nativeEvent.touches[0];
    },
    onTouchMove: ({ nativeEvent }: GestureResponderEvent) => {
      const [from, to] = [start.current, nativeEvent.touches[0]];
      if (from && to) endBySwipe(to.pageX - from.pageX, from.pageY - to.pageY);
    },
    // A mouse swipes with its wheel, which only the browser's views know of.
    onWheel: ({ deltaX, deltaY }: WheelEvent) => endBySwipe(deltaX, deltaY),
  };

  return (
    <Animated.View {...swipes} accessibilityLabel={t('swipeUpForMore')} style={[styles.layer, fade]}>
      <SheetFocusTrap />
      <Pressable
        accessibilityRole="button"
        onPress={onHide}
        style={styles.content}
        testID="scroll-indicator-overlay"
      >
        <Animated.View style={hand}>
          <PointingFingerIcon size={72} color={INK} />
        </Animated.View>
        <AppText size="lg" style={styles.text}>
          {t('swipeUpForMore')}
        </AppText>
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 9999, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 32, paddingHorizontal: 24 },
  text: { textAlign: 'center', textTransform: 'uppercase', letterSpacing: 1, fontWeight: '600', color: INK },
});
