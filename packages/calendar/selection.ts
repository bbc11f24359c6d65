import { addCalendarDays, calendarDaysBetween } from './dates';
import { byStartThenId, type CalendarItem } from './items';

export const CALENDAR_FILTERS = ['all', 'food', 'shopping'] as const;
export const CALENDAR_TYPES = ['food', 'shopping', 'endingSoon'] as const;
export const CALENDAR_DURATIONS = ['any', 'oneDay', 'fewDays', 'week'] as const;
export const CALENDAR_SORTS = ['recommended', 'endingSoonest', 'newest', 'az'] as const;

type CalendarType = (typeof CALENDAR_TYPES)[number];
type CalendarDuration = (typeof CALENDAR_DURATIONS)[number];
export type CalendarSort = (typeof CALENDAR_SORTS)[number];

export interface CalendarFilters {
  types: CalendarType[];
  duration: CalendarDuration;
  reminders: boolean;
}

export const DEFAULT_CALENDAR_FILTERS: CalendarFilters = { types: [], duration: 'any', reminders: false };

type Span = Pick<CalendarItem, 'start' | 'end'>;

export const runsOn = ({ start, end }: Span, day: string): boolean => start <= day && day <= end;

export const calendarDurationDays = ({ start, end }: Span): number => calendarDaysBetween(start, end) + 1;

export function calendarDuration(item: Span): Exclude<CalendarDuration, 'any'> {
  const days = calendarDurationDays(item);
  return days <= 1 ? 'oneDay' : days < 7 ? 'fewDays' : 'week';
}

export const isCalendarEndingBy = (item: Span, day: string): boolean => item.end <= addCalendarDays(day, 1);

export const isCalendarEndingSoon = (item: Span, day: string): boolean =>
  runsOn(item, day) && isCalendarEndingBy(item, day);

export const filterCalendarItems = (
  items: CalendarItem[],
  filter: (typeof CALENDAR_FILTERS)[number],
): CalendarItem[] => (filter === 'all' ? items : items.filter(({ category }) => category === filter));

/** Without a day, "ending soon" narrows nothing. */
export function applyCalendarFilters(
  items: CalendarItem[],
  { types, duration, reminders }: CalendarFilters,
  hasReminder: (item: CalendarItem) => boolean = () => false,
  day?: string,
): CalendarItem[] {
  const categories = types.filter((type) => type !== 'endingSoon');
  return items.filter(
    (item) =>
      (categories.length === 0 || categories.includes(item.category)) &&
      (!day || !types.includes('endingSoon') || isCalendarEndingBy(item, day)) &&
      (duration === 'any' || duration === calendarDuration(item)) &&
      (!reminders || hasReminder(item)),
  );
}

export const activeCalendarFilterCount = ({ types, duration, reminders }: CalendarFilters): number =>
  types.length + Number(duration !== 'any') + Number(reminders);

export function searchCalendarItems(items: CalendarItem[], query: string): CalendarItem[] {
  const sought = query.trim().toLocaleLowerCase();
  if (!sought) return items;
  return items.filter(({ title, retailer, summary }) =>
    [title, retailer, summary].some((text) => text?.toLocaleLowerCase().includes(sought)),
  );
}

/** In the recommended order: by the day's scores, those without one last. */
export function calendarItemsOnDate(
  items: CalendarItem[],
  day: string,
  scores?: Record<string, unknown> | null,
): CalendarItem[] {
  const scoreOf = ({ id }: CalendarItem) => {
    const score = scores?.[id];
    return typeof score === 'number' && score >= 0 && score <= 1 ? score : -1;
  };
  return items
    .filter((item) => runsOn(item, day))
    .sort((one, other) => scoreOf(other) - scoreOf(one) || byStartThenId(one, other));
}

export function sortCalendarItems(items: CalendarItem[], sort: CalendarSort): CalendarItem[] {
  if (sort === 'recommended') return items;
  return [...items].sort(
    (one, other) =>
      (sort === 'endingSoonest' && one.end.localeCompare(other.end)) ||
      (sort === 'newest' && other.start.localeCompare(one.start)) ||
      one.title.localeCompare(other.title),
  );
}

export const groupCalendarDay = (items: CalendarItem[], day: string) => ({
  starts: items.filter(({ start }) => start === day),
  ongoing: items.filter(({ start }) => start < day),
});

/** The closest other of `days` on which something runs; of two as close, the later. */
export function nearestCalendarDate(items: Span[], day: string, days: string[]): string | undefined {
  const distance = (other: string) => Math.abs(days.indexOf(other) - days.indexOf(day));
  return days
    .filter((other) => other !== day && items.some((item) => runsOn(item, other)))
    .sort((one, other) => distance(one) - distance(other) || other.localeCompare(one))[0];
}
