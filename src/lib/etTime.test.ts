import { getEtDateString, getNextEtMidnightUtc } from './etTime';

test.each([
  ['late evening', '2025-06-16T03:30Z', '2025-06-15', '2025-06-16T04:00Z'],
  ['midnight itself', '2025-06-16T04:00Z', '2025-06-16', '2025-06-17T04:00Z'],
  ['before clocks go forward', '2025-03-09T04:30Z', '2025-03-08', '2025-03-09T05:00Z'],
  ['after they have', '2025-03-09T16:00Z', '2025-03-09', '2025-03-10T04:00Z'],
  ['before they go back', '2025-11-02T03:59Z', '2025-11-01', '2025-11-02T04:00Z'],
  ['the end of a year', '2026-01-01T01:00Z', '2025-12-31', '2026-01-01T05:00Z'],
])('New York’s day and its end: %s', (_, now, day, midnight) => {
  expect(getEtDateString(new Date(now))).toBe(day);
  expect(getNextEtMidnightUtc(new Date(now))).toEqual(new Date(midnight));
});
