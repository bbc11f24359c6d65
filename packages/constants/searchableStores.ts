import { MIN_SEARCH_QUERY_LENGTH } from './search';

/** The retailers that a query can name. A store's page is "/" and its key. */
export const SEARCHABLE_STORES = [
  { key: 'amazon', label: 'Amazon', color: '#FF9900', aliases: ['amazon'] },
  { key: 'walmart', label: 'Walmart', color: '#0071CE', aliases: ['walmart'] },
  { key: 'bestbuy', label: 'Best Buy', color: '#0046BE', aliases: ['bestbuy', 'best buy'] },
  { key: 'ebay', label: 'eBay', color: '#E53238', aliases: ['ebay', 'e bay'] },
] as const;

export type SearchableStore = (typeof SEARCHABLE_STORES)[number];

export const normalizeSearchQuery = (text: string): string => text.trim().toLowerCase().replace(/\s+/g, ' ');

/** The stores whose name begins with the query. `stores` are the keys of those that the shopper may see. */
export function matchStores(query: string, stores: readonly string[]): SearchableStore[] {
  const start = normalizeSearchQuery(query);
  if (start.length < MIN_SEARCH_QUERY_LENGTH) return [];
  return SEARCHABLE_STORES.filter(
    ({ key, aliases }) => stores.includes(key) && aliases.some((alias) => alias.startsWith(start)),
  );
}

/**
 * The store whose name is exactly the query. The name of a store that is closed to the shopper is a word like any
 * other.
 */
export function getExactStoreMatch(query: string, stores: readonly string[]): SearchableStore | null {
  const name = normalizeSearchQuery(query);
  return matchStores(query, stores).find(({ aliases }) => aliases.some((alias) => alias === name)) ?? null;
}
