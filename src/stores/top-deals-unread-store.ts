import { create } from 'zustand';

import { logger } from '@/lib/logger';
import { mmkv, readJson } from '@/lib/storage';
import { STORAGE_KEYS_UI } from '@korvanta/constants';

interface TopDealsUnreadState {
  /** Top picks that the shopper has not seen yet. */
  count: number;
  seenHashes: ReadonlySet<string>;
  setCount(count: number): void;
  /** Replaces what counts as seen, and zeroes the count. */
  markSeen(keys: readonly string[]): void;
}

function readSeenHashes(): ReadonlySet<string> {
  const stored = readJson(mmkv, STORAGE_KEYS_UI.TOP_DEALS_SEEN_HASHES);
  return new Set(Array.isArray(stored) ? stored.filter((key): key is string => typeof key === 'string') : []);
}

export const useTopDealsUnreadStore = create<TopDealsUnreadState>((set, get) => ({
  count: 0,
  seenHashes: readSeenHashes(),
  setCount: (count) => {
    if (count !== get().count) set({ count });
  },
  markSeen: (keys) => {
    const seenHashes = new Set(keys.filter(Boolean));
    try {
      mmkv.set(STORAGE_KEYS_UI.TOP_DEALS_SEEN_HASHES, JSON.stringify([...seenHashes]));
    } catch (error) {
      logger.error('[TopDealsUnread] Failed to save:', error);
    }
    set({ seenHashes, count: 0 });
  },
}));
