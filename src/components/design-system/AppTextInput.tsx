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
      style={[FIELD, style]}
    />
  );
}
AppTextInput.displayName = 'AppTextInput';

/** A browser would frame a field on every tap; the caret tells where one writes. */
const FIELD = {
  fontFamily: APP_FONT_FAMILIES.regular,
  outlineStyle: 'solid',
  outlineWidth: 0,
} as const;
