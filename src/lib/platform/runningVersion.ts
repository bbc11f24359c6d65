import { deviceInfo } from './deviceInfo';
import { runningUpdate } from './updates';

/** Which code runs, as product analytics names it. */
export const runningVersion = {
  ota_runtimeVersion: runningUpdate.runtimeVersion ?? 'unknown',
  ota_updateId: runningUpdate.updateId ?? 'embedded',
  ota_channel: runningUpdate.channel ?? 'none',
  ota_isEmbedded: runningUpdate.isEmbeddedLaunch,
  app_jsVersion: deviceInfo.jsVersion ?? 'unknown',
};
