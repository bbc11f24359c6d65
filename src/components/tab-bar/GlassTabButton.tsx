import { use, useEffect, useState } from 'react';
import { StyleSheet, View, type GestureResponderEvent, type PressableProps } from 'react-native';
import Animated, { interpolateColor, useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';

import { AppPressable } from '@/components/design-system/AppPressable';
import { TAB_ROLE } from '@/lib/platform/keyboard-and-reader/tabRole';

import { between, highlightHeight } from './glass/geometry';
import { GlassTabBarContext, slideTo } from './glass/GlassTabBarContext';
import { setMinimized, useMinimizeState } from './tabBarMinimize';
import type { TabBarItem } from './tabs';

const GLYPH_SIZE = 21;
/** The share of the way to the minimized bar after which the labels are gone. */
const LABELS_GONE_AT = 0.4;

interface Props extends PressableProps {
  item: Pick<TabBarItem, 'label' | 'renderIcon'>;
  /** The button's place in the bar. */
  index: number;
  isFocused?: boolean;
}

/** One tab of the glass bar: it takes the selected look as the highlight comes near. */
export function GlassTabButton({
  item,
  index,
  isFocused = false,
  onPress,
  accessibilityLabel,
  ...props
}: Props) {
  const values = use(GlassTabBarContext);
  if (!values) throw new Error('A tab button belongs into a tab bar');
  const { slideIndex, isDragging, focusedIndex, theme, alwaysExpanded, reducedMotion } = values;
  const { activeTint, inactiveTint } = theme;
  const minimize = useMinimizeState();
  const { progress } = minimize;
  /** Who holds the open tab can still slide off it. Another one stays held while it opens. */
  const [opensWhenHeld, setOpensWhenHeld] = useState(false);

  useEffect(() => {
    if (!isFocused) return;
    focusedIndex.set(index);
    if (!isDragging.get()) slideTo(slideIndex, index, reducedMotion);
  }, [isFocused, index, focusedIndex, isDragging, slideIndex, reducedMotion]);

  function press(event: GestureResponderEvent) {
    if (isDragging.get()) return;
    slideTo(slideIndex, index, reducedMotion);
    setMinimized(minimize, 0);
    onPress?.(event);
  }

  const distance = useDerivedValue(() => Math.min(Math.abs(slideIndex.get() - index), 1));
  const content = useAnimatedStyle(() => ({ height: highlightHeight(alwaysExpanded ? 0 : progress.get()) }));
  const activeLayer = useAnimatedStyle(() => ({ opacity: 1 - distance.get() }));
  const inactiveLayer = useAnimatedStyle(() => ({ opacity: distance.get() }));
  const label = useAnimatedStyle(() => ({
    color: interpolateColor(distance.get(), [0, 1], [activeTint, inactiveTint]),
    opacity: alwaysExpanded ? 1 : between(progress.get() / LABELS_GONE_AT, 1, 0),
  }));

  return (
    <AppPressable
      accessibilityRole={TAB_ROLE}
      {...props}
      accessibilityLabel={accessibilityLabel ?? item.label}
      accessibilityState={{ selected: isFocused }}
      onPressIn={() => setOpensWhenHeld(!isFocused)}
      onPress={press}
      onLongPress={opensWhenHeld ? press : undefined}
      style={styles.button}
    >
      <Animated.View style={[styles.content, content]}>
        <View style={styles.glyph}>
          <Animated.View style={inactiveLayer}>
            {item.renderIcon?.({ tint: inactiveTint, size: GLYPH_SIZE })}
          </Animated.View>
          <Animated.View style={[styles.overlay, activeLayer]}>
            {item.renderIcon?.({ tint: activeTint, size: GLYPH_SIZE })}
          </Animated.View>
        </View>
        <Animated.Text
          allowFontScaling={false}
          numberOfLines={1}
          adjustsFontSizeToFit={alwaysExpanded}
          minimumFontScale={0.8}
          style={[styles.label, theme.labelStyle, label]}
        >
          {item.label}
        </Animated.Text>
      </Animated.View>
    </AppPressable>
  );
}

const styles = StyleSheet.create({
  button: { flex: 1, justifyContent: 'center' },
  content: { alignItems: 'center', paddingTop: 7, overflow: 'hidden' },
  glyph: { height: GLYPH_SIZE, justifyContent: 'center' },
  overlay: { position: 'absolute' },
  label: { marginTop: 2 },
});
