import { dateFnsLocale } from './dateFnsLocale';
import { getRelativeTimeTo } from './relativeTime';
import { getTimezone } from './timezone';

const mockCalendar = { timeZone: null as string | null };
jest.mock('expo-localization', () => ({ getCalendars: () => [mockCalendar] }));

test.each([
  ['es-ES', 'es'],
  ['DE', 'de'],
  ['fr-FR', 'en-US'],
  ['', 'en-US'],
])('dates for "%s" are worded in %s', (tag, code) => expect(dateFnsLocale(tag).code).toBe(code));

test('relative times look both ways', () => {
  const minutes = 60_000;
  expect(getRelativeTimeTo(Date.now() - 5 * minutes)).toBe('5 minutes ago');
  expect(getRelativeTimeTo(Date.now() + 120 * minutes)).toBe('in 2 hours');
});

test('a device without a time zone counts as UTC', () => {
  expect(getTimezone()).toBe('UTC');
  mockCalendar.timeZone = 'Europe/Madrid';
  expect(getTimezone()).toBe('Europe/Madrid');
});
