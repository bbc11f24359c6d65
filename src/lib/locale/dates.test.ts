import { dateFnsLocale } from './dateFnsLocale';
import { getTimezone } from './timezone';

const mockCalendar = { timeZone: null as string | null };
jest.mock('expo-localization', () => ({ getCalendars: () => [mockCalendar] }));

test.each([
  ['es-ES', 'es'],
  ['DE', 'de'],
  ['fr-FR', 'en-US'],
  ['', 'en-US'],
])('dates for "%s" are worded in %s', (tag, code) => expect(dateFnsLocale(tag).code).toBe(code));

test('a device without a time zone counts as UTC', () => {
  expect(getTimezone()).toBe('UTC');
  mockCalendar.timeZone = 'Europe/Madrid';
  expect(getTimezone()).toBe('Europe/Madrid');
});
