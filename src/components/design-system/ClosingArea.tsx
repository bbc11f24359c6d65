import { Pressable, type PressableProps, StyleSheet } from 'react-native';

import { readerPressProps } from '@/lib/platform/keyboard-and-reader/readerPress';

interface Props extends Pick<PressableProps, 'accessibilityLabel' | 'tabIndex' | 'testID'> {
  onPress: () => void;
}

/** The button that is as large as the screen, behind a sheet or menu. Its middle may lie under the sheet. */
export function ClosingArea({ onPress, ...props }: Props) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => onPress()}
      {...readerPressProps(() => onPress())}
      style={StyleSheet.absoluteFill}
      {...props}
    />
  );
}
