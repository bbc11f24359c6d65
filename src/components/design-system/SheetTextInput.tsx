import { BottomSheetTextInput } from '@gorhom/bottom-sheet';

import { textFieldProps, type AppTextInputProps } from './textFieldProps';

/** A text field inside a bottom sheet, which then makes room for the keyboard. Outside one it fails. */
export function SheetTextInput(props: AppTextInputProps) {
  return <BottomSheetTextInput {...textFieldProps(props)} />;
}
