import { useEffect, useState } from 'react';
import { Dimensions, Keyboard, type KeyboardEvent } from 'react-native';

/** From its upper edge: the height that Android tells leaves out the navigation bar, which the keyboard covers. */
const heightOf = ({ endCoordinates }: KeyboardEvent) =>
  Dimensions.get('window').height - endCoordinates.screenY;

/** Of the keyboard on the screen; 0 while there is none. */
export function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', (event) => setHeight(heightOf(event))),
      Keyboard.addListener('keyboardDidHide', () => setHeight(0)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);
  return height;
}
