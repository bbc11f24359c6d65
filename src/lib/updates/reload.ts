import { flushPostHog } from '@/lib/analytics/postHogRegistry';
import { waitForFirstLaunchWork } from '@/lib/appsflyer/firstLaunchWork';
import { completesWithin } from '@/lib/completesWithin';
import { clearJsReloadPending, markJsReloadPending } from '@/lib/navigation/route-state';
import { UNSENT_EVENTS_WAIT_MS } from '@/lib/platform/unsentEvents';
import { reloadApp, type ReloadScreenOptions } from '@/lib/platform/updates';
import { mmkv } from '@/lib/storage';
import { pause } from '@korvanta/utils/pause';

import { setOtaReloadPending } from './otaMutex';
import { appendOTALog } from './updateLog';

export const OTA_RELOAD_OPTIONS: ReloadScreenOptions = {
  backgroundColor: '#FF6329',
  spinner: { enabled: true, color: '#FFFFFF', size: 'large' },
  fade: true,
};

const RESTART_WAIT_MS = 10_000;
const FIRST_LAUNCH_WORK_LIMIT_MS = 15_000;

/** Waits a moment, so that work which a new start would cut off can finish. */
export async function settleBeforeReload(): Promise<void> {
  await waitForFirstLaunchWork(FIRST_LAUNCH_WORK_LIMIT_MS);
  await completesWithin(flushPostHog(), UNSENT_EVENTS_WAIT_MS);
}

/** Starts the app's code anew. Completes when that is under way, or when two attempts came to nothing. */
export async function reloadWithRestartRecovery(reason = 'manual'): Promise<void> {
  await settleBeforeReload();
  setOtaReloadPending(true);
  let isQueued = false;
  try {
    for (const attempt of [1, 2]) {
      appendOTALog(`${reason}_reload_starting`, { attempt });
      markJsReloadPending(mmkv);
      isQueued = !(await completesWithin(reloadApp(OTA_RELOAD_OPTIONS), RESTART_WAIT_MS));
      if (isQueued) {
        appendOTALog(`${reason}_reload_queued`, { attempt });
        return;
      }
      // The request completes shortly before the restart, which ends this process.
      await pause(RESTART_WAIT_MS);
      clearJsReloadPending(mmkv);
      appendOTALog(`${reason}_reload_returned_without_restart`, { attempt });
    }
  } finally {
    setOtaReloadPending(false);
    if (!isQueued) clearJsReloadPending(mmkv);
  }
}
