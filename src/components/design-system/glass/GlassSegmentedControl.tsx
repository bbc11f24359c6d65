/*
 * Draws a bar of equal segments with a highlight that springs to the selected one. The bar
 * measures its own width on layout, and the segment width derived from it sets the highlight's
 * size and place and decides whether icons fit. The selection belongs to the parent: a press only
 * calls back, and the highlight moves once the new value comes in.
 */
import { useEffect, useState, type ComponentType } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';

import { AppPressable } from '../AppPressable';
import { AppText } from '../AppText';

export interface GlassSegmentedControlOption<Value extends string> {
  /**
   * Also the React key of the segment, so no two options may share one.
   */
  value: Value;
  label: string;
  icon?: ComponentType<{ size?: number; color?: string }>;
}

export interface GlassSegmentedControlProps<Value extends string> {
  options: readonly GlassSegmentedControlOption<Value>[];
  value: Value;
  /** Called on every press, also of the segment that is selected. */
  onChange: (value: Value) => void;
  style?: StyleProp<ViewStyle>;
  tone?: 'dark' | 'light';
}

const BAR_HEIGHT = 44;
const HIGHLIGHT_HEIGHT = 36;
/**
 * Counts in the segment width, the highlight's offset and the row's padding; if these differ, the
 * highlight no longer sits on its segment.
 */
const ROW_PAD = 4;
/** In a narrower one, a long word needs the room of its icon. */
const NARROW_SEGMENT = 100;

const PALETTES = {
  dark: {
    surface: 'rgba(18,18,20,0.94)',
    highlight: 'rgba(255,255,255,0.14)',
    activeText: '#FFFFFF',
    inactiveText: '#9E9EA6',
  },
  light: {
    surface: '#FFFFFF',
    highlight: 'rgba(15,23,42,0.10)',
    activeText: '#171717',
    inactiveText: '#687076',
  },
};

/** A pill with a few choices side by side; a highlight slides to the chosen one. */
export function GlassSegmentedControl<Value extends string>({
  options,
  value,
  onChange,
  style,
  tone = 'dark',
}: GlassSegmentedControlProps<Value>) {
  const [width, setWidth] = useState(0);
  // A bar of 308 with three options gives (308 - 8) / 3 = 100 each. Zero means not measured yet,
  // and the lower bound of 1 avoids dividing by zero without options.
  const itemWidth = width > 0 ? (width - 2 * ROW_PAD) / Math.max(options.length, 1) : 0;
  // A value that matches no option puts the highlight on the first segment, though no segment is
  // then marked as selected.
  const selectedIndex = Math.max(
    options.findIndex((option) => option.value === value),
    0,
  );
  // At exactly 100 icons still show; four options in a bar of 308 get 75 each and lose them.
  const isNarrow = itemWidth > 0 && itemWidth < NARROW_SEGMENT;
  const isLight = tone === 'light';
  const palette = isLight ? PALETTES.light : PALETTES.dark;

  // Holds an index, not pixels, so a new width moves the highlight at once and only a new
  // selection animates. It starts at the selection, so nothing slides on first display.
  const slideIndex = useSharedValue(selectedIndex);
  useEffect(() => {
    // A damping ratio of 1 lets the highlight settle without overshooting.
    slideIndex.set(withSpring(selectedIndex, { duration: 340, dampingRatio: 1 }));
  }, [selectedIndex, slideIndex]);
  // Hidden until the width is known. With segments of 100, index 2 lies at 4 + 200 = 204.
  const highlight = useAnimatedStyle(() => ({
    opacity: itemWidth > 0 ? 1 : 0,
    width: itemWidth,
    transform: [{ translateX: ROW_PAD + itemWidth * slideIndex.get() }],
  }));

  return (
    <View
      style={[styles.bar, isLight && styles.lightBar, style]}
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
    >
      <View
        style={[
          StyleSheet.absoluteFill,
          styles.surface,
          { backgroundColor: palette.surface },
          isLight && styles.lightSurface,
        ]}
      />
      <Animated.View style={[styles.highlight, { backgroundColor: palette.highlight }, highlight]} />
      <View style={styles.row}>
        {options.map(({ value: optionValue, label, icon: OptionIcon }) => {
          const selected = optionValue === value;
          const color = selected ? palette.activeText : palette.inactiveText;
          return (
            <AppPressable
              key={optionValue}
              accessibilityRole="button"
              accessibilityState={{ selected }}
              onPress={() => onChange(optionValue)}
              style={styles.segment}
            >
              {OptionIcon && !isNarrow && <OptionIcon size={14} color={color} />}
              <AppText numberOfLines={1} style={[styles.label, { color }]}>
                {label}
              </AppText>
            </AppPressable>
          );
        })}
      </View>
    </View>
  );
}

/**
 * Segments share the row equally, with no gap between them, as the highlight's arithmetic assumes.
 * The light border is on the surface behind the row, so it takes no width from the segments.
 */
const styles = StyleSheet.create({
  bar: { height: BAR_HEIGHT, borderRadius: BAR_HEIGHT / 2 },
  lightBar: { boxShadow: '0px 4px 12px rgba(17, 24, 39, 0.08)' },
  surface: { borderRadius: BAR_HEIGHT / 2 },
  lightSurface: { borderWidth: StyleSheet.hairlineWidth, borderColor: 'rgba(15,23,42,0.06)' },
  highlight: {
    position: 'absolute',
    top: (BAR_HEIGHT - HIGHLIGHT_HEIGHT) / 2,
    left: 0,
    height: HIGHLIGHT_HEIGHT,
    borderRadius: HIGHLIGHT_HEIGHT / 2,
  },
  row: { flex: 1, flexDirection: 'row', paddingHorizontal: ROW_PAD },
  segment: {
    flex: 1,
    minWidth: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    paddingHorizontal: 4,
  },
  label: { flexShrink: 1, fontSize: 12.25, lineHeight: 17.5, fontWeight: '600' },
});
