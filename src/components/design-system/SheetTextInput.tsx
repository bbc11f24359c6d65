import { BottomSheetTextInput } from '@gorhom/bottom-sheet';

import type { AppTextInputProps } from './AppTextInput';
import { APP_FONT_FAMILIES } from './typography';

/** A text field inside a bottom sheet, which then makes room for the keyboard. Outside one it fails. */
export function SheetTextInput({
  style,
  allowFontScaling = false,
  placeholderTextColor = '#6B7280',
  className: _className,
  ...props
}: AppTextInputProps) {
  return (
    <BottomSheetTextInput
      {...props}
      allowFontScaling={allowFontScaling}
      placeholderTextColor={placeholderTextColor}
      style={[{ fontFamily: APP_FONT_FAMILIES.regular }, style]}
    />
  );
}
