import { twoDigits } from '@korvanta/utils/texts';

/* The calendar's days are the shopper's own. A day is a key, YYYY-MM-DD, and keys compare as text. */

export interface CalendarMonth {
  from: string;
  to: string;
  /** Whole weeks, Sunday first. */
  days: string[];
}

const DAY_MS = 86_400_000;
const MONTHS_AHEAD = 2;

export const calendarDateKey = (date: Date): string =>
  `${String(date.getFullYear()).padStart(4, '0')}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;

/** Noon, so that a change to or from summer time never reaches a neighbouring day. */
const noonOf = (key: string): Date =>
  new Date(Number(key.slice(0, 4)), Number(key.slice(5, 7)) - 1, Number(key.slice(8, 10)), 12);

export function parseCalendarDate(value: unknown): Date | null {
  if (typeof value !== 'string' || !/^\d{4}-\d{2}-\d{2}(?:T|$)/.test(value)) return null;
  const date = noonOf(value);
  return value >= '1000' && calendarDateKey(date) === value.slice(0, 10) ? date : null;
}

export function addCalendarDays(key: string, days: number): string {
  const date = noonOf(key);
  date.setDate(date.getDate() + days);
  return calendarDateKey(date);
}

export const calendarDaysBetween = (from: string, to: string): number =>
  Math.round((noonOf(to).getTime() - noonOf(from).getTime()) / DAY_MS);

export const calendarDaysFrom = (first: string, length: number): string[] =>
  Array.from({ length }, (_, index) => addCalendarDays(first, index));

export const sundayOf = (key: string): string => addCalendarDays(key, -noonOf(key).getDay());

const lastOfMonth = (date: Date, monthsOn = 0) =>
  new Date(date.getFullYear(), date.getMonth() + monthsOn + 1, 0, 12);

export function getCalendarMonth(key: string): CalendarMonth {
  const from = `${key.slice(0, 8)}01`;
  const last = lastOfMonth(noonOf(key));
  const weeks = Math.ceil((noonOf(from).getDay() + last.getDate()) / 7);
  return { from, to: calendarDateKey(last), days: calendarDaysFrom(sundayOf(from), weeks * 7) };
}

/** Two whole weeks, from the Sunday of this one. */
export function getDealCalendarWindow(now = new Date()) {
  const today = calendarDateKey(now);
  const days = calendarDaysFrom(sundayOf(today), 14);
  return { today, from: days[0], to: days[13], days };
}

export function getFoodDealCalendarRange(now?: Date) {
  const { from, to } = getDealCalendarWindow(now);
  return { from, to };
}

export function moveCalendarMonth(key: string, months: number): string {
  const date = noonOf(key);
  const target = lastOfMonth(date, months);
  target.setDate(Math.min(date.getDate(), target.getDate()));
  return calendarDateKey(target);
}

/** The last day that can be chosen. */
export const calendarHorizon = (today: string): string =>
  calendarDateKey(lastOfMonth(noonOf(today), MONTHS_AHEAD));

export function calendarInitialDate(candidate: unknown, today: string): string {
  const date = parseCalendarDate(candidate);
  return date && calendarDateKey(date) <= calendarHorizon(today) ? calendarDateKey(date) : today;
}

const FORMATS = {
  monthYear: { month: 'long', year: 'numeric' },
  shortWeekday: { weekday: 'short' },
  shortDate: { month: 'short', day: 'numeric' },
  fullDate: { weekday: 'long', month: 'long', day: 'numeric' },
  shortDateOfYear: { month: 'short', day: 'numeric', year: 'numeric' },
  longDateOfYear: { month: 'long', day: 'numeric', year: 'numeric' },
} satisfies Record<string, Intl.DateTimeFormatOptions>;

const formatters = new Map<string, Intl.DateTimeFormat>();

/** Making a formatter is slow, so they are kept; in UTC, or they would keep the zone that the shopper has left. */
export function formatCalendarDay(key: string, format: keyof typeof FORMATS, locale: string): string {
  const name = `${locale} ${format}`;
  const formatter =
    formatters.get(name) ?? new Intl.DateTimeFormat(locale, { ...FORMATS[format], timeZone: 'UTC' });
  formatters.set(name, formatter);
  const date = noonOf(key);
  return formatter.format(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate(), 12));
}

export const formatCalendarRange = ({ start, end }: { start: string; end: string }, locale: string): string =>
  [...new Set([start, end])].map((day) => formatCalendarDay(day, 'shortDate', locale)).join(' – ');
