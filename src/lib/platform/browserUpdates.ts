import { createStore } from 'zustand';

import { readJson } from '@/lib/storage/readJson';

import { createKeyValueStore } from './createKeyValueStore';
import { readableTime } from './readableTime';
import type { RunningUpdate, UpdateServiceState } from './updates';

/** What the update server offers: an update, or the way back to the bundle built into the app. */
export interface UpdateOffer {
  manifest?: { id: string; createdAt: string; isBroken?: boolean };
  isRollBackToEmbedded: boolean;
}

/** The browser's stand-in for the update service keeps here which update "runs", and which one waits. */
export const browserUpdates = createKeyValueStore('updates');

export const readOffer = (key: 'running' | 'downloaded') =>
  readJson(browserUpdates, key) as UpdateOffer | null | undefined;

export const requestedChannel = (): string => browserUpdates.getString('channel') ?? 'production';

export const serviceState = createStore<UpdateServiceState>(() => ({
  isStartupProcedureRunning: false,
  isChecking: false,
  isDownloading: false,
  restartCount: 0,
}));

/** Starts the downloaded update, unless it is marked as broken. */
export function launchInBrowser(): Partial<RunningUpdate> {
  const waiting = readOffer('downloaded');
  const isEmergencyLaunch = !!waiting?.manifest?.isBroken;
  if (waiting && !isEmergencyLaunch) browserUpdates.set('running', JSON.stringify(waiting));
  serviceState.setState({
    isStartupProcedureRunning: true,
    restartCount: browserUpdates.getNumber('restarts') ?? 0,
  });
  browserUpdates.remove('downloaded');
  browserUpdates.remove('restarts');

  const manifest = readOffer('running')?.manifest;
  return {
    updateId: manifest?.id ?? null,
    channel: requestedChannel(),
    runtimeVersion: '1.0',
    isEmbeddedLaunch: !manifest,
    isEmergencyLaunch,
    emergencyLaunchReason: isEmergencyLaunch ? 'The update could not be launched.' : null,
    createdAt: readableTime(manifest ? new Date(manifest.createdAt) : null),
    checkAutomatically: 'ON_LOAD',
  };
}
