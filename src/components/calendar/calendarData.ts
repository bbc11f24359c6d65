import { useQueries, useQuery, type UseQueryResult } from '@tanstack/react-query';

import { useSelectedMarket } from '@/hooks/useMarketplace';
import { calendarBlogQuery, calendarFoodQuery, calendarRankingsQuery } from '@/lib/calendar/calendarQueries';
import { queryClient } from '@/lib/queryClient';
import { loadCalendarEvents } from '@/stores/calendar-event-store';
import type { FoodCalendarDeal } from '@korvanta/api';
import { calendarDateKey, calendarHorizon, getCalendarMonth } from '@korvanta/calendar/dates';
import { getSelectedMarket } from '@korvanta/marketplace';

/** From this month on all that can be chosen, so that the search finds what is not shown yet. */
const daysAhead = (today: string): [from: string, to: string] => [
  getCalendarMonth(today).days[0]!,
  calendarHorizon(today),
];

const asOne = (answers: UseQueryResult<{ deals?: FoodCalendarDeal[] }>[]) => ({
  deals: answers.some(({ data }) => data) ? answers.flatMap(({ data }) => data?.deals ?? []) : undefined,
  isPending: answers.some(({ isPending }) => isPending),
  isError: answers.some(({ isError }) => isError),
  refetch: () => Promise.all(answers.map(({ refetch }) => refetch())),
});

/** A past month comes by itself, in whole weeks: around its end, the days of the next one have their deals, too. */
export function useCalendarContent(selected: string, today: string) {
  const market = useSelectedMarket();
  const ahead = daysAhead(today);
  const { days } = getCalendarMonth(selected);
  const queries = [calendarFoodQuery(market, ...ahead)];
  if (days[0]! < ahead[0]) queries.unshift(calendarFoodQuery(market, days[0]!, days.at(-1)!));
  return { blog: useQuery(calendarBlogQuery(market)), food: useQueries({ queries, combine: asOne }) };
}

export function useNativeCalendarRankings(from: string, to: string) {
  const { data, isPending } = useQuery(calendarRankingsQuery(useSelectedMarket(), from, to));
  return { rankings: data?.rankings ?? {}, isLoading: isPending };
}

/** Asks for all that the calendar needs when it opens on today. */
export function warmCalendar(): void {
  const market = getSelectedMarket();
  const today = calendarDateKey(new Date());
  const { from, to } = getCalendarMonth(today);
  void queryClient.prefetchQuery(calendarBlogQuery(market));
  void queryClient.prefetchQuery(calendarFoodQuery(market, ...daysAhead(today)));
  void queryClient.prefetchQuery(calendarRankingsQuery(market, from, to));
  void loadCalendarEvents();
}
