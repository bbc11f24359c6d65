import { render } from '@testing-library/react-native';
import type { GestureResponderEvent } from 'react-native';

import { isRefused } from '@/lib/platform/PressFilter';
import { takePromptTurn } from '@/lib/prompts/promptTurn';

import { ArrivalNotice } from './ArrivalNotice';

jest.useFakeTimers();

test('a dialog that has come by itself takes no press at first, unlike one that was pressed for', () => {
  const isRefusedAt = (pageY: number) =>
    isRefused({ nativeEvent: { pageX: 30, pageY } } as GestureResponderEvent);
  isRefusedAt(40);
  render(<ArrivalNotice />);
  expect(isRefusedAt(400)).toBe(false);

  const giveTurnBack = takePromptTurn();
  render(<ArrivalNotice />);
  expect(isRefusedAt(40)).toBe(true);
  jest.advanceTimersByTime(1000);
  expect(isRefusedAt(40)).toBe(false);
  giveTurnBack?.();
});
