import type { ProductDeal } from './deals/productDeal';
import { forgetWithShopper } from './forgetting';
import { makeRoom } from './makeRoom';
import { randomUuid } from './randomUuid';
import { withoutUnset } from './withoutUnset';

const LIFE_MS = 30 * 60_000;
const TRIMMED_TO = 50;
const LONGEST_QUERY = 200;

/** The search suggestion that a search came from. */
export interface SuggestionAttribution {
  suggestion_session_id?: string;
  suggestion_prefix?: string;
  suggestion_served_rank?: number;
  suggestion_type?: string;
  suggestion_variant?: string;
  suggestion_model_version?: string;
  suggestion_experiment_variant?: string;
  suggestion_reranker_eligible?: boolean;
}

interface SearchSession {
  searchId: string;
  query: string;
  startedAt: number;
  searchVariant?: string;
  resultCount?: number;
  /** Such as "organic" or "suggestion_click". */
  triggerReason?: string;
  suggestionAttribution?: SuggestionAttribution;
}

interface SearchClickMarker {
  searchId: string;
  query: string;
  clickedAt: number;
  dealHash?: string;
  position?: number;
  searchVariant?: string;
  suggestionAttribution?: SuggestionAttribution;
}

type SearchedDeal = Pick<ProductDeal, 'asin' | 'deal_hash' | 'ranking_signals'>;
type EventProperties = Record<string, unknown>;

/*
 * What this process remembers of recent searches and of clicks on their results, so that later events can say
 * which search led to them.
 */
const sessions = new Map<string, SearchSession>();
const clicks = new Map<string, SearchClickMarker>();
let currentSearchId: string | null = null;

forgetWithShopper(() => {
  sessions.clear();
  clicks.clear();
  currentSearchId = null;
});

const isLive = (since: number): boolean => Date.now() - since <= LIFE_MS;

const validPosition = (position: number | undefined): number | undefined =>
  position !== undefined && Number.isFinite(position) && position > 0 ? position : undefined;

function liveSession(searchId: string | null | undefined): SearchSession | undefined {
  const session = searchId ? sessions.get(searchId) : undefined;
  return session && isLive(session.startedAt) ? session : undefined;
}

/** Remembers a search and makes it the current one; returns its id. */
export function startSearchSession(search: {
  query: string;
  searchId?: string | null;
  searchVariant?: string | null;
  resultCount?: number;
  triggerReason?: string | null;
  suggestionAttribution?: SuggestionAttribution;
}): string {
  const searchId = search.searchId || randomUuid();
  const attribution = search.suggestionAttribution;
  makeRoom(sessions, TRIMMED_TO, (session) => !isLive(session.startedAt));
  sessions.set(searchId, {
    searchId,
    query: search.query.trim().toLowerCase().slice(0, LONGEST_QUERY),
    startedAt: Date.now(),
    searchVariant: search.searchVariant || undefined,
    resultCount: search.resultCount,
    triggerReason: search.triggerReason || undefined,
    suggestionAttribution: attribution?.suggestion_session_id ? { ...attribution } : undefined,
  });
  currentSearchId = searchId;
  return searchId;
}

export const getCurrentSearchId = (): string | null => liveSession(currentSearchId)?.searchId ?? null;

/** Ends the current search. Clicks on its results are still attributed to it. */
export function clearSearchSession(): void {
  currentSearchId = null;
}

/** The search that served a list of deals, as the backend names it. */
export const getDealsSearchId = (deals?: readonly SearchedDeal[] | null): string | null =>
  deals?.map((deal) => deal.ranking_signals?.search_id).find(Boolean) ?? null;

/** Whether an event happened on, or on the way from, a page of search results. */
export const isSearchAttributionSource = (source?: string | null, path?: readonly string[] | null): boolean =>
  [source, ...(path ?? [])].some((name) => name?.toLowerCase().includes('search'));

/** The place, from 1, of the deal that follows these samples. */
export const getSearchResultPosition = (samplesBefore: unknown): number | undefined =>
  Array.isArray(samplesBefore) ? samplesBefore.length + 1 : undefined;

/** What an event says of the search that served the deal it is about. */
export function getSearchSessionAnalytics(event: {
  source?: string | null;
  sourcePathBreakdown?: readonly string[] | null;
  resultPosition?: number;
  searchId?: string | null;
}): EventProperties {
  if (!isSearchAttributionSource(event.source, event.sourcePathBreakdown)) return {};
  const session = liveSession(event.searchId);
  if (!session) return {};
  return withoutUnset({
    search_id: session.searchId,
    search_query: session.query,
    ms_since_search: Date.now() - session.startedAt,
    search_variant: session.searchVariant,
    ...session.suggestionAttribution,
    search_result_position: validPosition(event.resultPosition),
  });
}

/** Remembers that a search led to this deal, for when the shopper gets it. */
export function markSearchResultClick(click: {
  asin: string | null | undefined;
  searchId?: string | null;
  dealHash?: string | null;
  position?: number;
}): void {
  const session = liveSession(click.searchId);
  if (!session || !click.asin) return;
  makeRoom(clicks, TRIMMED_TO, (marker) => !isLive(marker.clickedAt));
  clicks.set(click.asin, {
    searchId: session.searchId,
    query: session.query,
    clickedAt: Date.now(),
    dealHash: click.dealHash || undefined,
    position: validPosition(click.position),
    searchVariant: session.searchVariant,
    suggestionAttribution: session.suggestionAttribution && { ...session.suggestionAttribution },
  });
}

/** What an event says of the search that led to this deal. */
export function getSearchClickAnalytics(asin?: string | null): EventProperties {
  const marker = asin ? clicks.get(asin) : undefined;
  if (!marker || !isLive(marker.clickedAt)) return {};
  return withoutUnset({
    search_id: marker.searchId,
    search_query: marker.query,
    ms_since_search_click: Date.now() - marker.clickedAt,
    search_variant: marker.searchVariant,
    ...marker.suggestionAttribution,
    search_result_position: marker.position,
  });
}
