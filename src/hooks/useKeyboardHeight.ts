import { useEffect, useState } from 'react';
import { Keyboard, type KeyboardMetrics, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { platformName } from '@/lib/platform/device';

/** How much of the window's foot the keyboard covers; 0 while there is none. */
export function useKeyboardHeight(): number {
  const [keyboard, setKeyboard] = useState<KeyboardMetrics | undefined>(() => Keyboard.metrics?.());
  const { bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', (event) => setKeyboard(event.endCoordinates)),
      Keyboard.addListener('keyboardDidHide', () => setKeyboard(undefined)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);

  if (!keyboard) return 0;
  // Android counts from above the navigation bar. It tells the upper edge too, but on the screen, of which the app may
  // have only the lower half, and before the window's new size when the device is turned.
  return platformName === 'android' ? keyboard.height + bottom : height - keyboard.screenY;
}
