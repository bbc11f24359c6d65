import type { ApiClient } from '../client';
import type { ApiRequestOptions, QueryParams } from '../types';
import { type DealsByKey, transformBulkDeals } from './rawDealLists';

interface HistoryRequest {
  /** Asks for the deals along with the entries. */
  hydrate?: boolean;
  limit?: number;
  /** Time and hash of the last entry received; wins over `offset`. */
  before?: string;
  beforeHash?: string;
  offset?: number;
}

export interface HistoryAnswer {
  /** Newest first. */
  items: { deal_hash: string; at: string }[];
  deals?: DealsByKey;
}

function historyQuery({ hydrate, limit, before, beforeHash, offset }: HistoryRequest): QueryParams {
  return {
    hydrate: hydrate ? 'true' : undefined,
    limit,
    ...(before ? { before, before_hash: beforeHash || undefined } : { offset }),
  };
}

const readHistory =
  (path: string) =>
  (client: ApiClient) =>
  async (request: HistoryRequest = {}, options?: ApiRequestOptions): Promise<HistoryAnswer> => {
    const { deals, ...answer } = await client.get<HistoryAnswer>(path, historyQuery(request), options);
    return deals ? { ...answer, deals: transformBulkDeals(deals) } : answer;
  };

export const userHistoryEndpoints = {
  recentlyViewed: readHistory('/user/recently-viewed'),
  skippedDeals: readHistory('/user/skipped-deals'),
};
