import type { DealInteraction } from '@korvanta/utils/deals/dealInteraction';

import type { ApiClient } from '../client';
import type { ApiRequestOptions } from '../types';

export type { DealInteraction };

export interface SeenDealImpression {
  deal_hash: string;
  asin?: string;
  /** ISO time. */
  seen_at: string;
  visible_ms: number;
}

interface SeenDealsBatch {
  source: string;
  /** At most 100. */
  items: SeenDealImpression[];
}

interface SearchSeenDepthBatch {
  /** At most 50. */
  items: { search_id: string; max_seen_rank: number }[];
}

export interface AttributionRegisterRequest {
  device_id: string;
  platform: string;
  media_source?: string;
  campaign?: string;
  posthog_user_id?: string;
  user_id?: string;
  appsflyer_id?: string;
  install_time?: string;
}

export interface DeviceAdIdsPayload {
  device_id: string;
  platform: string;
  tracking_granted: boolean;
  /** This and what follows only with the shopper's permission to be tracked. */
  madid?: string;
  anon_id?: string;
  advertiser_tracking_enabled?: boolean;
  extinfo?: unknown[];
  posthog_distinct_id?: string;
  posthog_anon_id?: string;
}

export const dealImpressionsEndpoints = {
  markSeen:
    (client: ApiClient) =>
    (batch: SeenDealsBatch, options?: ApiRequestOptions): Promise<unknown> =>
      client.post('/deal-impressions/seen', batch, options),

  recordSearchDepth:
    (client: ApiClient) =>
    (batch: SearchSeenDepthBatch, options?: ApiRequestOptions): Promise<unknown> =>
      client.post('/deal-impressions/search-depth', batch, options),
};

export const dealInteractionsEndpoints = {
  record:
    (client: ApiClient) =>
    (interaction: DealInteraction, options?: ApiRequestOptions): Promise<{ accepted?: boolean }> =>
      client.post('/deal-interactions', interaction, options),
};

export const attributionEndpoints = {
  register:
    (client: ApiClient) =>
    (request: AttributionRegisterRequest): Promise<{ tag?: string | null; source?: string | null }> =>
      client.post('/attribution/register', request, { skipFallback: true }),

  registerAdIds:
    (client: ApiClient) =>
    (payload: DeviceAdIdsPayload): Promise<unknown> =>
      client.post('/attribution/ad-ids', payload, { skipFallback: true }),
};
