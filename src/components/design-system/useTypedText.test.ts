import { act, renderHook } from '@testing-library/react-native';

import { useTypedText } from './useTypedText';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function typeAhead() {
  const field = renderHook((value: string) => useTypedText({ value }), { initialProps: '' });
  for (const text of ['a', 'ab']) act(() => field.result.current.onChangeText?.(text));
  return field;
}

test.each([
  ['keeps what was typed while its owner lags behind', ['a'], 'ab'],
  ['takes a text that its owner has changed', ['A'], 'A'],
  ['is emptied by its owner', ['a', 'ab', ''], ''],
])('a field %s', (_, answers, shown) => {
  const { result, rerender } = typeAhead();
  for (const answer of answers) rerender(answer);
  expect(result.current.value).toBe(shown);
});

test('a change that the owner refuses is taken back', () => {
  const { result } = typeAhead();
  act(() => jest.runAllTimers());
  expect(result.current.value).toBe('');
});
