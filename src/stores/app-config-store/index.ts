export type { AppIconConfig } from './appIconConfig';
export { DEFAULT_APP_ICON_CONFIG } from './appIconConfig';
export { deepEqual } from './deepEqual';
export * from './homeQuickActionsConfig';
export { loadAppConfig } from './loadAppConfig';
export { type AppConfigRow, parseConfigs, toAppConfig, toAppConfigRow } from './rows';
export type * from './settings';
export * from './store';
