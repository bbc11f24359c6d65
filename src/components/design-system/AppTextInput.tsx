import type { Ref } from 'react';
import { TextInput } from 'react-native';

import { textFieldProps, type AppTextInputProps } from './textFieldProps';

/** A text field in the app's regular face; its ref is that of the platform's field. */
export function AppTextInput(props: AppTextInputProps & { ref?: Ref<TextInput> }) {
  return <TextInput {...textFieldProps(props)} />;
}
AppTextInput.displayName = 'AppTextInput';
