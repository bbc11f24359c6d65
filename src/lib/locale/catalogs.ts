import { getPreferredLocale } from './preferredLocale';
import english from './messages/en';
import { translationOf } from './translations';
import type { Catalog } from './catalogFrom';

import '@/lib/platform/intl';

const prunedCatalogs = new WeakMap<Catalog, Catalog>();

/** The messages for the translator: without empty texts, and the same tree on every call. */
export function getMessages(locale: string = getPreferredLocale()): Catalog {
  const stored = translationOf(locale) ?? english;
  const pruned = prunedCatalogs.get(stored) ?? pruneEmptyStrings(stored);
  prunedCatalogs.set(stored, pruned);
  return pruned;
}

/** A copy without empty texts, which then count as missing and show in English. Emptied groups stay. */
export function pruneEmptyStrings<Value>(value: Value): Value;
export function pruneEmptyStrings(value: unknown): unknown {
  if (Array.isArray(value)) return value.filter(isKept).map((item) => pruneEmptyStrings(item));
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value)
      .filter(([, entry]) => isKept(entry))
      .map(([key, entry]) => [key, pruneEmptyStrings(entry)]),
  );
}

const isKept = (value: unknown) => value !== '';

/** The English text at a dotted path from the catalog's root, as stored. */
export function resolveEnglishMessage(path: string): string | undefined {
  let node: Catalog | string[] | string | undefined = english;
  for (const key of path.split('.')) {
    if (typeof node !== 'object' || !Object.hasOwn(node, key)) return undefined;
    node = (node as Catalog)[key];
  }
  return typeof node === 'string' ? node : undefined;
}
