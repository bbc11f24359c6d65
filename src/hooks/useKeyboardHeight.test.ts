import { act, renderHook } from '@testing-library/react-native';
import { DeviceEventEmitter, Dimensions } from 'react-native';

import { useKeyboardHeight } from './useKeyboardHeight';

test('the keyboard is as high as it covers the window, with the navigation bar below it', () => {
  const { result } = renderHook(useKeyboardHeight);
  const screenY = Dimensions.get('window').height - 300;
  act(() => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { height: 252, screenY } }));
  expect(result.current).toBe(300);
  act(() => DeviceEventEmitter.emit('keyboardDidHide', { endCoordinates: { height: 0, screenY: 0 } }));
  expect(result.current).toBe(0);
});
