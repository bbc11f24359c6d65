import type { ReactNode } from 'react';
import { StyleSheet, View, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

import { AppPressable } from './AppPressable';
import { ControlSurface, type ControlSurfaceProps } from './ControlSurface';

export type ControlProps = Omit<PressableProps, 'style' | 'children'> &
  Omit<ControlSurfaceProps, 'style'> & {
    contentStyle?: StyleProp<ViewStyle>;
    /** Shapes the pressable, not the surface. */
    style?: StyleProp<ViewStyle>;
    children?: ReactNode;
  };

/** A control surface that can be pressed, as one touch target together with its content. */
export function Control({
  tone,
  bordered,
  elevated,
  fill = true,
  borderRadius,
  contentStyle,
  accessibilityRole = 'button',
  style,
  children,
  ...props
}: ControlProps) {
  return (
    <AppPressable {...props} accessibilityRole={accessibilityRole} style={[{ borderRadius }, style]}>
      <ControlSurface
        tone={tone}
        bordered={bordered}
        elevated={elevated}
        fill={fill}
        borderRadius={borderRadius}
      >
        <View style={[fill && styles.fill, contentStyle]}>{children}</View>
      </ControlSurface>
    </AppPressable>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
