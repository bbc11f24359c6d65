import { AppTextInput } from './AppTextInput';
import type { AppTextInputProps } from './textFieldProps';
import { useTypedText } from './useTypedText';

/** The sheet library's own field throws on every blur in a browser, and there is no keyboard to make room for. */
export function SheetTextInput(props: AppTextInputProps) {
  return <AppTextInput {...props} {...useTypedText(props)} />;
}
