import type { GestureResponderEvent, TextProps } from 'react-native';

type KeyEvent = GestureResponderEvent & { key: string };

export function linkKeyProps(onPress: TextProps['onPress']) {
  const onKeyDown = (event: KeyEvent) => {
    if (event.key !== 'Enter') return;
    event.preventDefault();
    onPress?.(event);
  };
  return { onKeyDown };
}
