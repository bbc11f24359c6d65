/** All in the main store. The settings are stored only while they are not the defaults of a reset. */
export const NETWORK_LOG_KEYS = {
  settings: 'network-logger-settings',
  buffer: 'admin:network_log:buffer',
  owner: 'admin:network_log:owner',
} as const;
