import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { getCurrentRuntimeId, readNewLaunchLink } from '@/lib/navigation/launch';
import { NavigationState } from '@/lib/navigation/navigation-state';
import { clearJsReloadPending, markJsReloadPending } from '@/lib/navigation/route-state';
import { reloadApp } from '@/lib/platform/updates';
import { mmkv } from '@/lib/storage';
import { toOtaError } from '@/lib/updates/failureTriage';
import { setOtaReloadPending } from '@/lib/updates/otaMutex';
import { OTA_RELOAD_OPTIONS, settleBeforeReload } from '@/lib/updates/reload';
import {
  getReloadGuardCount,
  OTA_RELOAD_GUARD_KEY,
  type OtaReloadGuard,
  readReloadGuard,
  restoreReloadGuard,
  scheduleReloadGuardRecovery,
  shouldTripReloadGuard,
} from '@/lib/updates/reloadGuard';
import { keepLinkOverReload, OTA_RECOVERY_DEEP_LINK_KEY } from '@/lib/updates/startupUrl';
import { appendOTALog } from '@/lib/updates/updateLog';
import { reportException, reportMessage } from '@korvanta/utils/crashReporter';

const RELEASE = { context: LOG_CONTEXTS.RELEASE };

/** What the reload needs to know. Each function tells the state at the moment of the call. */
interface ReloadHost {
  isReloadAllowed(): boolean;
  tryPrepareReload(): boolean;
  tryCommitReload(): boolean;
  setReloading(isReloading: boolean): void;
}

export function reportReloadFailure(error: unknown, source: string): void {
  appendOTALog('reload_failed', { error: toOtaError(error).message });
  reportException(error, { tags: { source } });
  logger.error(RELEASE, '[Updates] Failed to reload app:', error);
}

/** Starts the app anew in a downloaded update. After "cancelled" the same update may be tried again. */
export async function reloadDownloadedUpdate(
  targetId: string,
  host: ReloadHost,
): Promise<'cancelled' | void> {
  if (!host.isReloadAllowed()) return 'cancelled';
  const runningId = getCurrentRuntimeId();
  const guard = readReloadGuard();
  const attempts = getReloadGuardCount(guard, targetId, runningId);
  if (shouldTripReloadGuard(guard, targetId, runningId)) {
    const extra = { targetId, runningId, attempts };
    appendOTALog('reload_loop_guard_tripped', extra);
    reportMessage('OTA reload loop guard tripped', { level: 'error', extra });
    logger.error(RELEASE, '[Updates] Reload loop guard tripped — not reloading', extra);
    return;
  }

  if (!host.tryPrepareReload()) return 'cancelled';
  appendOTALog('ota_ready_for_reload', { targetId });
  host.setReloading(true);
  // Behind the skeleton nobody has followed the link that launched the app, and a reloaded app has none.
  const [waitingLink] = await Promise.all([
    NavigationState.getReady() ? null : readNewLaunchLink(),
    settleBeforeReload(),
  ]).catch((error) => {
    host.setReloading(false);
    throw error;
  });
  if (!host.isReloadAllowed() || !host.tryCommitReload()) {
    host.setReloading(false);
    appendOTALog('reload_cancelled', { targetId });
    return 'cancelled';
  }
  await restart({ target: targetId, from: runningId, count: attempts + 1 }, waitingLink, host);
}

/** An attempt that ends without a restart leaves nothing behind, and does not count. */
async function restart(attempt: OtaReloadGuard, waitingLink: string | null, host: ReloadHost): Promise<void> {
  const previousGuard = mmkv.getString(OTA_RELOAD_GUARD_KEY);
  mmkv.set(OTA_RELOAD_GUARD_KEY, JSON.stringify(attempt));
  setOtaReloadPending(true);
  appendOTALog('reload_starting', {});

  const goOn = () => {
    clearJsReloadPending(mmkv);
    if (waitingLink) mmkv.remove(OTA_RECOVERY_DEEP_LINK_KEY);
    setOtaReloadPending(false);
    host.setReloading(false);
  };
  const recovery = scheduleReloadGuardRecovery(mmkv, previousGuard, () => {
    goOn();
    appendOTALog('reload_returned_without_restart', {});
  });
  try {
    keepLinkOverReload(mmkv, waitingLink);
    markJsReloadPending(mmkv);
    await reloadApp(OTA_RELOAD_OPTIONS);
  } catch (error) {
    clearTimeout(recovery);
    goOn();
    restoreReloadGuard(mmkv, previousGuard);
    reportReloadFailure(error, 'ota_reload');
  }
}
