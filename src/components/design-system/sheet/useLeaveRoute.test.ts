import { renderHook } from '@testing-library/react-native';
import { useRouter } from 'expo-router';

import { useLeaveRoute } from './useLeaveRoute';

jest.mock('expo-router', () => ({ useRouter: jest.fn() }));

test.each([
  ['back', true, 1, 0],
  ['to the fallback when there is no way back', false, 0, 1],
])('leaves once, %s', (_, canGoBack, backs, replaces) => {
  const router = { canGoBack: () => canGoBack, back: jest.fn(), replace: jest.fn() };
  jest.mocked(useRouter).mockReturnValue(router as never);
  const { result } = renderHook(() => useLeaveRoute('/(tabs)/profile'));
  result.current();
  result.current();
  expect(router.back).toHaveBeenCalledTimes(backs);
  expect(router.replace.mock.calls).toEqual(Array(replaces).fill(['/(tabs)/profile']));
});
