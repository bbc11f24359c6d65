import { unlockDateText } from './unlockDate';

test.each([
  ['en', '2026-12-29T17:05:00', 'Tuesday, December 29, 5:05 PM'],
  ['es', '2026-12-29T17:05:00', 'martes, 29 de diciembre, 17:05'],
  ['de', '2026-12-29T00:00:00', 'Dienstag, 29. Dezember'],
])('%s puts the day and the month in its own order', (language, time, text) => {
  expect(unlockDateText(time, language).replaceAll('\u00A0', ' ')).toBe(text);
});
