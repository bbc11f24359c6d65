import type { ReactNode } from 'react';
import {
  Pressable,
  StyleSheet,
  View,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { accessibilityStateProps } from './accessibilityStateProps';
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
  accessibilityState,
  style,
  children,
  ...props
}: ControlProps) {
  return (
    <Pressable
      {...props}
      {...(accessibilityState && accessibilityStateProps(accessibilityRole, accessibilityState))}
      accessibilityRole={accessibilityRole}
      style={[{ borderRadius }, style]}
    >
      <ControlSurface
        tone={tone}
        bordered={bordered}
        elevated={elevated}
        fill={fill}
        borderRadius={borderRadius}
      >
        <View style={[fill && styles.fill, contentStyle]}>{children}</View>
      </ControlSurface>
    </Pressable>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
