import { useSyncExternalStore } from 'react';

import { SERVICES_ORIGIN } from '@korvanta/constants';

import { browserUpdates, launchInBrowser, serviceState } from './browserUpdates';
import type * as Service from './updates';

export type {
  ReloadScreenOptions,
  RunningUpdate,
  UpdateCheckResult,
  UpdateFetchResult,
  UpdateManifest,
  UpdateServiceState,
} from './updates';

/** The development backend's control page sets this switch. A page always runs the code that it was served with. */
export const areUpdatesEnabled = browserUpdates.getBoolean('enabled') === true;

export const runningUpdate: Service.RunningUpdate = {
  updateId: null,
  channel: null,
  runtimeVersion: null,
  isEmbeddedLaunch: true,
  isEmergencyLaunch: false,
  emergencyLaunchReason: null,
  createdAt: null,
  checkAutomatically: null,
  ...(areUpdatesEnabled && launchInBrowser()),
};

export const buildChannel: string | null = areUpdatesEnabled ? 'production' : null;

export const updateServerUrl: string | null = areUpdatesEnabled ? `${SERVICES_ORIGIN}/updates` : null;

const loadClient = () => import('./browserUpdateClient');

let startupProcedure: Promise<void> | undefined;

/** The procedure begins with its first watcher: while this module loads, the page cannot fetch scripts yet. */
function watchService(onChange: () => void): () => void {
  if (areUpdatesEnabled)
    startupProcedure ??= loadClient()
      .then((client) => client.runStartupProcedure())
      // The service's state tells of a failure.
      .catch(() => {})
      .then(() => serviceState.setState({ isStartupProcedureRunning: false }));
  return serviceState.subscribe(onChange);
}

export const checkForUpdate: typeof Service.checkForUpdate = async () => (await loadClient()).check();

export const fetchUpdate: typeof Service.fetchUpdate = async () => (await loadClient()).download();

export const useUpdateServiceState: typeof Service.useUpdateServiceState = () =>
  useSyncExternalStore(watchService, serviceState.getState);

/** Loads the page again at its start, since a phone app that starts again has no address either. */
export async function reloadApp(_options: Service.ReloadScreenOptions): Promise<void> {
  if (areUpdatesEnabled) browserUpdates.set('restarts', serviceState.getState().restartCount + 1);
  window.location.replace('/');
}

export function setUpdateRequestHeadersOverride(headers: Record<string, string> | null): void {
  const channel = headers?.['expo-channel-name'];
  if (channel) browserUpdates.set('channel', channel);
  else browserUpdates.remove('channel');
}
