/**
 * Makes room for new entries in a table that is kept in the order of insertion: the outdated entries go, then
 * the first of those beyond `kept`.
 */
export function makeRoom<Entry>(
  table: Map<string, Entry>,
  kept: number,
  isOutdated: (entry: Entry) => boolean,
): void {
  for (const [key, entry] of table) if (isOutdated(entry)) table.delete(key);
  for (const key of table.keys()) {
    if (table.size <= kept) return;
    table.delete(key);
  }
}
