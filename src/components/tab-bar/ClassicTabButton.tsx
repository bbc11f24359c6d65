import { use, useEffect, useRef, useState } from 'react';
import {
  StyleSheet,
  View,
  type GestureResponderEvent,
  type PressableProps,
  type TextStyle,
} from 'react-native';
import Animated, {
  Easing,
  interpolateColor,
  useAnimatedStyle,
  useDerivedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';

import { AppPressable } from '@/components/design-system/AppPressable';
import { Colors } from '@/components/design-system/layout/Colors';

import { CLASSIC_SLIDE_SPRING, ClassicTabBarContext, type ClassicTabBarValues } from './ClassicTabBarContext';
import { ACTIVE_TAB_TINT, BOTTOM_TAB_LABEL_STYLE, TAB_LABEL_SIZE } from './tabBarMetrics';
import { TAB_NAVIGATION_STUCK_MS } from './tabNavigationGate';
import type { TabBarItem } from './tabs';

const ACTIVE_LABEL_TINT = Colors.light.tint;
const INACTIVE_TINT = Colors.light.tabIconDefault;
const GLYPH_SIZE = 22;
const PRESS_SLIDE_TIMING = { duration: 100, easing: Easing.out(Easing.cubic) };
const TINT_FADE = { duration: 100 };
const PRESS_OUT_REVERT_MS = 120;

interface ClassicTabButtonProps extends PressableProps {
  item: TabBarItem;
  /** The button's place in the bar. */
  index: number;
  /** What all labels of the bar share beside their usual look. */
  labelStyle?: TextStyle;
  isFocused?: boolean;
}

/** Marks the tab that is really shown as selected again. */
function settleOnFocused(
  { slideIndex, focusedIndex, activeIndex }: ClassicTabBarValues,
  index: number,
): void {
  if (focusedIndex.get() === index) return;
  slideIndex.set(withSpring(focusedIndex.get(), CLASSIC_SLIDE_SPRING));
  activeIndex.set(focusedIndex.get());
}

/** Whether the bar is to keep showing another tab that was pressed and whose screen is still on its way. */
function isAwaitingOther({ pressedIndex, pressedAt }: ClassicTabBarValues, index: number): boolean {
  const elapsed = Date.now() - pressedAt.get();
  return (
    pressedIndex.get() >= 0 &&
    pressedIndex.get() !== index &&
    elapsed >= 0 &&
    elapsed < TAB_NAVIGATION_STUCK_MS
  );
}

/** One tab: it looks selected from the moment it is touched, long before its screen is there. */
export function ClassicTabButton({
  item,
  index,
  labelStyle,
  isFocused = false,
  onPress,
  ...props
}: ClassicTabButtonProps) {
  const values = use(ClassicTabBarContext);
  if (!values) throw new Error('A tab button belongs into a tab bar');
  const pressOutTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stuckTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const hasPressed = useRef(false);
  /** The selected look is drawn with the first touch, as most tabs have none for long. The bar begins at its first. */
  const [hasBeenChosen, setHasBeenChosen] = useState(isFocused || index === 0);
  if (isFocused && !hasBeenChosen) setHasBeenChosen(true);
  /** Who holds the open tab can still slide off it. Another one stays held while it opens. */
  const [opensWhenHeld, setOpensWhenHeld] = useState(false);

  useEffect(() => {
    if (!isFocused) return;
    values.focusedIndex.set(index);
    if (!isAwaitingOther(values, index)) {
      values.activeIndex.set(index);
      values.slideIndex.set(withSpring(index, CLASSIC_SLIDE_SPRING));
    }
    if (values.pressedIndex.get() === index) values.pressedIndex.set(-1);
    clearTimeout(stuckTimer.current);
  }, [isFocused, index, values]);

  useEffect(
    () => () => {
      clearTimeout(pressOutTimer.current);
      clearTimeout(stuckTimer.current);
    },
    [],
  );

  const touchDown = () => {
    clearTimeout(pressOutTimer.current);
    hasPressed.current = false;
    setHasBeenChosen(true);
    setOpensWhenHeld(!isFocused);
    values.slideIndex.set(withTiming(index, PRESS_SLIDE_TIMING));
    values.activeIndex.set(index);
  };

  const touchUp = () => {
    if (hasPressed.current) return;
    clearTimeout(pressOutTimer.current);
    pressOutTimer.current = setTimeout(() => settleOnFocused(values, index), PRESS_OUT_REVERT_MS);
  };

  const press = (event: GestureResponderEvent) => {
    hasPressed.current = true;
    clearTimeout(pressOutTimer.current);
    values.pressedIndex.set(index);
    values.pressedAt.set(Date.now());
    clearTimeout(stuckTimer.current);
    stuckTimer.current = setTimeout(() => {
      if (values.pressedIndex.get() === index) values.pressedIndex.set(-1);
      settleOnFocused(values, index);
    }, TAB_NAVIGATION_STUCK_MS);
    onPress?.(event);
  };

  const selected = useDerivedValue(() => withTiming(values.activeIndex.get() === index ? 1 : 0, TINT_FADE));
  const activeLayer = useAnimatedStyle(() => ({ opacity: selected.get() }));
  const inactiveLayer = useAnimatedStyle(() => ({ opacity: 1 - selected.get() }));

  const labelColor = useAnimatedStyle(() => ({
    color: interpolateColor(selected.get(), [0, 1], [INACTIVE_TINT, ACTIVE_LABEL_TINT]),
  }));

  return (
    <AppPressable
      {...props}
      accessibilityState={{ selected: isFocused }}
      android_disableSound
      onPressIn={touchDown}
      onPressOut={touchUp}
      onPress={press}
      onLongPress={opensWhenHeld ? press : undefined}
      style={styles.button}
    >
      <View style={styles.glyph}>
        <Animated.View style={inactiveLayer}>
          {item.renderIcon?.({ tint: INACTIVE_TINT, size: GLYPH_SIZE })}
        </Animated.View>
        <Animated.View style={[styles.overlay, activeLayer]}>
          {hasBeenChosen && item.renderIcon?.({ tint: ACTIVE_TAB_TINT, size: GLYPH_SIZE })}
        </Animated.View>
      </View>
      <Animated.Text
        allowFontScaling={false}
        numberOfLines={1}
        style={[styles.label, labelStyle, labelColor]}
      >
        {item.label}
      </Animated.Text>
    </AppPressable>
  );
}

const styles = StyleSheet.create({
  button: { flex: 1, alignItems: 'center', paddingTop: 4 },
  glyph: { height: GLYPH_SIZE, justifyContent: 'center' },
  overlay: { position: 'absolute' },
  label: {
    ...BOTTOM_TAB_LABEL_STYLE,
    fontSize: TAB_LABEL_SIZE,
    lineHeight: 12,
    marginTop: 2,
    textAlign: 'center',
  },
});
