import { SERVICES_ORIGIN } from '@korvanta/constants';

import {
  browserUpdates,
  readOffer,
  requestedChannel,
  serviceState,
  type UpdateOffer,
} from './browserUpdates';
import type { UpdateCheckResult, UpdateFetchResult } from './updates';

const TIME_LIMIT_MS = 60_000;

/** The failures are worded as the phone's service words them. */
const STEPS = {
  check: { busy: 'isChecking', error: 'checkError', failure: 'Failed to check for update' },
  download: { busy: 'isDownloading', error: 'downloadError', failure: 'Failed to download new update' },
} as const;

/** `receive` runs while the step still counts as under way, so that nobody sees a gap between the two. */
async function ask<Result>(
  step: keyof typeof STEPS,
  receive: (offer: UpdateOffer) => Result,
): Promise<Result> {
  if (!browserUpdates.getBoolean('enabled')) throw new Error('Updates are off in this browser');
  const { busy, error, failure } = STEPS[step];
  serviceState.setState({ [busy]: true, [error]: undefined });
  try {
    const answer = await fetch(`${SERVICES_ORIGIN}/updates/${step}`, {
      headers: {
        'expo-channel-name': requestedChannel(),
        'expo-current-update-id': readOffer('running')?.manifest?.id ?? '',
      },
      signal: AbortSignal.timeout(TIME_LIMIT_MS),
    });
    if (!answer.ok) throw new Error(`Status ${answer.status}`);
    return receive(await answer.json());
  } catch (cause) {
    serviceState.setState({ [error]: { message: failure } });
    throw new Error(failure, { cause });
  } finally {
    serviceState.setState({ [busy]: false });
  }
}

const isOtherThan = (key: 'running' | 'downloaded', { manifest }: UpdateOffer) =>
  !!manifest && manifest.id !== readOffer(key)?.manifest?.id;

export const check = (): Promise<UpdateCheckResult> =>
  ask('check', (offer) =>
    isOtherThan('running', offer)
      ? { ...offer, isAvailable: true }
      : {
          isAvailable: false,
          isRollBackToEmbedded: offer.isRollBackToEmbedded,
          reason: 'noUpdateAvailableOnServer',
        },
  );

export const download = (): Promise<UpdateFetchResult> =>
  ask('download', (offer) => {
    const isNew = isOtherThan('running', offer) && isOtherThan('downloaded', offer);
    if (isNew || offer.isRollBackToEmbedded) {
      browserUpdates.set('downloaded', JSON.stringify(offer));
      serviceState.setState({ pendingManifest: offer.manifest });
    }
    return { isNew, manifest: offer.manifest };
  });

/** What the phone's service does by itself at every launch. */
export async function runStartupProcedure(): Promise<void> {
  if ((await check()).isAvailable) await download();
}
