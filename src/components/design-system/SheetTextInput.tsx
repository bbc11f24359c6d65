import { BottomSheetTextInput } from '@gorhom/bottom-sheet';

import { textFieldProps, type AppTextInputProps } from './textFieldProps';
import { useTypedText } from './useTypedText';

/** A text field inside a bottom sheet, which then makes room for the keyboard. Outside one it fails. */
export function SheetTextInput({ ref, ...props }: AppTextInputProps) {
  const text = useTypedText(props);
  // The library declares another kind of reference than the platform field's, which is what it gives.
  return <BottomSheetTextInput {...textFieldProps(props)} {...text} ref={ref as never} />;
}
