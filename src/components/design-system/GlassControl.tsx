import type { ReactNode } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

import { GlassSurface, type GlassSurfaceProps } from './GlassSurface';

export type GlassControlProps = Omit<PressableProps, 'style' | 'children'> &
  Omit<GlassSurfaceProps, 'style'> & {
    /** Opacity of the surface while a finger is down. */
    activeOpacity?: number;
    /** Shapes the pressable, not the surface. */
    style?: StyleProp<ViewStyle>;
    children?: ReactNode;
  };

/** A `GlassSurface` that can be pressed. */
export function GlassControl({
  tone,
  bordered,
  elevated,
  fill,
  borderRadius,
  contentStyle,
  activeOpacity = 0.7,
  accessibilityRole = 'button',
  style,
  children,
  ...props
}: GlassControlProps) {
  return (
    <Pressable {...props} accessibilityRole={accessibilityRole} style={[{ borderRadius }, style]}>
      {({ pressed }) => (
        <GlassSurface
          tone={tone}
          bordered={bordered}
          elevated={elevated}
          fill={fill}
          borderRadius={borderRadius}
          contentStyle={contentStyle}
          style={{ opacity: pressed ? activeOpacity : 1 }}
        >
          {children}
        </GlassSurface>
      )}
    </Pressable>
  );
}
