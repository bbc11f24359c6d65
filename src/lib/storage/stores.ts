import { createKeyValueStore } from '@/lib/platform/createKeyValueStore';
import { STORAGE_KEYS_MIGRATION } from '@korvanta/constants';

/** The main store, emptied on sign-out. */
export const mmkv = createKeyValueStore();

/** Holds what must survive sign-out: market, language, preferences. Nothing ever clears it. */
export const appPreferencesMmkv = createKeyValueStore('app-preferences');

/** Whether the contents of the legacy store have moved into the main store. */
export const isLegacyStoreMigrated = (): boolean =>
  mmkv.getString(STORAGE_KEYS_MIGRATION.MMKV_MIGRATED_FLAG) === 'true';
