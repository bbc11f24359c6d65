import type { ReloadScreenOptions, RunningUpdate } from './updates';

export type { ReloadScreenOptions, RunningUpdate };

/** A page always runs the code that it was served with, as a phone runs the bundle built into the app. */
export const runningUpdate: RunningUpdate = {
  updateId: null,
  channel: null,
  runtimeVersion: null,
  isEmbeddedLaunch: true,
  isEmergencyLaunch: false,
  createdAt: null,
  checkAutomatically: null,
};

/** Loads the page again at its start, since a phone app that starts again has no address either. */
export async function reloadApp(_options: ReloadScreenOptions): Promise<void> {
  window.location.replace('/');
}

export function setUpdateRequestHeadersOverride(_headers: Record<string, string> | null): void {}
