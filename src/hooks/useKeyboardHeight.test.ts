import { act, renderHook } from '@testing-library/react-native';
import { DeviceEventEmitter, Dimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import * as device from '@/lib/platform/device';

import { useKeyboardHeight } from './useKeyboardHeight';

jest.mock('@/lib/platform/device', () => ({ __esModule: true, platformName: 'android' }));
jest.mock('react-native-safe-area-context');

const windowHeight = Dimensions.get('window').height;

test.each([
  ['Android, with a navigation bar', 'android', 48, { height: 252, screenY: windowHeight - 300 }, 300],
  ['Android, without one', 'android', 0, { height: 300, screenY: windowHeight - 300 }, 300],
  [
    'the lower half of a divided screen',
    'android',
    48,
    { height: 252, screenY: 2 * windowHeight - 300 },
    300,
  ],
  ['a keyboard that floats', 'android', 48, { height: -48, screenY: windowHeight - 48 }, 0],
  ['an iPhone', 'ios', 34, { height: 336, screenY: windowHeight - 336 }, 336],
])('the keyboard covers the foot of the window: %s', (_, platformName, bottom, endCoordinates, covered) => {
  jest.replaceProperty(device, 'platformName', platformName as typeof device.platformName);
  jest.mocked(useSafeAreaInsets).mockReturnValue({ top: 24, bottom, left: 0, right: 0 });
  const { result } = renderHook(useKeyboardHeight);
  act(() => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates }));
  expect(result.current).toBe(covered);
  act(() => DeviceEventEmitter.emit('keyboardDidHide', { endCoordinates: { height: 0, screenY: 0 } }));
  expect(result.current).toBe(0);
});
