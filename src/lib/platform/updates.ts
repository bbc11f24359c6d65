import { reloadAppAsync } from 'expo';
import Constants from 'expo-constants';
import * as Updates from 'expo-updates';

import { readableTime } from './readableTime';

/** What the update service says of the code that runs. */
export interface RunningUpdate {
  /** Null for the bundle that was built into the app. */
  updateId: string | null;
  channel: string | null;
  runtimeVersion: string | null;
  isEmbeddedLaunch: boolean;
  /** The service fell back to the built-in bundle after a failed launch. */
  isEmergencyLaunch: boolean;
  emergencyLaunchReason: string | null;
  createdAt: Date | null;
  checkAutomatically: string | null;
}

/** What covers the screen while the app's code is loaded again. */
export interface ReloadScreenOptions {
  backgroundColor: string;
  spinner: { enabled: boolean; color: string; size: 'small' | 'medium' | 'large' };
  fade: boolean;
}

/** Describes an update. It comes from a server, so no field is certain. */
export interface UpdateManifest {
  id?: unknown;
  createdAt?: unknown;
}

export interface UpdateCheckResult {
  isAvailable: boolean;
  /** The server takes its updates back: the bundle built into the app is to run. */
  isRollBackToEmbedded: boolean;
  manifest?: UpdateManifest;
  /** Why there is no update. */
  reason?: string;
}

export interface UpdateFetchResult {
  isNew: boolean;
  manifest?: UpdateManifest;
}

/** What the service is doing, by itself or on request. */
export interface UpdateServiceState {
  isStartupProcedureRunning: boolean;
  isChecking: boolean;
  isDownloading: boolean;
  /** The update that is downloaded and does not run yet. */
  pendingManifest?: UpdateManifest;
  checkError?: { message: string };
  downloadError?: { message: string };
  /** How often the service has started the app's code anew in this process. */
  restartCount: number;
}

export const areUpdatesEnabled: boolean = Updates.isEnabled && !__DEV__;

export const runningUpdate: RunningUpdate = {
  updateId: Updates.updateId,
  channel: Updates.channel,
  runtimeVersion: Updates.runtimeVersion,
  isEmbeddedLaunch: Updates.isEmbeddedLaunch,
  isEmergencyLaunch: Updates.isEmergencyLaunch,
  emergencyLaunchReason: Updates.emergencyLaunchReason,
  createdAt: readableTime(Updates.createdAt),
  checkAutomatically: Updates.checkAutomatically,
};

/** The channel that the app was built for. The service reports an overriding one as its own. */
export const buildChannel: string | null =
  Constants.expoConfig?.updates?.requestHeaders?.['expo-channel-name'] ?? null;

export const updateServerUrl: string | null = Constants.expoConfig?.updates?.url ?? null;

export const checkForUpdate = (): Promise<UpdateCheckResult> => Updates.checkForUpdateAsync();

export const fetchUpdate = (): Promise<UpdateFetchResult> => Updates.fetchUpdateAsync();

export function useUpdateServiceState(): UpdateServiceState {
  const { isUpdatePending, downloadedUpdate, ...state } = Updates.useUpdates();
  return { ...state, pendingManifest: isUpdatePending ? downloadedUpdate?.manifest : undefined };
}

/**
 * Asks for a start of the app's code from the beginning, in the newest update that was downloaded. Completes
 * shortly before the start, and fails when there will be none.
 */
export async function reloadApp(reloadScreenOptions: ReloadScreenOptions): Promise<void> {
  if (areUpdatesEnabled) await Updates.reloadAsync({ reloadScreenOptions });
  // A build without the update service can only start the same code again.
  else await reloadAppAsync();
}

/** Headers that the service adds to its requests for updates; null takes them back. */
export function setUpdateRequestHeadersOverride(headers: Record<string, string> | null): void {
  // The service throws while it is off, and then there is no request to add them to.
  if (areUpdatesEnabled) Updates.setUpdateRequestHeadersOverride(headers);
}
