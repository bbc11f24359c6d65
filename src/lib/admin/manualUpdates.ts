/*
 * Runs an admin's update check, channel switch and reset, and reports each in a sentence. The
 * check and the switch first wait for their turn through beginManualOtaFlow, so that they do not
 * run into another update. The chosen channel is kept in mmkv and also passed to
 * requestUpdateChannel; the two have to change together.
 */
import { checkForUpdate, fetchUpdate } from '@/lib/platform/updates';
import { mmkv } from '@/lib/storage';
import { beginManualOtaFlow, endManualOtaFlow } from '@/lib/updates/otaMutex';
import { requestUpdateChannel } from '@/lib/updates/previewChannel';
import { reloadWithRestartRecovery } from '@/lib/updates/reload';
import { OTA_CHANNEL_OVERRIDE_KEY } from '@/lib/updates/startupUrl';
import { appendOTALog } from '@/lib/updates/updateLog';

import { messageOf } from './updateTexts';

/* What an admin does with updates by hand. None of it fails: each tells in words how it went. */

const BUSY = 'Another update is still in progress — try again in a moment.';

/**
 * An empty stored text counts as no override.
 */
export const readChannelOverride = (): string | undefined =>
  mmkv.getString(OTA_CHANNEL_OVERRIDE_KEY) || undefined;

/** Asks the current channel, and downloads nothing. */
export async function checkNow(): Promise<string> {
  // Stands before the try, so that a refused call does not end a flow it never began.
  if (!(await beginManualOtaFlow())) return `❌ ${BUSY}`;
  try {
    const { isAvailable, reason } = await checkForUpdate();
    appendOTALog('manual_check_ok', { isAvailable });
    return isAvailable ? 'Update available' : `No update · ${reason ?? 'up to date'}`;
  } catch (error) {
    return `Error: ${messageOf(error)}`;
  } finally {
    endManualOtaFlow();
  }
}

/** Follows the channel from now on, and restarts into its update. The choice outlasts a failure. */
export async function switchChannel(channel: string, tell: (message: string | null) => void): Promise<void> {
  tell('Waiting for any in-progress update check...');
  if (!(await beginManualOtaFlow())) return tell(BUSY);
  try {
    mmkv.set(OTA_CHANNEL_OVERRIDE_KEY, channel);
    // Clears the waiting message before the check starts.
    tell(null);
    requestUpdateChannel(channel);
    const { isAvailable, reason } = await checkForUpdate();
    appendOTALog('manual_check_ok', { channel, isAvailable });
    // The finally block still runs on this return and gives up the turn.
    if (!isAvailable) return tell(`No update on "${channel}" (${reason ?? 'up to date'})`);
    tell('Update found — downloading...');
    await fetchUpdate();
    tell('Downloaded — reloading app...');
    await reloadWithRestartRecovery();
  } catch (error) {
    // Logs the failure with its channel, so that it can be told apart from a failed check
    // elsewhere.
    appendOTALog('manual_check_failed', { channel, error: messageOf(error) });
    tell(`Error: ${messageOf(error)}`);
  } finally {
    endManualOtaFlow();
  }
}

export function resetToBuildDefault(): string {
  try {
    // Needs no turn, as it neither checks nor downloads; a running update is left to finish.
    mmkv.remove(OTA_CHANNEL_OVERRIDE_KEY);
    requestUpdateChannel(null);
    return 'Reset to build default. Takes effect on next check.';
  } catch (error) {
    return `Error: ${messageOf(error)}`;
  }
}
