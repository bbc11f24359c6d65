import { logger } from '@/lib/logger';
import { legacyStore } from '@/lib/platform/legacyStore';
import { STORAGE_KEYS_ONBOARDING } from '@korvanta/constants';
import { reportException, reportMessage } from '@korvanta/utils/crashReporter';

import { mmkv } from './stores';

const FORMAT_FLAG = '__onboarding_keys_migrated__';
const { IS_COMPLETED, RESULTS } = STORAGE_KEYS_ONBOARDING;
const OLD_IS_COMPLETED = `${IS_COMPLETED}:true`;
const OLD_RESULTS = `${RESULTS}:true`;
const LOG_PREFIX = '[Onboarding Key Format Migration]';
const TAGS = { migration_type: 'onboarding_key_format' };

const readOldValue = async (key: string): Promise<string | null> =>
  mmkv.getString(key) ?? (await legacyStore.getItem(key).catch(() => null));

/** Writes the old value under its new key, whatever is there; tells what went wrong, null for nothing. */
function moveValue(
  name: 'IS_COMPLETED' | 'RESULTS',
  oldKey: string,
  newKey: string,
  value: string,
): string | null {
  try {
    mmkv.set(newKey, value);
    const written = mmkv.getString(newKey);
    if (written === value) {
      mmkv.remove(oldKey);
      return null;
    }
    if (name === 'RESULTS') return 'Failed to verify RESULTS write!';
    // This text goes into a crash report, which may carry the old flag and no other stored value.
    return `Failed to verify IS_COMPLETED write! Expected: '${value}', Got: '${written ? '[redacted]' : written}'`;
  } catch (error) {
    return `Failed to migrate ${name}: ${error}`;
  }
}

/** Notes values that appeared under the old keys although they had been moved. */
function reportReturnedOldKeys(): void {
  reportMessage('Onboarding migration flag set but old keys exist', {
    level: 'warning',
    extra: {
      oldCompletedExists: mmkv.contains(OLD_IS_COMPLETED),
      oldResultsExists: mmkv.contains(OLD_RESULTS),
      newCompletedExists: mmkv.contains(IS_COMPLETED),
      newResultsExists: mmkv.contains(RESULTS),
      migrationFlag: mmkv.getString(FORMAT_FLAG),
    },
    tags: { ...TAGS, anomaly: 'old_keys_persist_after_migration' },
  });
}

async function moveOldValues(startedAt: number): Promise<void> {
  const oldIsCompleted = await readOldValue(OLD_IS_COMPLETED);
  const oldResults = await readOldValue(OLD_RESULTS);
  const outcomes = [
    ...(oldIsCompleted === null
      ? []
      : [moveValue('IS_COMPLETED', OLD_IS_COMPLETED, IS_COMPLETED, oldIsCompleted)]),
    ...(oldResults === null ? [] : [moveValue('RESULTS', OLD_RESULTS, RESULTS, oldResults)]),
  ];
  const errors = outcomes.filter((outcome) => outcome !== null);
  if (errors.length === 0) return;

  errors.forEach((error) => logger.error(`${LOG_PREFIX} ❌ ${error}`));
  const duration = Date.now() - startedAt;
  logger.error(`${LOG_PREFIX} ⚠️ Migration completed with ${errors.length} error(s) in ${duration}ms`);
  reportException(new Error('Onboarding key format migration had errors'), {
    extra: {
      migratedKeys: outcomes.length - errors.length,
      migration_duration_ms: duration,
      errors,
      oldIsCompleted,
      oldResults: oldResults ? 'present' : 'missing',
    },
    tags: { ...TAGS, migration_status: 'partial_failure' },
  });
}

/**
 * Earlier versions kept the two onboarding values under keys that end in ":true". An old value wins over a
 * new one. The flag is set even after a failure, so that a failing move does not run at every start.
 */
export async function migrateOnboardingKeys(): Promise<void> {
  const startedAt = Date.now();
  try {
    if (mmkv.getString(FORMAT_FLAG) === 'true') {
      if (mmkv.contains(OLD_IS_COMPLETED) || mmkv.contains(OLD_RESULTS)) reportReturnedOldKeys();
      else if (mmkv.contains(IS_COMPLETED) || mmkv.contains(RESULTS)) return;
    }
    await moveOldValues(startedAt);
  } catch (error) {
    const duration = Date.now() - startedAt;
    logger.error(`${LOG_PREFIX} ❌ Critical error during migration (took ${duration}ms):`, error);
    reportException(error, {
      extra: { migration_duration_ms: duration },
      tags: { ...TAGS, migration_status: 'critical_failure' },
    });
  }
  mmkv.set(FORMAT_FLAG, 'true');
}
