import { Children, useState } from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useReducedMotion } from '@/hooks/useReducedMotion';
import { useStableHandler } from '@/hooks/useStableHandler';
import { useWindowContentLayout } from '@/hooks/useWindowContentLayout';
import type { WindowContentLayout } from '@/lib/navigation/windowContentLayout';
import { GlassMaterial } from '@/lib/platform/GlassMaterial';

import { barShape, pillShape, ROW_PADDING, scrubPosition } from './glass/geometry';
import { GlassTabBarContext, slideTo } from './glass/GlassTabBarContext';
import { ProgressiveBlur } from './glass/ProgressiveBlur';
import { DEFAULT_GLASS_THEME, type GlassTabBarTheme } from './glass/theme';
import { getGlassTabBarBottomOffset } from './tabBarMetrics';
import { setMinimized, useMinimizeState } from './tabBarMinimize';

export { ANDROID_TAB_BAR_FALLBACK_STYLE, LIGHT_GLASS_THEME } from './glass/theme';

const ALONG: [number, number] = [-6, 6];
const ACROSS: [number, number] = [-14, 14];

const Material = GlassMaterial && Animated.createAnimatedComponent(GlassMaterial);

export interface GlassTabBarProps extends ViewProps {
  /** A finger that slid along the bar has been lifted on this tab. */
  onIndexSelected?: (index: number) => void;
  theme?: Partial<GlassTabBarTheme>;
  /** For the solid surface, where the system has no glass. */
  fallbackStyle?: StyleProp<ViewStyle>;
  /** Vertical only where there is room for a rail. */
  orientation?: 'horizontal' | 'vertical';
  /** The room for a rail, if it is not the window's own. */
  sideNavigation?: Pick<NonNullable<WindowContentLayout['sideNavigation']>, 'side' | 'width'>;
}

/** A floating capsule of `GlassTabButton`s, whose highlight follows a finger. */
export function GlassTabBar({
  children,
  onIndexSelected,
  theme: ownTheme,
  fallbackStyle,
  orientation = 'horizontal',
  sideNavigation,
  style,
  ...props
}: GlassTabBarProps) {
  const layout = useWindowContentLayout();
  const window = useWindowDimensions();
  const reducedMotion = useReducedMotion();
  const minimize = useMinimizeState();
  const { progress } = minimize;
  const slideIndex = useSharedValue(0);
  const isDragging = useSharedValue(false);
  const focusedIndex = useSharedValue(0);
  const [measuredWidth, setMeasuredWidth] = useState(0);

  const theme = { ...DEFAULT_GLASS_THEME, ...ownTheme };
  const rail = orientation === 'vertical' ? (sideNavigation ?? layout.sideNavigation) : null;
  const { left, right, bottom: bottomInset } = layout.bottomInsets;
  const bottom = getGlassTabBarBottomOffset(bottomInset);
  const isRail = rail !== null;
  const frame = {
    isRail,
    width: rail?.width ?? (measuredWidth || window.width - left - right),
    tabCount: Math.max(Children.count(children), 1),
  };

  const select = useStableHandler((index: number) => onIndexSelected?.(index));
  // The highlight is on its way before the next screen takes the thread.
  const selectSoon = (index: number) => void requestAnimationFrame(() => select(index));

  const pan = isRail
    ? Gesture.Pan().activeOffsetY(ALONG).failOffsetX(ACROSS)
    : Gesture.Pan().activeOffsetX(ALONG).failOffsetY(ACROSS);
  const scrub = pan
    .withTestId('glass-tab-scrub')
    .onStart(() => {
      'worklet';
      isDragging.set(true);
      setMinimized(minimize, 0);
    })
    .onUpdate(({ x, y }) => {
      'worklet';
      slideIndex.set(scrubPosition(frame, progress.get(), isRail ? y : x));
    })
    .onFinalize((_, isLifted) => {
      'worklet';
      if (!isDragging.get()) return;
      const target = isLifted ? Math.round(slideIndex.get()) : focusedIndex.get();
      slideTo(slideIndex, target, reducedMotion);
      if (isLifted) scheduleOnRN(selectSoon, target);
      isDragging.set(false);
    });

  const { edgeBlurBleed } = theme;
  const blur = useAnimatedStyle(() => ({
    height: bottom + barShape(frame, progress.get()).height + edgeBlurBleed,
  }));
  const bar = useAnimatedStyle(() => {
    const { height, margin } = barShape(frame, progress.get());
    return { height, marginLeft: margin, marginRight: margin };
  });
  const corners = useAnimatedStyle(() => ({ borderRadius: barShape(frame, progress.get()).radius }));
  const pill = useAnimatedStyle(() => {
    const { width, height, x, y } = pillShape(frame, progress.get(), slideIndex.get());
    return { width, height, borderRadius: height / 2, transform: [{ translateX: x }, { translateY: y }] };
  });

  return (
    <View
      {...props}
      onLayout={({ nativeEvent }) => setMeasuredWidth(nativeEvent.layout.width)}
      style={[styles.outer, rail ? { [rail.side]: 0, width: rail.width } : { left, right }, style]}
    >
      {!isRail && theme.edgeBlur && (
        <Animated.View style={[styles.blur, blur]}>
          <ProgressiveBlur
            direction="bottom"
            tint={theme.edgeBlurTint}
            intensity={theme.edgeBlurIntensity}
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
      )}
      <GestureDetector gesture={scrub}>
        <Animated.View style={[{ marginBottom: bottom }, bar]}>
          {Material ? (
            <Material style={[styles.surface, { backgroundColor: theme.glassTint }, corners]} />
          ) : (
            <Animated.View
              style={[styles.surface, { backgroundColor: theme.solidFallback }, fallbackStyle, corners]}
            />
          )}
          <Animated.View
            testID="glass-tab-highlight"
            style={[styles.pill, { backgroundColor: theme.highlight }, pill]}
          />
          <View accessibilityRole="tablist" style={isRail ? styles.column : styles.row}>
            <GlassTabBarContext
              value={{ slideIndex, isDragging, focusedIndex, theme, alwaysExpanded: isRail, reducedMotion }}
            >
              {children}
            </GlassTabBarContext>
          </View>
        </Animated.View>
      </GestureDetector>
    </View>
  );
}

const styles = StyleSheet.create({
  outer: { position: 'absolute', bottom: 0, zIndex: 1, pointerEvents: 'box-none' },
  blur: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
  surface: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, borderCurve: 'continuous' },
  pill: { position: 'absolute', top: 0, left: 0, borderCurve: 'continuous' },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: ROW_PADDING },
  column: { flex: 1, padding: ROW_PADDING },
});
