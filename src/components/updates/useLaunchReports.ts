import { useEffect, useRef } from 'react';

import { useAnalytics } from '@/hooks/useAnalytics';
import { usePostHog } from '@/lib/analytics/PostHogContext';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { getCurrentRuntimeId } from '@/lib/navigation/launch';
import { runningUpdate, type UpdateServiceState } from '@/lib/platform/updates';
import { appPreferencesMmkv, mmkv } from '@/lib/storage';
import { reportOtaFailure } from '@/lib/updates/failureTriage';
import { OTA_RELOAD_GUARD_KEY, readReloadGuard } from '@/lib/updates/reloadGuard';
import { appendOTALog } from '@/lib/updates/updateLog';
import { reportMessage } from '@korvanta/utils/crashReporter';

const RELEASE = { context: LOG_CONTEXTS.RELEASE };

/** The update whose first start was reported. */
const REPORTED_UPDATE_KEY = 'ota_reported_update';

function reportStartupProcedure({ checkError, downloadError }: UpdateServiceState): void {
  const { channel, updateId, isEmergencyLaunch, emergencyLaunchReason: reason } = runningUpdate;
  if (checkError) {
    appendOTALog('native_check_error', { error: checkError.message, channel, updateId });
    reportOtaFailure(checkError, 'ota_native_check', { channel, updateId, isEmergencyLaunch });
    logger.warn(RELEASE, '[Updates] Native check error:', checkError.message);
  }
  if (downloadError) {
    appendOTALog('native_download_error', { error: downloadError.message, channel, updateId });
    reportOtaFailure(downloadError, 'ota_native_download', { channel, updateId });
    logger.warn(RELEASE, '[Updates] Native download error:', downloadError.message);
  }
  if (isEmergencyLaunch) {
    appendOTALog('emergency_launch', { reason, channel, updateId });
    reportMessage('OTA emergency launch', { level: 'error', extra: { reason, channel, updateId } });
    logger.error(RELEASE, '[Updates] Emergency launch:', reason);
  }
}

/** Tells once how this launch went, and forgets the reloads that were counted for another bundle. */
export function useLaunchReports(service: UpdateServiceState): void {
  const isProcedureReported = useRef(false);
  useEffect(() => {
    if (service.isStartupProcedureRunning || isProcedureReported.current) return;
    isProcedureReported.current = true;
    reportStartupProcedure(service);
  }, [service]);

  useEffect(() => {
    const guard = readReloadGuard();
    if (guard && guard.from !== getCurrentRuntimeId()) mmkv.remove(OTA_RELOAD_GUARD_KEY);
  }, []);

  const { track } = useAnalytics();
  const hasClient = usePostHog() !== null;
  const isLaunchReported = useRef(false);
  useEffect(() => {
    if (!hasClient || isLaunchReported.current) return;
    isLaunchReported.current = true;
    const { channel, updateId, createdAt, isEmbeddedLaunch, isEmergencyLaunch } = runningUpdate;
    if (isEmergencyLaunch) {
      void track('ota_update_crashed', { channel, updateId, reason: runningUpdate.emergencyLaunchReason });
    } else if (
      !isEmbeddedLaunch &&
      updateId &&
      updateId !== appPreferencesMmkv.getString(REPORTED_UPDATE_KEY)
    ) {
      appPreferencesMmkv.set(REPORTED_UPDATE_KEY, updateId);
      void track('ota_update_applied', { channel, updateId, createdAt: createdAt?.toISOString() ?? null });
    }
  }, [hasClient, track]);
}
