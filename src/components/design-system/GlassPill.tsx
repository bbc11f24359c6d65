import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native';

import { GlassControl, type GlassControlProps } from './GlassControl';

export type GlassPillProps = Omit<GlassControlProps, 'borderRadius' | 'fill'> & {
  /** The pill without its surface: nothing but its content. */
  active?: boolean;
  /** Names the tone of an active pill; the active form draws none. */
  activeTone?: string;
  /** A fixed height of 36, filled by the surface. */
  compact?: boolean;
};

/** A pill-shaped `GlassControl`. */
export function GlassPill({
  active = false,
  activeTone: _activeTone,
  activeOpacity,
  accessibilityRole = 'button',
  bordered,
  elevated,
  tone,
  compact = false,
  contentStyle = styles.content,
  style,
  children,
  ...props
}: GlassPillProps) {
  if (active) {
    return (
      <Pressable {...props} accessibilityRole={accessibilityRole} style={styles.round}>
        <View style={[contentStyle, PASSIVE]}>{children}</View>
      </Pressable>
    );
  }
  return (
    <GlassControl
      {...props}
      tone={tone}
      accessibilityRole={accessibilityRole}
      activeOpacity={activeOpacity}
      borderRadius={9999}
      bordered={bordered}
      elevated={elevated}
      contentStyle={contentStyle}
      fill={compact}
      style={[compact && styles.compact, style]}
    >
      {children}
    </GlassControl>
  );
}

const PASSIVE: ViewStyle = { pointerEvents: 'none' };

const styles = StyleSheet.create({
  round: { borderRadius: 9999 },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 7, padding: 10.5 },
  compact: { height: 36 },
});
