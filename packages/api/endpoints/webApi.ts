import { WEB_API_BASE_URL } from '@korvanta/constants';
import { getSelectedMarket, type Market, MARKET_HEADER, marketplaceHeaders } from '@korvanta/marketplace';
import type { ProductDeal } from '@korvanta/utils';
import { asText } from '@korvanta/utils/texts';

import type { ApiClient } from '../client';
import { headerValue } from '../headers';
import { LONGEST_WAIT_MS, TransferGuard } from '../TransferGuard';

/** The market that the client is set to, else the selected one. */
function marketplaceHeader(client: ApiClient): Record<string, string> {
  const configured = headerValue(client.getConfig().headers, MARKET_HEADER) as Market | undefined;
  return marketplaceHeaders(configured ?? getSelectedMarket());
}

/** The web API is another service than the deal backend, so the client's retries and fallback don't apply. */
async function postToWebApi<Answer>(client: ApiClient, path: string, body: object): Promise<Answer> {
  const guard = new TransferGuard(LONGEST_WAIT_MS);
  const transfer = async () => {
    const reply = await fetch(`${WEB_API_BASE_URL}${path}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', ...marketplaceHeader(client) },
      body: JSON.stringify(body),
      signal: guard.signal,
    });
    if (!reply.ok) throw new Error(`HTTP ${reply.status}: ${reply.statusText}`);
    return (await reply.json()) as Answer;
  };
  try {
    return await guard.race(transfer());
  } catch (error) {
    // A `TypeError` here is a lost connection. Passed on as it is, it would count as an answer that cannot be read.
    throw error instanceof TypeError ? new Error(error.message, { cause: error }) : error;
  } finally {
    guard.release();
  }
}

export interface PromoCheck {
  valid: boolean;
  last_verified_time?: string;
}

export const promoEndpoints = {
  getCounts: (client: ApiClient) => (): Promise<unknown> =>
    client.get('/deals/promo-codes/counts', {}, { retries: 2 }),

  /** Asks whether a promo code still works. */
  verify:
    (client: ApiClient) =>
    async (asin: string, code: string, merchantId?: string | null): Promise<PromoCheck> => {
      const answer = await postToWebApi<{ [field: string]: unknown } | null>(client, '/api/verify-promo', {
        asin,
        code,
        ...(merchantId && merchantId !== 'null' && { merchant_id: merchantId }),
      });
      return {
        valid: Boolean(answer && 'valid' in answer ? answer.valid : answer?.status),
        last_verified_time: asText(answer?.last_verified_time),
      };
    },
};

export interface DealReportRequest {
  deal: ProductDeal;
  userEmail?: string | null;
  source: string;
  reportKind?: string;
  reasons?: string[];
}

export const reportEndpoints = {
  reportDeal:
    (client: ApiClient) =>
    (report: DealReportRequest): Promise<unknown> =>
      postToWebApi(client, '/api/report-deal', report),
};

export interface DealVisitData {
  /** ISO time. */
  installTime: string | null;
  nativeApplicationVersion: string | null;
  nativeBuildVersion: string | null;
  iosApplicationReleaseType: string;
  uniqueId: string | null;
}

export interface DealVisitRequest {
  /** The associate tag of the link that was opened; may be empty. */
  tag: string;
  visitData: DealVisitData | null;
  deal: { asin: string; merchantId?: string; platform: 'amazon' | 'walmart' };
}

export const visitEndpoints = {
  /** Goes out while the shopper leaves, so it must outlive the page. */
  add:
    (_client: ApiClient) =>
    async (visit: DealVisitRequest): Promise<void> => {
      const reply = await fetch(`${WEB_API_BASE_URL}/api/deal/add-visit`, {
        method: 'POST',
        body: JSON.stringify(visit),
        keepalive: true,
      });
      if (!reply.ok) throw new Error(`Failed to track ${visit.deal.platform} link click`);
    },
};
