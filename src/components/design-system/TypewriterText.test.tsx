import { act, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { triggerClockTick } from '@/lib/platform/haptics';

import { getTypewriterGlyphs } from './typewriterGlyphs';
import { TypewriterText } from './TypewriterText';

jest.mock('@/lib/platform/haptics', () => ({ triggerClockTick: jest.fn() }));
const tick = jest.mocked(triggerClockTick);

beforeEach(() => {
  jest.useFakeTimers();
  tick.mockClear();
});

test.each([
  ['abc', 2, 'ab'],
  ['abc', 0, ''],
  ['abc', 9, 'abc'],
  ['😀é', 1, '😀'],
  ['', 3, ''],
])('%s with %d visible shows "%s"', (text, count, visible) => {
  const glyphs = getTypewriterGlyphs(text, count);
  expect(glyphs.map((glyph) => glyph.character).join('')).toBe(text);
  expect(
    glyphs
      .filter((glyph) => glyph.visible)
      .map((glyph) => glyph.character)
      .join(''),
  ).toBe(visible);
});

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const typed = (text: string) =>
  screen
    .getByLabelText(text)
    .findAllByType('Text' as never)
    .filter(({ props }) => typeof props.children === 'string')
    .filter(({ props }) => StyleSheet.flatten(props.style)?.color !== 'transparent')
    .map(({ props }) => props.children)
    .join('');

test('types at its pace after the delay, with spaced ticks, and starts over with a new text', () => {
  const view = render(<TypewriterText text="Two words" startDelayMs={60} perCharMs={20} />);
  wait(59);
  expect(typed('Two words')).toBe('');
  wait(61);
  expect(typed('Two words')).toBe('Two');
  expect(tick).toHaveBeenCalledTimes(1);
  wait(500);
  expect(typed('Two words')).toBe('Two words');
  expect(tick).toHaveBeenCalledTimes(3);

  view.rerender(<TypewriterText text="   " startDelayMs={0} perCharMs={20} />);
  expect(typed('   ')).toBe('');
  wait(500);
  expect(typed('   ')).toBe('   ');
  expect(tick).toHaveBeenCalledTimes(3);
  expect(jest.getTimerCount()).toBe(0);
});
