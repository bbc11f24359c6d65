import type { ComponentProps } from 'react';
import { TextInput } from 'react-native';

import { APP_FONT_FAMILIES } from './typography';

export type AppTextInputProps = ComponentProps<typeof TextInput> & { className?: string };

/** A text field in the app's regular face; its reference is the platform field's own. */
export function AppTextInput({
  style,
  allowFontScaling = false,
  placeholderTextColor = '#6B7280',
  className: _className,
  ...props
}: AppTextInputProps) {
  return (
    <TextInput
      {...props}
      allowFontScaling={allowFontScaling}
      placeholderTextColor={placeholderTextColor}
      style={[{ fontFamily: APP_FONT_FAMILIES.regular }, style]}
    />
  );
}
AppTextInput.displayName = 'AppTextInput';
