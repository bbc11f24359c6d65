import type { CollectionItems } from '@korvanta/api';
import { fetchCollectionItems } from '@korvanta/collections/catalog';
import { getSelectedMarket, type Market } from '@korvanta/marketplace';

export const TOP_PICKS_SLUG = 'top_50';
export const TOP_PICKS_CACHE_TTL_MS = 5 * 60_000;

export interface TopPicksSourceEntry {
  response: CollectionItems;
  storedAt: number;
}

/** Today's top picks of the selected market, kept for a while. A forced call, too, joins a running request. */
export function createTopPicksSource({
  fetchItems = fetchCollectionItems,
  now = Date.now,
  ttlMs = TOP_PICKS_CACHE_TTL_MS,
} = {}) {
  const entries = new Map<Market, TopPicksSourceEntry>();
  const running = new Map<Market, Promise<TopPicksSourceEntry>>();

  async function load(marketplace: Market) {
    const response = await fetchItems(TOP_PICKS_SLUG, { limit: 50, marketplace });
    const entry = { response, storedAt: now() };
    entries.set(marketplace, entry);
    return entry;
  }

  const isFresh = ({ storedAt }: TopPicksSourceEntry) => now() - storedAt < ttlMs;

  return {
    isFresh,
    /** The last answer for the selected market, however old it is. */
    getKept: () => entries.get(getSelectedMarket()),
    async get({ forceRefresh = false } = {}): Promise<TopPicksSourceEntry> {
      const market = getSelectedMarket();
      const kept = entries.get(market);
      const joined = running.get(market);
      if (joined) return joined;
      if (kept && !forceRefresh && isFresh(kept)) return kept;
      const request = load(market).finally(() => running.delete(market));
      running.set(market, request);
      return request;
    },
  };
}

export const topPicksSource = createTopPicksSource();
