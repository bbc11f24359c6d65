import { appPreferencesMmkv, readJson } from '@/lib/storage';
import { isRecord } from '@korvanta/utils/isRecord';

const CACHE_KEY = 'image-colors:v1';
const ENTRIES_KEPT = 48;

export interface TileColorCacheEntry {
  color: string;
  /** When the colour was last stored or read, in milliseconds. */
  usedAt: number;
}

type ColorCache = Record<string, TileColorCacheEntry>;

function isEntry(value: unknown): value is TileColorCacheEntry {
  const entry = value as Partial<TileColorCacheEntry> | null;
  return typeof entry?.color === 'string' && typeof entry.usedAt === 'number';
}

/** The colours remembered from earlier runs; damaged text or entries count as not there. */
export function readColorCache(): ColorCache {
  const stored = readJson(appPreferencesMmkv, CACHE_KEY);
  if (!isRecord(stored)) return {};
  return Object.fromEntries(
    Object.entries(stored).flatMap(([key, entry]) =>
      isEntry(entry) ? [[key, { color: entry.color, usedAt: entry.usedAt }]] : [],
    ),
  );
}

/** Stores or refreshes one colour; beyond 48 the one unused for longest is forgotten. */
export function rememberColor(key: string, color: string): void {
  const entries = Object.entries({ ...readColorCache(), [key]: { color, usedAt: Date.now() } });
  const newestFirst = entries.sort(([, one], [, other]) => other.usedAt - one.usedAt);
  appPreferencesMmkv.set(CACHE_KEY, JSON.stringify(Object.fromEntries(newestFirst.slice(0, ENTRIES_KEPT))));
}
