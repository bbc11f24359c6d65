import type { SupabaseClient } from '@supabase/supabase-js';

import { createLoadGuard } from '@/lib/createLoadGuard';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { mmkv, readJson } from '@/lib/storage';
import { TransferGuard } from '@korvanta/api/TransferGuard';
import { reportMessage } from '@korvanta/utils/crashReporter';

import { type AppConfigRow, isBrokenSetting, toAppConfigRow } from './rows';
import { useAppConfigStore } from './store';

const loads = createLoadGuard();
const CACHE_KEY = 'app_config_cache_v1';
const COLUMNS = 'id, config_key, config_data, is_active, description, created_at, updated_at';

/** The start waits for the first answer, so a connection that hangs counts as a failed one. */
const TIMEOUT_MS = 10_000;

const toRows = (values: readonly unknown[]) => values.flatMap((value) => toAppConfigRow(value) ?? []);

function readCachedConfigs(): AppConfigRow[] {
  const values = readJson(mmkv, CACHE_KEY);
  return Array.isArray(values) ? toRows(values) : [];
}

function writeCachedConfigs(rows: readonly AppConfigRow[]): void {
  try {
    mmkv.set(CACHE_KEY, JSON.stringify(rows));
  } catch {
    // Without a stored copy, the next start waits for the backend.
  }
}

const reported = new Set<string>();

/** Tells the team, once, of a row that it got wrong; the shopper sees the default meanwhile. */
function reportBrokenRow(id: string): void {
  if (reported.has(id)) return;
  reported.add(id);
  reportMessage('A row of the app configuration has the wrong form', {
    level: 'warning',
    extra: { row: id },
  });
}

function reportBrokenRows(values: readonly unknown[]): void {
  for (const value of values) {
    const row = toAppConfigRow(value);
    if (!row) reportBrokenRow('unreadable');
    else if (isBrokenSetting(row)) reportBrokenRow(`${row.config_key} ${row.id}`);
  }
}

async function fetchRows(client: SupabaseClient) {
  const guard = new TransferGuard(TIMEOUT_MS);
  try {
    return await client
      .from('app_config')
      .select(COLUMNS)
      .eq('is_active', true)
      .order('created_at', { ascending: false })
      .abortSignal(guard.signal);
  } finally {
    guard.release();
  }
}

/**
 * Fetches the settings. The one call at start (`initial`) first brings back those of the last start, and ends
 * the wait for them whatever comes of it. Never fails.
 */
export const loadAppConfig = (client: SupabaseClient, initial = false): Promise<void> =>
  loads.run(() => load(client, initial), initial);

async function load(client: SupabaseClient, initial: boolean): Promise<void> {
  const { isInitialized, setConfigs, setError, setInitialized, setLoading } = useAppConfigStore.getState();
  if (initial && !isInitialized) {
    const cached = readCachedConfigs();
    if (cached.length > 0) {
      setConfigs(cached);
      setInitialized(true);
    }
  }
  setLoading(true);
  setError(null);
  try {
    const { data, error } = await fetchRows(client);
    if (error) {
      logger.error({ context: LOG_CONTEXTS.DEBUG }, '[AppConfig] Error fetching configs:', error);
      setError(error.message);
    } else if (Array.isArray(data)) {
      const rows = toRows(data);
      setConfigs(rows);
      writeCachedConfigs(rows);
      reportBrokenRows(data);
    }
  } catch (error) {
    logger.error({ context: LOG_CONTEXTS.DEBUG }, '[AppConfig] Unexpected error loading configs:', error);
    setError((error as Error | undefined)?.message || 'Unknown error');
  } finally {
    if (initial) setInitialized(true);
    setLoading(false);
  }
}
