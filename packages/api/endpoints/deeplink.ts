import { MARKET_HEADER } from '@korvanta/marketplace';
import type { ProductDeal } from '@korvanta/utils';
import { getAffiliateMarket } from '@korvanta/utils/deals/affiliateMarket';

import type { ApiClient } from '../client';
import { hasHeader } from '../headers';
import type { ApiRequestOptions, QueryParams } from '../types';

export type DeeplinkPlatformOS = 'ios' | 'android' | 'web';

export const toDeeplinkPlatformOS = (os: unknown): DeeplinkPlatformOS =>
  os === 'ios' || os === 'android' ? os : 'web';

export interface DeeplinkGenerateRequest {
  /** With `asin` and `platform` set to what its retailer knows it by. */
  deal: ProductDeal;
  platform_os: DeeplinkPlatformOS;
  campaign_tracking_id?: string;
  collection_slug?: string;
  posthog_user_id?: string;
  device_info?: unknown;
  device_id?: string;
  user_id?: string;
  source_path_breakdown?: string[];
  pessimistic_discounted_price?: number;
  record_visit?: boolean;
}

export interface DealDeeplink {
  https_url: string;
  /** What the retailer's app opens. */
  app_url: string;
  /** The associate tag that the link carries; may be empty. */
  tracking_id: string;
}

export const deeplinkEndpoints = {
  /** The affiliate link of a deal, made in the market that the deal belongs to. */
  generate:
    (client: ApiClient) =>
    async (request: DeeplinkGenerateRequest, options: ApiRequestOptions = {}): Promise<DealDeeplink> => {
      const isMarketNamed = options.marketplace || hasHeader(options.headers, MARKET_HEADER);
      const marketplace = isMarketNamed ? options.marketplace : getAffiliateMarket(request.deal);
      return client.post('/deeplink/generate', request, { ...options, marketplace });
    },

  recordWalmartVisit:
    (client: ApiClient) =>
    ({ asin }: { asin: string }): Promise<unknown> =>
      client.post(`/deeplink/walmart-visit?asin=${encodeURIComponent(asin)}`),

  getAdsShortLink:
    (client: ApiClient) =>
    (query: QueryParams): Promise<unknown> =>
      client.get('/deeplink/ads-shortlink', query, { timeout: 10_000, retries: 1, skipFallback: true }),

  /** The address that leads a browser on to the retailer. Sends nothing. */
  getRedirectUrl:
    (client: ApiClient) =>
    (query: QueryParams): string =>
      client.url('/deeplink/redirect', query),
};
