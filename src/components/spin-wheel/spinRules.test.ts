import { createTranslator } from 'use-intl/core';

import german from '@/lib/locale/messages/de/rewards.json';
import rewards from '@/lib/locale/messages/en/rewards.json';

import { pickSpinWheelSegmentIndex, resolveSpinWheelSegments } from './spinSegments';
import { formatTimeUntilNextSpin, sliceLabel } from './wheel/spinTexts';

const builtIn = resolveSpinWheelSegments([]);

test('one slice makes no wheel, two do', () => {
  expect(resolveSpinWheelSegments(builtIn.slice(0, 1))).toHaveLength(8);
  expect(resolveSpinWheelSegments(builtIn.slice(0, 2))).toHaveLength(2);
});

test.each([
  ['below the lowest threshold', [0.009, 0.5], 7],
  ['exactly on it', [0.01, 0], 1],
  ['the last of equal slices', [0.29, 0.99], 5],
  ['above every threshold', [0.95, 0.3], 2],
])('a draw %s', (_, draws, index) => {
  expect(pickSpinWheelSegmentIndex(builtIn, () => draws.shift() ?? 0)).toBe(index);
});

test.each([
  [-5, '0 minutes'],
  [59, '0 minutes'],
  [61, '1 minute'],
  [3600, '1 hour'],
  [121 * 60, '2h 1m'],
])('%i seconds until the next spin', (seconds, text) => {
  const t = createTranslator({ locale: 'en', messages: rewards['components.top.dailySpinWheel'] });
  expect(formatTimeUntilNextSpin(seconds * 1000, t)).toBe(text);
});

test('the built-in slices speak the shopper’s language, others are named by the team', () => {
  const t = createTranslator({ locale: 'de', messages: german['components.top.dailySpinWheel'] });
  const named = [...builtIn, { ...builtIn[0]!, label: 'Mystery' }].map((slice) => sliceLabel(slice, t));
  expect([...new Set(named)]).toEqual(['Niete', '1 Los', '10 Lose', 'Mystery']);
});
