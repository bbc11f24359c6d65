import { Control, type ControlProps } from './Control';
import { GamifiedCTAButton, type GamifiedCTAButtonProps } from './GamifiedCTAButton';

/** Least side of a touch area. */
const TOUCH_SIZE = 44;

export type IconActionProps = Pick<
  GamifiedCTAButtonProps,
  | 'accessibilityLabel'
  | 'accessibilityRole'
  | 'accessibilityState'
  | 'children'
  | 'disabled'
  | 'hitSlop'
  | 'onPress'
  | 'pressRetentionOffset'
  | 'style'
  | 'testID'
> & {
  /** Diameter of the face. */
  size?: number;
  /** A raised button is black when dark and white in every other tone. */
  tone?: ControlProps['tone'];
  raised?: boolean;
};

/** A round button that shows nothing but an icon. */
export function IconAction({
  size = 38,
  tone = 'light',
  raised = false,
  disabled = false,
  hitSlop = Math.max(0, (TOUCH_SIZE - size) / 2),
  style,
  ...props
}: IconActionProps) {
  if (raised) {
    return (
      <GamifiedCTAButton
        {...props}
        variant={tone === 'dark' ? 'black' : 'white'}
        borderRadius={size / 2}
        disabled={disabled}
        hitSlop={hitSlop}
        contentStyle={[centered, { width: size, height: size }]}
        style={[{ width: size }, style]}
      />
    );
  }
  return (
    <Control
      {...props}
      tone={tone}
      borderRadius={size / 2}
      disabled={disabled}
      hitSlop={hitSlop}
      contentStyle={centered}
      style={[{ overflow: 'visible', width: size, height: size }, disabled && { opacity: 0.35 }, style]}
    />
  );
}

const centered = { alignItems: 'center', justifyContent: 'center' } as const;
