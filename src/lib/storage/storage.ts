import { logger } from '@/lib/logger';
import { legacyStore } from '@/lib/platform/legacyStore';
import { STORAGE_KEYS_MIGRATION } from '@korvanta/constants';
import { reportException } from '@korvanta/utils/crashReporter';

import { entriesMatchExpectedValues, type ExpectedEntry, removeEntriesIfValuesMatch } from './compareEntries';
import { isLegacyStoreMigrated, mmkv } from './stores';

/** Losing one of these signs the shopper out or repeats the tutorial, so their failures are reported. */
const isVital = (key: string) => key.includes('onboarding') || key.includes('auth');

const keyType = (key: string) => key.split(':')[0] || 'unknown';

/** The legacy store only has to forget; whether it manages to is nobody's concern. */
const ignoreFailure = async (work: Promise<unknown>): Promise<void> => {
  await work.catch(() => undefined);
};

/**
 * Texts on the device. Reads look into the legacy store as well until its contents have moved. Reports and
 * log lines name keys, never values.
 */
export const storage = {
  /** The text, or null where there is none or it cannot be read. */
  async getItem(key: string): Promise<string | null> {
    try {
      const value = mmkv.getString(key);
      if (value !== undefined) return value;
      if (isLegacyStoreMigrated()) return null;
      const legacyValue = await legacyStore.getItem(key);
      if (legacyValue !== null) mmkv.set(key, legacyValue);
      return legacyValue;
    } catch (error) {
      logger.error(`[Storage] ❌ Error reading key '${key}':`, error);
      if (isVital(key)) {
        reportException(error, {
          extra: { key, operation: 'getItem' },
          tags: { storage_operation: 'read', key_type: keyType(key) },
        });
      }
      return null;
    }
  },

  /** Fails when the text could not be written. */
  async setItem(key: string, value: string): Promise<void> {
    try {
      mmkv.set(key, value);
      if (isVital(key) && mmkv.getString(key) !== value) {
        const error = new Error(`Storage write verification failed for key: ${key}`);
        logger.error(`[Storage] ❌ Write verification failed! Key: '${key}'`);
        reportException(error, {
          extra: { key },
          tags: { storage_operation: 'write_verify', key_type: keyType(key) },
        });
        throw error;
      }
    } catch (error) {
      logger.error(`[Storage] ❌ Error writing key '${key}':`, error);
      reportException(error, {
        extra: { key, operation: 'setItem' },
        tags: { storage_operation: 'write', key_type: keyType(key) },
      });
      throw error;
    }
  },

  async removeItem(key: string): Promise<void> {
    mmkv.remove(key);
    await ignoreFailure(legacyStore.removeItem(key));
  },

  async clear(isKept = (_key: string) => false): Promise<void> {
    for (const key of mmkv.getAllKeys()) if (!isKept(key)) mmkv.remove(key);
    // What could not be emptied counts as moved, or the next shopper would be handed what the last one left.
    await legacyStore.clear().catch(() => mmkv.set(STORAGE_KEYS_MIGRATION.MMKV_MIGRATED_FLAG, 'true'));
  },

  async getAllKeys(): Promise<string[]> {
    return mmkv.getAllKeys();
  },

  /** The pairs in the order of `keys`, with null where there is no text. */
  async multiGet(keys: readonly string[]): Promise<[key: string, value: string | null][]> {
    const pairs = keys.map((key): [string, string | null] => [key, mmkv.getString(key) ?? null]);
    const missing = pairs.flatMap(([key, value]) => (value === null ? [key] : []));
    if (missing.length === 0 || isLegacyStoreMigrated()) return pairs;
    const legacyPairs = await legacyStore.multiGet(missing).catch(() => []);
    for (const [key, value] of legacyPairs) {
      if (value === null) continue;
      mmkv.set(key, value);
      const pair = pairs.find(([pairKey]) => pairKey === key);
      if (pair) pair[1] = value;
    }
    return pairs;
  },

  async multiSet(pairs: readonly (readonly [key: string, value: string])[]): Promise<void> {
    pairs.forEach(([key, value]) => mmkv.set(key, value));
  },

  async multiRemove(keys: readonly string[]): Promise<void> {
    keys.forEach((key) => mmkv.remove(key));
    await ignoreFailure(legacyStore.multiRemove(keys));
  },

  multiValuesMatch: (pairs: readonly ExpectedEntry[]): boolean => entriesMatchExpectedValues(mmkv, pairs),

  /** Removes the keys only while all of them still hold the expected texts; tells whether it did. */
  async multiRemoveIfValuesMatch(pairs: readonly ExpectedEntry[]): Promise<boolean> {
    if (!removeEntriesIfValuesMatch(mmkv, pairs)) return false;
    await ignoreFailure(legacyStore.multiRemove(pairs.map(([key]) => key)));
    return true;
  },
};
