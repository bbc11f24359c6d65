import type { ComponentProps, Ref } from 'react';
import type { TextInput } from 'react-native';

import { greys } from './greys';
import { APP_FONT_FAMILIES } from './typography';

export type AppTextInputProps = ComponentProps<typeof TextInput> & {
  ref?: Ref<TextInput>;
  className?: string;
};

/** What makes a text field one of the app's: its regular face, its placeholder, a size of its own. */
export function textFieldProps({
  style,
  allowFontScaling = false,
  placeholderTextColor = greys.muted,
  className: _className,
  ...props
}: AppTextInputProps) {
  // Browsers know the wish to stay in the field by its older name alone.
  const stays = props.submitBehavior === 'submit' && { blurOnSubmit: false };
  return { ...props, ...stays, allowFontScaling, placeholderTextColor, style: [FIELD, style] };
}

/** A browser would frame a field on every tap; the caret tells where one writes. */
const FIELD = {
  fontFamily: APP_FONT_FAMILIES.regular,
  outlineStyle: 'solid',
  outlineWidth: 0,
} as const;
