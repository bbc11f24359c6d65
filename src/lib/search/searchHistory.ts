import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { legacyStore } from '@/lib/platform/legacyStore';
import { STORAGE_KEYS_SEARCH } from '@korvanta/constants';
import { MAX_RECENT_SEARCHES } from '@korvanta/constants/search';
import { getSelectedMarket, type Market } from '@korvanta/marketplace';
import { isRecord } from '@korvanta/utils/isRecord';

export interface SearchHistoryEntry {
  query: string;
  timestamp: number;
}

const LOG = { context: LOG_CONTEXTS.CACHE };

const keyOf = (market: Market) =>
  market === 'US' ? STORAGE_KEYS_SEARCH.HISTORY : `${STORAGE_KEYS_SEARCH.HISTORY}:${market}`;

const lastTurns = new Map<Market, Promise<unknown>>();

/** Two changes at once would each write back a list without the other. Never fails. */
function inTurn<Result>(market: Market, failure: string, work: (key: string) => Promise<Result>) {
  const turn = (lastTurns.get(market) ?? Promise.resolve())
    .then(() => work(keyOf(market)))
    .catch((error): undefined => void logger.error(LOG, failure, error));
  lastTurns.set(market, turn);
  return turn;
}

const isEntry = (value: unknown): value is SearchHistoryEntry =>
  isRecord(value) && typeof value.query === 'string' && value.query !== '';

/** What is damaged counts as nothing. */
async function readEntries(key: string): Promise<SearchHistoryEntry[]> {
  const text = await legacyStore.getItem(key);
  try {
    return (JSON.parse(text ?? '[]') as unknown[]).filter(isEntry);
  } catch {
    logger.error(LOG, 'Failed to get search history:', 'the stored value is no list');
    return [];
  }
}

/** Newest first. */
export async function getSearchHistory(market = getSelectedMarket()): Promise<string[]> {
  const entries = await inTurn(market, 'Failed to get search history:', readEntries);
  return (entries ?? []).map(({ query }) => query);
}

export const addToSearchHistory = (text: string, market = getSelectedMarket()): Promise<void> =>
  inTurn(market, 'Failed to add to search history:', async (key) => {
    const query = text.trim();
    if (!query) return;
    const others = (await readEntries(key)).filter((entry) => entry.query !== query);
    const entries = [{ query, timestamp: Date.now() }, ...others].slice(0, MAX_RECENT_SEARCHES);
    await legacyStore.setItem(key, JSON.stringify(entries));
  });

export const removeFromSearchHistory = (query: string, market = getSelectedMarket()): Promise<void> =>
  inTurn(market, 'Failed to remove from search history:', async (key) => {
    const entries = await readEntries(key);
    const others = entries.filter((entry) => entry.query !== query);
    if (others.length < entries.length) await legacyStore.setItem(key, JSON.stringify(others));
  });

export const clearSearchHistory = (market = getSelectedMarket()): Promise<void> =>
  inTurn(market, 'Failed to clear search history:', (key) => legacyStore.removeItem(key));
