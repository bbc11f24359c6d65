import type { Catalog } from './catalogFrom';
import english from './messages/en';
import { getPreferredLocale } from './preferredLocale';
import { translationOf } from './translations';

import '@/lib/platform/intl';

const prunedCatalogs = new WeakMap<Catalog, Catalog>();

/** The messages for the translator: without empty texts, and the same tree on every call. */
export function getMessages(locale: string = getPreferredLocale()): Catalog {
  const stored = translationOf(locale) ?? english;
  const pruned = prunedCatalogs.get(stored) ?? pruneEmptyStrings(stored);
  prunedCatalogs.set(stored, pruned);
  return pruned;
}

/**
 * The value without empty texts, which then count as missing and show in English. Emptied groups stay, and so does
 * whatever holds no empty text: copying a whole catalog takes a phone long at the start.
 */
export function pruneEmptyStrings<Value>(value: Value): Value;
export function pruneEmptyStrings(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value;
  const entries = value as Record<string, unknown>;
  let pruned: Record<string, unknown> | undefined;
  for (const key in entries) {
    const entry = entries[key];
    const kept = entry === '' ? undefined : pruneEmptyStrings(entry);
    if (kept === entry) continue;
    pruned ??= { ...entries };
    if (kept === undefined) delete pruned[key];
    else pruned[key] = kept;
  }
  if (!pruned) return value;
  return Array.isArray(value) ? Object.values(pruned) : pruned;
}

/** The English text at a dotted path from the catalog's root, as stored. */
export function resolveEnglishMessage(path: string): string | undefined {
  let node: Catalog | string[] | string | undefined = english;
  for (const key of path.split('.')) {
    if (typeof node !== 'object' || !Object.hasOwn(node, key)) return undefined;
    node = (node as Catalog)[key];
  }
  return typeof node === 'string' ? node : undefined;
}
