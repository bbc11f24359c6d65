import {
  ActivityIndicator,
  StyleSheet,
  type PressableProps,
  type StyleProp,
  type TextStyle,
} from 'react-native';

import { AppPressable } from './AppPressable';
import { AppText } from './AppText';
import { greys } from './greys';
import { LinearGradient } from './LinearGradient';
import { DARK_CTA_FACE, DARK_CTA_LIP } from './raisedButtonTokens';
import { tints } from './tints';

const FLAT_COLORS = {
  secondary: { background: greys.fill, pressed: greys.line, ink: greys.ink },
  danger: { background: tints.brightRed, pressed: tints.red, ink: '#ffffff' },
};

export type AppButtonProps = Omit<PressableProps, 'children' | 'disabled'> & {
  label: string;
  variant?: 'primary' | 'secondary' | 'danger';
  /** Shows a spinner in place of the label and ignores presses. */
  loading?: boolean;
  disabled?: boolean;
  textStyle?: StyleProp<TextStyle>;
};

/** A plain pill with a label. */
export function AppButton({
  label,
  variant = 'primary',
  loading = false,
  disabled = false,
  style,
  textStyle,
  ...props
}: AppButtonProps) {
  const blocked = disabled || loading;
  const flat = variant === 'primary' ? null : FLAT_COLORS[variant];
  const ink = flat?.ink ?? '#ffffff';
  const content = loading ? (
    <ActivityIndicator size="small" color={ink} />
  ) : (
    <AppText style={[styles.label, { color: ink }, textStyle]}>{label}</AppText>
  );

  return (
    <AppPressable
      accessibilityRole="button"
      accessibilityLabel={label}
      hitSlop={2}
      accessibilityState={{ disabled: blocked, busy: loading }}
      {...props}
      disabled={blocked}
      style={(state) => [
        flat ? styles.flat : styles.primary,
        flat && { backgroundColor: state.pressed ? flat.pressed : flat.background },
        blocked && styles.blocked,
        typeof style === 'function' ? style(state) : style,
      ]}
    >
      {flat ? (
        content
      ) : (
        <LinearGradient
          colors={[DARK_CTA_FACE, DARK_CTA_LIP]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 1 }}
          style={styles.primaryFace}
        >
          {content}
        </LinearGradient>
      )}
    </AppPressable>
  );
}

const styles = StyleSheet.create({
  primary: { borderRadius: 9999, overflow: 'hidden' },
  primaryFace: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 24, paddingVertical: 14 },
  flat: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9999,
    paddingHorizontal: 21,
    paddingVertical: 10.5,
  },
  blocked: { opacity: 0.5 },
  label: { flexShrink: 1, textAlign: 'center', fontWeight: '600' },
});
