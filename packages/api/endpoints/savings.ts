import type { ApiClient } from '../client';
import type { ApiRequestOptions } from '../types';

export interface SavingsPurchase {
  event_id: string;
  title: string;
  savings_amount: number;
  currency: string;
  category?: string | null;
}

export interface SavingsSummary {
  total_savings: number;
  currency: string;
  year: number;
  yearly_savings: number;
  yearly_percentile?: number | null;
  monthly_percentile?: number | null;
  /** Twelve amounts. */
  monthly_savings: number[];
  purchase_count: number;
  yearly_purchase_count: number;
  purchases?: SavingsPurchase[];
}

export const userSavingsEndpoints = {
  get:
    (client: ApiClient) =>
    ({ params, ...options }: ApiRequestOptions = {}): Promise<SavingsSummary> =>
      client.get('/user/savings', params, { skipFallback: true, ...options }),
};
