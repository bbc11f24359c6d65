import { isPlainRecord } from '../records';
import { parseRequestUrl, requestPath } from '../requestUrl';
import type { ApiResponseContext, ResponseInterceptor } from '../types';

/*
 * How the backend served the latest lists, kept for analytics and for the search screen. There is one of each
 * memory per process; the last reply to arrive wins.
 */

const isDealList = ({ request }: ApiResponseContext) => requestPath(request) === '/deals';
const headerOf = ({ response }: ApiResponseContext, name: string) => response.headers[name] || null;
const queryOf = ({ request }: ApiResponseContext) => parseRequestUrl(request.url).searchParams;
const queryKey = (query: string) => query.trim().toLowerCase();

/** A memory of one header of the latest deal list; a list without the header clears it. */
function rememberHeader(name: string) {
  let latest: string | null = null;
  const createInterceptor = (): ResponseInterceptor => (context) => {
    if (isDealList(context)) latest = context.response.headers[name] ?? null;
    return context;
  };
  return { createInterceptor, getLatest: () => latest };
}

const searchVariant = rememberHeader('x-search-variant');
export const createSearchVariantInterceptor = searchVariant.createInterceptor;
export const getLastSearchVariant = (): string => searchVariant.getLatest() ?? 'default';

const feedSlateId = rememberHeader('x-feed-slate-id');
export const createFeedSlateIdInterceptor = feedSlateId.createInterceptor;
export const getLastFeedSlateId = feedSlateId.getLatest;

let lastSearch: { searchId: string; query: string } | null = null;

export const createSearchIdInterceptor = (): ResponseInterceptor => (context) => {
  const searchId = headerOf(context, 'x-search-id');
  const query = isDealList(context) && queryOf(context).get('query');
  if (searchId && query) lastSearch = { searchId, query: queryKey(query) };
  return context;
};

/** The id of the latest search; with a query only when that search was for it. */
export function getLastSearchId(query?: string): string | null {
  if (!lastSearch) return null;
  return query === undefined || queryKey(query) === lastSearch.query ? lastSearch.searchId : null;
}

export interface SearchCorrection {
  correctedQuery: string;
  mode: 'auto' | 'suggest';
}

const MAX_CORRECTIONS = 50;
const corrections = new Map<string, SearchCorrection | null>();

function readCorrection(context: ApiResponseContext): SearchCorrection | null {
  const corrected = headerOf(context, 'x-search-corrected-query');
  const mode = headerOf(context, 'x-search-correction-mode');
  if (!corrected || (mode !== 'auto' && mode !== 'suggest')) return null;
  try {
    return { correctedQuery: decodeURIComponent(corrected), mode };
  } catch {
    // The deals of the reply are good all the same.
    return null;
  }
}

export const createSearchCorrectionInterceptor = (): ResponseInterceptor => (context) => {
  if (!isDealList(context)) return context;
  const query = queryOf(context);
  const search = query.get('searchQuery') || query.get('query');
  if (!search || !['1', null].includes(query.get('page'))) return context;

  const key = queryKey(search);
  corrections.delete(key);
  corrections.set(key, readCorrection(context));
  if (corrections.size > MAX_CORRECTIONS) corrections.delete(corrections.keys().next().value!);
  return context;
};

export const getLastSearchCorrection = (query: string): SearchCorrection | null =>
  corrections.get(queryKey(query)) ?? null;

/** Writes into every deal of a list how that list was served: others arrive before the shopper presses one. */
const signDeals = (path: string, header: string, signal: string) => (): ResponseInterceptor => (context) => {
  const value = headerOf(context, header);
  const { data } = context.response;
  if (!value || requestPath(context.request) !== path) return context;
  const deals = isPlainRecord(data) ? data.deals : data;
  for (const deal of Array.isArray(deals) ? deals : []) {
    if (!isPlainRecord(deal)) continue;
    const signals = isPlainRecord(deal.ranking_signals) ? deal.ranking_signals : {};
    deal.ranking_signals = { ...signals, [signal]: value };
  }
  return context;
};

/** From which run of similar deals they came. */
export const createSimilarIdInterceptor = signDeals('/deals/similar', 'x-similar-id', 'similar_id');
/** Whether the list was ranked once more for this shopper. */
export const createRerankStatusInterceptor = signDeals('/deals', 'x-rerank-status', 'rerank_status');
