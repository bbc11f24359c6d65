import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { filterColors } from './filter-tokens';
import { greys } from './greys';
import { RAISED_SHADOW } from './surfaceTokens';

export type ControlSurfaceProps = {
  tone?: 'light' | 'dark' | 'selected' | 'filterSelected';
  bordered?: boolean;
  elevated?: boolean;
  /** Takes all the space that the parent gives. */
  fill?: boolean;
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The surface of a chip or filter control. It takes no touches: those belong to the control around it. */
export function ControlSurface({
  tone = 'light',
  bordered = true,
  elevated = true,
  fill = true,
  borderRadius,
  style,
  children,
}: ControlSurfaceProps) {
  return (
    <View
      style={[
        styles.surface,
        fill && styles.fill,
        { borderRadius },
        styles[tone],
        !bordered && styles.borderless,
        elevated && styles.elevated,
        style,
      ]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  surface: { borderCurve: 'continuous', borderWidth: 1, pointerEvents: 'none' },
  fill: { flex: 1 },
  light: { backgroundColor: '#FFFFFF', borderColor: greys.line },
  dark: { backgroundColor: '#24272D', borderColor: '#3F444D' },
  selected: { backgroundColor: greys.line, borderColor: greys.outline },
  filterSelected: { backgroundColor: filterColors.activeFace, borderColor: filterColors.activeBorder },
  borderless: { borderWidth: 0 },
  elevated: { boxShadow: RAISED_SHADOW },
});
