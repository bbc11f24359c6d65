import { queryOptions } from '@tanstack/react-query';

import { api } from '@korvanta/api';
import type { Market } from '@korvanta/marketplace';

const OPTIONS = {
  staleTime: 60_000,
  gcTime: 300_000,
  refetchOnWindowFocus: false,
  // Offline a request has to fail: a paused one would keep a day's deals waiting for their order.
  networkMode: 'always',
} as const;

export const calendarBlogQuery = (market: Market) =>
  queryOptions({
    queryKey: ['native-calendar', market, 'blog'],
    queryFn: () => api.blog.list({ page: 1, limit: 200 }),
    ...OPTIONS,
  });

export const calendarFoodQuery = (market: Market, from: string, to: string) =>
  queryOptions({
    queryKey: ['native-calendar', market, 'food', from, to],
    queryFn: () => api.foodDeals.calendar({ from, to }),
    ...OPTIONS,
  });

export const calendarRankingsQuery = (market: Market, from: string, to: string) =>
  queryOptions({
    queryKey: ['native-calendar', market, 'rankings', from, to],
    queryFn: () => api.calendar.rankings({ from, to }),
    ...OPTIONS,
  });
