import { useEffect, useState } from 'react';

import { toStorageEntries, type StorageEntry } from '@/lib/admin/storageEntries';
import { sessionKey } from '@/lib/auth/deviceSession';
import { logger } from '@/lib/logger';
import { mmkv, storage } from '@/lib/storage';

/** The main store itself, or the facade, which also reaches the legacy store. */
export type StorageType = 'mmkv' | 'async';

const readPairs = async (type: StorageType): Promise<[string, string | null][]> =>
  type === 'mmkv'
    ? mmkv.getAllKeys().map((key) => [key, mmkv.getString(key) ?? null])
    : storage.multiGet(await storage.getAllKeys());

const removeKey = async (type: StorageType, key: string) =>
  type === 'mmkv' ? mmkv.remove(key) : storage.removeItem(key);

/** A list stays until the next one has come. There is none before the first load has ended. */
export function useStorageEntries(type: StorageType) {
  const [entries, setEntries] = useState<StorageEntry[]>();
  const [pulls, setPulls] = useState(0);
  const [answeredPulls, setAnsweredPulls] = useState(0);

  useEffect(() => {
    let isLatest = true;
    void readPairs(type)
      .then((pairs) => toStorageEntries(pairs, sessionKey()))
      .catch((error) => void logger.error('Failed to load storage entries:', error))
      .then((loaded) => {
        if (!isLatest) return;
        setEntries((shown) => loaded ?? shown ?? []);
        setAnsweredPulls(pulls);
      });
    return () => {
      isLatest = false;
    };
  }, [type, pulls]);

  return {
    entries,
    refreshing: answeredPulls !== pulls,
    refresh: () => setPulls(pulls + 1),
    remove: (key: string) =>
      void removeKey(type, key).then(
        () => setEntries((shown) => shown?.filter((entry) => entry.key !== key)),
        (error) => logger.error('Failed to delete entry:', error),
      ),
  };
}
