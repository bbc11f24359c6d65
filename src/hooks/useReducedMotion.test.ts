import { act, renderHook } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

test('follows the setting while the app runs', () => {
  let change: (reduced: boolean) => void = () => {};
  jest.spyOn(AccessibilityInfo, 'addEventListener').mockImplementation((_, listener: unknown) => {
    change = listener as typeof change;
    return { remove: () => {} } as ReturnType<typeof AccessibilityInfo.addEventListener>;
  });
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- the watch begins at load
  const { useReducedMotion } = require('./useReducedMotion') as typeof import('./useReducedMotion');

  const { result } = renderHook(() => useReducedMotion());
  expect(result.current).toBe(false);
  act(() => change(true));
  expect(result.current).toBe(true);
});
