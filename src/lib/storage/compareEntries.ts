import type { KeyValueStore } from '@/lib/platform/createKeyValueStore';

/** A key with the text expected there; null expects none. */
export type ExpectedEntry = readonly [key: string, value: string | null];

export const entriesMatchExpectedValues = (
  store: Pick<KeyValueStore, 'getString'>,
  pairs: readonly ExpectedEntry[],
): boolean => pairs.every(([key, expected]) => (store.getString(key) ?? null) === expected);

/** Removes all of the keys while each still holds its expected text, else none. */
export function removeEntriesIfValuesMatch(
  store: Pick<KeyValueStore, 'getString' | 'remove'>,
  pairs: readonly ExpectedEntry[],
): boolean {
  if (!entriesMatchExpectedValues(store, pairs)) return false;
  pairs.forEach(([key]) => store.remove(key));
  return true;
}
