import { getMarketplaceCapabilities, type Market, MARKET_HEADER, MARKETS } from '@korvanta/marketplace';

import { BackendError, classifyFetchError } from './errors';
import { headerValue } from './headers';
import { isCatalogPath, normalizeCatalogResponse } from './marketplace/catalog';
import { isPlainRecord } from './records';
import { requestPath } from './requestUrl';
import type { ApiRequestContext, ApiResponse, HeaderMap } from './types';

/** The market that a request names, when there is such a market. */
export function marketOf(headers: HeaderMap | undefined): Market | undefined {
  const code = headerValue(headers, MARKET_HEADER);
  return MARKETS.find((market) => market === code);
}

const EXCERPT_LENGTH = 200;

async function failureOf(reply: Response): Promise<Error> {
  const excerpt = (await reply.text()).slice(0, EXCERPT_LENGTH);
  const message = `HTTP ${reply.status}: ${reply.statusText}${excerpt && ` - ${excerpt}`}`;
  return classifyFetchError(new Error(message), reply.status);
}

/** Prices of another market would be shown as this market's, so such a catalog is refused. */
function requireCatalogOf(market: Market, data: unknown): void {
  const { is_default, currency, marketplace_id } = getMarketplaceCapabilities(market);
  if (is_default) return;
  if (isPlainRecord(data) && data.currency === currency && data.marketplace_id === marketplace_id) return;
  throw new BackendError(`Backend did not return the requested ${market} catalog`, 502);
}

/** The reply to a change may be empty. An empty reply to a read has been cut off. */
async function readJson(reply: Response, { config }: ApiRequestContext): Promise<unknown> {
  if ((config.method ?? 'GET') === 'GET') return reply.json();
  const text = await reply.text();
  return text.trim() === '' ? undefined : JSON.parse(text);
}

/** Reads a reply. Fails for an unsuccessful one, and for a catalog that is not the requested market's. */
export async function readReply(reply: Response, context: ApiRequestContext): Promise<ApiResponse> {
  if (!reply.ok) throw await failureOf(reply);

  const type = reply.headers.get('content-type')?.toLowerCase() ?? '';
  // No endpoint answers with HTML. A misrouted gateway does, with the status of a success.
  if (type.includes('text/html')) throw new BackendError('The gateway answered with a web page', 502);
  let data: unknown = type.includes('application/json') ? await readJson(reply, context) : await reply.text();

  const path = requestPath(context);
  if (isCatalogPath(path) || path === '/user/savings') {
    const market = marketOf(context.config.headers);
    if (market) requireCatalogOf(market, data);
    data = normalizeCatalogResponse(data);
  }

  const headers: HeaderMap = {};
  reply.headers.forEach((value, name) => (headers[name.toLowerCase()] = value));
  return { data, status: reply.status, statusText: reply.statusText, headers };
}
