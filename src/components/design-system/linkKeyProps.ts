import type { TextProps } from 'react-native';

/** Lets the Enter key follow a text that acts as a link; on the phone a press is all there is. */
export function linkKeyProps(_onPress: TextProps['onPress']): Partial<TextProps> {
  return {};
}
