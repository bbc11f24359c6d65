import { addCalendarDays, calendarDaysBetween, sundayOf } from './dates';

const DAYS_BEFORE = 28;
export const WEEKS_OF_A_YEAR = 53;

/** From four weeks before today, or before an earlier selected day, to the week of the last day that can be chosen. */
export function weekStripOf(selected: string, today: string, maxDate: string) {
  const earlier = selected < today ? selected : today;
  const weekOf = (day: string) => Math.floor((calendarDaysBetween(sundayOf(earlier), day) + DAYS_BEFORE) / 7);
  return {
    weeks: weekOf(maxDate) + 1,
    selectedWeek: weekOf(selected),
    sundayOfWeek: (week: number) => addCalendarDays(sundayOf(earlier), week * 7 - DAYS_BEFORE),
  };
}
