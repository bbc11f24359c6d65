import { useLocale, useTranslations } from 'use-intl';

import { formatCalendarDay } from '@korvanta/calendar/dates';

export const CALENDAR_TYPE_LABELS = {
  food: 'foodShort',
  shopping: 'shoppingShort',
  endingSoon: 'endingSoonFilter',
} as const;

export const CALENDAR_DURATION_LABELS = {
  any: 'durationAny',
  oneDay: 'durationOneDay',
  fewDays: 'durationFewDays',
  week: 'durationWeek',
} as const;

export const CALENDAR_SORT_LABELS = {
  recommended: 'sortRecommended',
  endingSoonest: 'sortEndingSoonest',
  newest: 'sortNewest',
  az: 'sortAz',
} as const;

export const useCalendarTexts = () => useTranslations('components.pages.blog.calendar.redesign');

/** Writes a day in the language that is shown. */
export function useDayFormat() {
  const locale = useLocale();
  return (day: string, format: Parameters<typeof formatCalendarDay>[1]) =>
    formatCalendarDay(day, format, locale);
}
