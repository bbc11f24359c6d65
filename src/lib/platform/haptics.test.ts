import * as Haptics from 'expo-haptics';

import { triggerClockTick, triggerWinCelebration } from './haptics';

jest.mock('expo-haptics', () => ({
  ...jest.requireActual('expo-haptics'),
  performAndroidHapticsAsync: jest.fn(async () => {
    throw new Error('no haptics on this phone');
  }),
}));

const performed = () => jest.mocked(Haptics.performAndroidHapticsAsync).mock.calls.length;

beforeEach(() => jest.clearAllMocks());

test('a win is three pulses, 110 ms apart, and a phone without haptics is no error', async () => {
  jest.useFakeTimers();
  triggerWinCelebration();
  const pulses = [0, 109, 1, 110, 1000].map((wait) => {
    jest.advanceTimersByTime(wait);
    return performed();
  });
  expect(pulses).toEqual([1, 1, 2, 3, 3]);
  jest.useRealTimers();
});

test('no tick is dropped', () => {
  for (let tick = 0; tick < 20; tick++) triggerClockTick();
  expect(performed()).toBe(20);
});
