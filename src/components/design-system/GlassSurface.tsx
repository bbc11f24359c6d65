import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { greys } from './greys';
import { RAISED_SHADOW } from './surfaceTokens';

export type GlassSurfaceProps = {
  tone?: 'light' | 'dark';
  /** Light tone only. */
  bordered?: boolean;
  /** Light tone only. */
  elevated?: boolean;
  /** Takes all the space that the parent gives. */
  fill?: boolean;
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The surface of a card. */
export function GlassSurface({
  tone = 'light',
  bordered = true,
  elevated = true,
  fill = true,
  borderRadius,
  style,
  contentStyle,
  children,
}: GlassSurfaceProps) {
  const isLight = tone === 'light';
  return (
    <View
      style={[
        styles.surface,
        fill && styles.fill,
        { borderRadius },
        styles[tone],
        isLight && !bordered && styles.borderless,
        isLight && elevated && styles.elevated,
        style,
      ]}
    >
      <View style={[fill && styles.fill, contentStyle]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  surface: { borderCurve: 'continuous' },
  fill: { flex: 1 },
  light: { backgroundColor: '#FFFFFF', borderWidth: 1, borderColor: greys.fill },
  dark: {
    backgroundColor: 'rgba(255,255,255,0.06)',
    borderWidth: 1.5,
    borderColor: 'rgba(255,255,255,0.34)',
  },
  borderless: { borderWidth: 0 },
  elevated: { boxShadow: RAISED_SHADOW },
});
