import type { ApiClient } from '../client';
import type { ApiRequestOptions } from '../types';

export interface SavingsPurchase {
  event_id: string;
  deal_hash?: string;
  title?: string | null;
  savings_amount: number;
  currency?: string;
  occurred_at?: string;
  category?: string | null;
}

/** Amounts are in whole units of the currency, and are shown as they come. */
export interface UserSavingsResponse {
  total_savings: number;
  purchase_count?: number;
  currency?: string;
  marketplace_id?: string;
  /** In UTC. Without it the record covers all time. */
  year?: number | null;
  yearly_savings?: number;
  yearly_purchase_count?: number;
  /** Twelve amounts, from January. */
  monthly_savings?: number[];
  /** The share of savers who saved less, from 0 to 100. */
  yearly_percentile?: number | null;
  monthly_percentile?: number | null;
  /** The newest first. */
  purchases?: SavingsPurchase[];
}

export const userSavingsEndpoints = {
  get:
    (client: ApiClient) =>
    ({ params, ...options }: ApiRequestOptions = {}): Promise<UserSavingsResponse> =>
      client.get('/user/savings', params, { skipFallback: true, ...options }),
};
