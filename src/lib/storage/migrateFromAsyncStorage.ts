import { logger } from '@/lib/logger';
import { legacyStore } from '@/lib/platform/legacyStore';
import { STORAGE_KEYS_MIGRATION } from '@korvanta/constants';

import { isLegacyStoreMigrated, mmkv } from './stores';

interface MigrationAnalytics {
  track(event: string, properties: Record<string, unknown>): unknown;
  registerProperties?(properties: Record<string, unknown>): unknown;
}

interface MigrationResult {
  migrated: boolean;
  /** How many values the legacy store held. */
  keysCount: number;
  alreadyMigrated: boolean;
}

/** Copies what is missing in the main store; what is there is newer. */
async function copyLegacyValues(): Promise<number> {
  const keys = await legacyStore.getAllKeys();
  if (keys.length === 0) return 0;
  let count = 0;
  for (const [key, value] of await legacyStore.multiGet(keys)) {
    if (value === null) continue;
    if (!mmkv.contains(key)) mmkv.set(key, value);
    count += 1;
  }
  return count;
}

/** Moves the contents of the legacy store into the main store, once. A failed try is repeated at next start. */
export async function migrateFromAsyncStorageIfNeeded(
  analytics?: MigrationAnalytics,
): Promise<MigrationResult> {
  const startedAt = Date.now();
  if (isLegacyStoreMigrated()) {
    try {
      await analytics?.registerProperties?.({
        storage_backend: 'mmkv',
        mmkv_migrated: true,
        migration_date: null,
      });
    } catch (error) {
      logger.error('[Storage Migration] ❌ Failed to re-register properties:', error);
    }
    return { migrated: false, keysCount: 0, alreadyMigrated: true };
  }

  try {
    const keysCount = await copyLegacyValues();
    mmkv.set(STORAGE_KEYS_MIGRATION.MMKV_MIGRATED_FLAG, 'true');
    const timestamp = new Date().toISOString();
    await analytics?.track('storage_migrated_to_mmkv', {
      keys_migrated: keysCount,
      migration_timestamp: timestamp,
      migration_duration_ms: Date.now() - startedAt,
      is_fresh_install: keysCount === 0,
    });
    await analytics?.registerProperties?.({
      storage_backend: 'mmkv',
      mmkv_migrated: true,
      migration_date: timestamp.split('T')[0],
    });
    return { migrated: true, keysCount, alreadyMigrated: false };
  } catch (error) {
    logger.error(`[Storage Migration] ❌ Failed after ${Date.now() - startedAt}ms:`, error);
    return { migrated: false, keysCount: 0, alreadyMigrated: false };
  }
}
