import { reloadAppAsync } from 'expo';
import * as Updates from 'expo-updates';

/** What the update service says of the code that runs. */
export interface RunningUpdate {
  /** Null for the bundle that was built into the app. */
  updateId: string | null;
  channel: string | null;
  runtimeVersion: string | null;
  isEmbeddedLaunch: boolean;
  /** The service fell back to the built-in bundle after a failed launch. */
  isEmergencyLaunch: boolean;
  createdAt: Date | null;
  checkAutomatically: string | null;
}

/** What covers the screen while the app's code is loaded again. */
export interface ReloadScreenOptions {
  backgroundColor: string;
  spinner: { enabled: boolean; color: string; size: 'small' | 'medium' | 'large' };
  fade: boolean;
}

export const runningUpdate: RunningUpdate = {
  updateId: Updates.updateId,
  channel: Updates.channel,
  runtimeVersion: Updates.runtimeVersion,
  isEmbeddedLaunch: Updates.isEmbeddedLaunch,
  isEmergencyLaunch: Updates.isEmergencyLaunch,
  createdAt: Updates.createdAt,
  checkAutomatically: Updates.checkAutomatically,
};

/**
 * Asks for a start of the app's code from the beginning, in the newest update that was downloaded. Completes
 * shortly before the start, and fails when there will be none.
 */
export async function reloadApp(reloadScreenOptions: ReloadScreenOptions): Promise<void> {
  if (Updates.isEnabled && !__DEV__) await Updates.reloadAsync({ reloadScreenOptions });
  // A build without the update service can only start the same code again.
  else await reloadAppAsync();
}

/** Headers that the service adds to its requests for updates; null takes them back. */
export function setUpdateRequestHeadersOverride(headers: Record<string, string> | null): void {
  Updates.setUpdateRequestHeadersOverride(headers);
}
