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

const rerankStatus = rememberHeader('x-rerank-status');
export const createRerankStatusInterceptor = rerankStatus.createInterceptor;
export const getLastRerankStatus = rerankStatus.getLatest;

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

/** Writes into every deal of the reply from which run of similar deals it came. */
export const createSimilarIdInterceptor = (): ResponseInterceptor => (context) => {
  const similarId = headerOf(context, 'x-similar-id');
  const { data } = context.response;
  if (similarId && requestPath(context.request) === '/deals/similar' && Array.isArray(data)) {
    for (const deal of data) {
      if (!isPlainRecord(deal)) continue;
      const signals = isPlainRecord(deal.ranking_signals) ? deal.ranking_signals : {};
      deal.ranking_signals = { ...signals, similar_id: similarId };
    }
  }
  return context;
};
