/** What a table holds under a key from outside. "constructor" and its like are unknown keys, as any other. */
export const ownEntry = <Value>(
  table: Readonly<Record<string, Value>> | undefined,
  key: string | null | undefined,
): Value | undefined => (table && key && Object.hasOwn(table, key) ? table[key] : undefined);
