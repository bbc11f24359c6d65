import { isText } from '@korvanta/utils/texts';

import { type AppSettingKey, type AppSettings, SETTING_CHECKS } from './settings';
import { isRecord, isTextOrNull } from './shapes';

/** A row of the backend's table, whatever its setting holds. */
export interface AppConfigRow {
  id: string;
  config_key: string;
  config_data: unknown;
  is_active: boolean;
  description: string | null;
  created_at: string;
  updated_at: string;
}

/** A row whose data the screens can be given. */
type AppConfig = {
  [Key in AppSettingKey]: AppConfigRow & { config_key: Key; config_data: AppSettings[Key] };
}[AppSettingKey];

export function toAppConfigRow(value: unknown): AppConfigRow | undefined {
  const isRow =
    isRecord(value) &&
    'config_data' in value &&
    [value.id, value.config_key, value.created_at, value.updated_at].every(isText) &&
    typeof value.is_active === 'boolean' &&
    isTextOrNull(value.description);
  return isRow ? (value as unknown as AppConfigRow) : undefined;
}

const isSettingKey = (key: string): key is AppSettingKey => Object.hasOwn(SETTING_CHECKS, key);

export function toAppConfig(row: AppConfigRow): AppConfig | undefined {
  const { config_key: key, config_data: data } = row;
  const isUsable = isSettingKey(key) && isRecord(data) && SETTING_CHECKS[key](data);
  return isUsable ? (row as AppConfig) : undefined;
}

/** Whether a row is meant for this app but not fit for it. Newer versions may know further keys. */
export const isBrokenSetting = (row: AppConfigRow): boolean =>
  isSettingKey(row.config_key) && !toAppConfig(row);

/** The settings by their keys. Rows come newest first, and of two for the same key the older one holds. */
export function parseConfigs(rows: readonly AppConfigRow[]): Partial<AppSettings> {
  const usable = rows.flatMap((row) => (row.is_active && toAppConfig(row)) || []);
  return Object.fromEntries(usable.map((row) => [row.config_key, row.config_data]));
}
