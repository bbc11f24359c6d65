import { filledText } from '@korvanta/utils/texts';

import type { ApiClient } from '../client';
import { isPlainRecord } from '../records';
import type { QueryParams } from '../types';

export interface FoodCalendarDeal {
  deal_hash: string;
  deal_date: string;
  end_date: string;
  title: string;
  restaurant: string;
  image_url?: string | null;
}

const isFoodDeal = (entry: unknown): entry is FoodCalendarDeal =>
  isPlainRecord(entry) && !!filledText(entry.deal_hash);

export interface CalendarRankings {
  /** By day. */
  rankings?: Record<string, { scores?: Record<string, number> }>;
}

export const foodDealEndpoints = {
  calendar:
    (client: ApiClient) =>
    async (query: QueryParams): Promise<{ deals?: FoodCalendarDeal[] }> => {
      const answer = await client.get<{ deals?: FoodCalendarDeal[] }>('/food-deals/calendar', query);
      return Array.isArray(answer?.deals) ? { ...answer, deals: answer.deals.filter(isFoodDeal) } : answer;
    },
};

const ONCE = { retries: 1, skipFallback: true };

export const calendarEndpoints = {
  getOrder:
    (client: ApiClient) =>
    (query: QueryParams, ingestToken: string): Promise<unknown> =>
      client.get(
        '/admin/calendar/order',
        { ...query },
        { ...ONCE, cache: 'no-store', headers: { 'X-Ingest-Token': ingestToken } },
      ),

  setOrder:
    (client: ApiClient) =>
    (order: unknown, ingestToken: string): Promise<unknown> =>
      client.post('/admin/calendar/order', order, {
        ...ONCE,
        headers: { 'X-Ingest-Token': ingestToken },
      }),

  rankings:
    (client: ApiClient) =>
    (query: QueryParams): Promise<CalendarRankings> =>
      client.get('/calendar/rankings', { ...query }, { ...ONCE, cache: 'no-store', silent: true }),
};
