import type { ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type GestureResponderEvent,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import Animated from 'react-native-reanimated';

import { triggerRigidImpact } from '@/lib/platform/haptics';

import { AppPressable } from './AppPressable';
import {
  actionContentStyles,
  GAMIFIED_CTA_LIP,
  GAMIFIED_CTA_VARIANTS,
  getGamifiedCTAWrapperLayout,
  type GamifiedCTAVariant,
} from './raisedButtonTokens';
import { returnFocus } from './returnFocus';
import { useRaisedFace } from './useRaisedFace';

export type GamifiedCTAButtonProps = Pick<
  PressableProps,
  | 'testID'
  | 'accessibilityLabel'
  | 'accessibilityLiveRegion'
  | 'accessibilityRole'
  | 'accessibilityState'
  | 'hitSlop'
  | 'pressRetentionOffset'
> & {
  children?: ReactNode;
  /** Called after the haptic pulse of a completed press. */
  onPress?: (event: GestureResponderEvent) => void;
  disabled?: boolean;
  /** Keeps the face pressed and ignores presses, at full opacity. */
  loading?: boolean;
  variant?: GamifiedCTAVariant;
  /** Each of the variant's colours can be replaced on its own. */
  faceColor?: string;
  lipColor?: string;
  borderColor?: string;
  borderWidth?: number;
  borderRadius?: number;
  contentStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
};

const Face = Animated.createAnimatedComponent(AppPressable);

/** The app's main button: a face on a darker lip, which sinks when pressed and springs back. */
export function GamifiedCTAButton({
  children,
  onPress,
  disabled = false,
  loading = false,
  variant = 'black',
  faceColor,
  lipColor,
  borderColor,
  borderWidth,
  borderRadius = 9999,
  contentStyle = actionContentStyles.default,
  style,
  accessibilityRole = 'button',
  accessibilityState,
  ...faceProps
}: GamifiedCTAButtonProps) {
  const colors: { face: string; lip: string; border?: string } = GAMIFIED_CTA_VARIANTS[variant];
  const border = borderColor ?? colors.border;
  const blocked = disabled || loading;
  const face = useRaisedFace({ disabled, loading });

  function press(event: GestureResponderEvent) {
    if (blocked) return;
    triggerRigidImpact();
    returnFocus();
    onPress?.(event);
  }

  return (
    <View
      style={[
        getGamifiedCTAWrapperLayout(),
        { borderRadius, opacity: disabled && !loading ? 0.55 : 1 },
        style,
      ]}
    >
      <View style={[styles.lip, { borderRadius, backgroundColor: lipColor ?? colors.lip }]} />
      <Face
        {...faceProps}
        accessibilityState={{
          ...accessibilityState,
          disabled: blocked,
          busy: loading || accessibilityState?.busy === true,
        }}
        accessibilityRole={accessibilityRole}
        disabled={blocked}
        onPress={press}
        onPressIn={face.sink}
        onPressOut={face.rise}
        style={[
          contentStyle,
          styles.face,
          {
            backgroundColor: faceColor ?? colors.face,
            borderColor: border,
            borderWidth: borderWidth ?? (border ? 1 : 0),
            borderRadius,
          },
          face.style,
        ]}
      >
        {children}
      </Face>
    </View>
  );
}

const styles = StyleSheet.create({
  lip: {
    position: 'absolute',
    top: GAMIFIED_CTA_LIP,
    right: 0,
    bottom: 0,
    left: 0,
    borderCurve: 'continuous',
    pointerEvents: 'none',
  },
  // A button that is stretched (beside a taller one, say) keeps a thin lip.
  face: { flexGrow: 1, borderCurve: 'continuous' },
});
