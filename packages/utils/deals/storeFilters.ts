/** The store choices of a filter, in the order in which they are shown. */
export const STORE_FILTER_OPTIONS = [
  'all',
  'amazon',
  'walmart',
  'bestbuy',
  'ebay',
  'wayfair',
  'target',
] as const;

export type StoreFilter = (typeof STORE_FILTER_OPTIONS)[number];

export const DEFAULT_STORE_FILTER: StoreFilter = 'all';

const STORES = STORE_FILTER_OPTIONS.filter((store) => store !== 'all');

export function isStoreFilter(value: unknown): value is StoreFilter {
  return (STORE_FILTER_OPTIONS as readonly unknown[]).includes(value);
}

/**
 * The stores of a selection such as "amazon,walmart", each once and in the order of the choices. The four
 * stores that every list once consisted of mean all of them.
 */
export function parseStoreSelection(selection: string | null | undefined): StoreFilter[] {
  const values = (selection ?? '').split(',').map((value) => value.trim());
  const chosen = values.includes('all') ? [] : STORES.filter((store) => values.includes(store));
  const isFormerWhole = chosen.join() === 'amazon,walmart,bestbuy,ebay';
  return chosen.length === 0 || isFormerWhole ? ['all'] : chosen;
}

export function serializeStoreSelection(stores: readonly string[]): string {
  return parseStoreSelection(stores.join(',')).join(',');
}

/** The selection after a tap on one of the choices. */
export function toggleStoreSelection(selection: string | null | undefined, store: string): string {
  if (store === 'all') return 'all';
  const chosen: string[] = parseStoreSelection(selection).filter((value) => value !== 'all');
  return serializeStoreSelection(
    chosen.includes(store) ? chosen.filter((value) => value !== store) : [...chosen, store],
  );
}

/** The conditions that have a choice of their own. */
export const CONDITION_FILTER_OPTIONS = ['new', 'renewed'] as const;

export type ConditionFilter = (typeof CONDITION_FILTER_OPTIONS)[number] | 'all';

export const DEFAULT_CONDITION_FILTER: ConditionFilter = 'new';

export function isConditionFilter(value: unknown): value is ConditionFilter {
  return value === 'all' || (CONDITION_FILTER_OPTIONS as readonly unknown[]).includes(value);
}
