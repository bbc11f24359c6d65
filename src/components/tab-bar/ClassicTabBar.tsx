import { Children, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

import { greys } from '@/components/design-system/greys';
import { Colors } from '@/components/design-system/layout/Colors';
import { useIsTablet } from '@/components/design-system/useIsTablet';
import { useWindowContentLayout } from '@/hooks/useWindowContentLayout';

import { ClassicTabBarContext } from './ClassicTabBarContext';
import { getTabBarContentHeight, TAB_BAR_FALLBACK_BOTTOM_PADDING } from './tabBarMetrics';

const TABLET_ROW_WIDTH = 640;
const INDICATOR_HEIGHT = 3;
const INDICATOR_WIDTH = 36;

/** The bottom bar: its tabs in a row, and a short mark on the top edge that slides to the selected one. */
export function ClassicTabBar({ children, style, ...props }: ViewProps) {
  const isTablet = useIsTablet();
  const { bottomInsets } = useWindowContentLayout();
  const [rowWidth, setRowWidth] = useState(0);
  const slideIndex = useSharedValue(0);
  const focusedIndex = useSharedValue(0);
  const activeIndex = useSharedValue(0);
  const pressedIndex = useSharedValue(-1);
  const pressedAt = useSharedValue(0);
  const [values] = useState({ slideIndex, focusedIndex, activeIndex, pressedIndex, pressedAt });

  const slot = rowWidth / Math.max(Children.count(children), 1);
  const indicatorWidth = Math.min(slot / 2, INDICATOR_WIDTH);
  const indicatorStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: slot * slideIndex.get() + (slot - indicatorWidth) / 2 }],
  }));

  return (
    <View {...props} style={[style, styles.outer]}>
      <View
        style={[
          styles.surface,
          {
            paddingBottom: bottomInsets.bottom || TAB_BAR_FALLBACK_BOTTOM_PADDING,
            paddingLeft: bottomInsets.left,
            paddingRight: bottomInsets.right,
          },
        ]}
      >
        <View
          accessibilityRole="tablist"
          onLayout={(event) => setRowWidth(event.nativeEvent.layout.width)}
          style={[styles.row, { height: getTabBarContentHeight(isTablet) }, isTablet && styles.tabletRow]}
        >
          {rowWidth > 0 && (
            <Animated.View style={[styles.indicator, { width: indicatorWidth }, indicatorStyle]} />
          )}
          <ClassicTabBarContext.Provider value={values}>{children}</ClassicTabBarContext.Provider>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  outer: { position: 'absolute', left: 0, right: 0, bottom: 0, zIndex: 1, pointerEvents: 'box-none' },
  surface: {
    backgroundColor: '#FFFFFF',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: greys.line,
  },
  row: { flexDirection: 'row' },
  tabletRow: { width: '100%', maxWidth: TABLET_ROW_WIDTH, alignSelf: 'center' },
  indicator: {
    position: 'absolute',
    top: 0,
    left: 0,
    height: INDICATOR_HEIGHT,
    borderBottomLeftRadius: INDICATOR_HEIGHT,
    borderBottomRightRadius: INDICATOR_HEIGHT,
    backgroundColor: Colors.light.tint,
    pointerEvents: 'none',
  },
});
