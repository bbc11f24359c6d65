import { useQuery } from '@tanstack/react-query';

import { useSelectedMarket } from '@/hooks/useMarketplace';
import { calendarBlogQuery, calendarFoodQuery, calendarRankingsQuery } from '@/lib/calendar/calendarQueries';
import { queryClient } from '@/lib/queryClient';
import { loadCalendarEvents } from '@/stores/calendar-event-store';
import { calendarDateKey, getCalendarMonth } from '@korvanta/calendar/dates';
import { getSelectedMarket } from '@korvanta/marketplace';

/** The days are a month's whole weeks: around its end, the days of the other month have their deals, too. */
export function useCalendarContent(days: string[]) {
  const market = useSelectedMarket();
  return { blog: useQuery(calendarBlogQuery(market)), food: useQuery(calendarFoodQuery(market, days)) };
}

export function useNativeCalendarRankings(from: string, to: string) {
  const { data, isPending } = useQuery(calendarRankingsQuery(useSelectedMarket(), from, to));
  return { rankings: data?.rankings ?? {}, isLoading: isPending };
}

/** Asks for all that the calendar needs when it opens on today. */
export function warmCalendar(): void {
  const market = getSelectedMarket();
  const { from, to, days } = getCalendarMonth(calendarDateKey(new Date()));
  void queryClient.prefetchQuery(calendarBlogQuery(market));
  void queryClient.prefetchQuery(calendarFoodQuery(market, days));
  void queryClient.prefetchQuery(calendarRankingsQuery(market, from, to));
  void loadCalendarEvents();
}
