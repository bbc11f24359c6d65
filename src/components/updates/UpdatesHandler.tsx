import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState } from 'react-native';

import { useAnalytics } from '@/hooks/useAnalytics';
import { useStableHandler } from '@/hooks/useStableHandler';
import { runningUpdate, useUpdateServiceState } from '@/lib/platform/updates';
import { releaseOtaMutex, tryAcquireOtaMutex } from '@/lib/updates/otaMutex';
import { appendOTALog } from '@/lib/updates/updateLog';

import { shouldReloadOta } from './gatePhases';
import { OtaLoadingScreen } from './OtaLoadingScreen';
import { reloadDownloadedUpdate, reportReloadFailure } from './reloadDownloadedUpdate';
import { UpdateChecker } from './UpdateChecker';
import { useLaunchReports } from './useLaunchReports';
import { useOtaStartupGate } from './useOtaStartupGate';

const MUTEX_RETRY_MS = 1_000;

interface UpdatesHandlerProps {
  /** When the first screen stops waiting, in milliseconds since the epoch. */
  deadline: number;
  enabled?: boolean;
  /** A downloaded update may be applied at once, as long as the gate allows it. */
  reloadOnDownload?: boolean;
  featureFlagsReady?: boolean;
  gateStartup?: boolean;
  /** Without it the gate is off. */
  onStartupSettled?: (isSettled: boolean) => void;
  /** The channel to ask for where none is stored. */
  channelOverride?: string | null;
  checkOnLaunch?: boolean;
  checkOnForeground?: boolean;
}

/** Keeps the app's code current: it reloads behind the skeleton, and otherwise leaves an update for the next launch. */
export function UpdatesHandler({
  deadline,
  enabled = true,
  reloadOnDownload = false,
  featureFlagsReady = true,
  gateStartup = true,
  onStartupSettled,
  channelOverride = null,
  checkOnLaunch = false,
  checkOnForeground = true,
}: UpdatesHandlerProps) {
  const { track } = useAnalytics();
  const service = useUpdateServiceState();
  const [isDownloadInFlight, setDownloading] = useState(false);
  const [isReloading, setReloading] = useState(false);
  // The update that is being reloaded into, or was given up on.
  const [reloadTarget, setReloadTarget] = useState<string>();
  const [isActive, setIsActive] = useState(AppState.currentState === 'active');
  const lastAppState = useRef(AppState.currentState);
  useLaunchReports(service);

  const pending = service.pendingManifest;
  const pendingId =
    shouldReloadOta(pending, runningUpdate.updateId) && pending.id !== reloadTarget ? pending.id : null;
  const isDownloading = isDownloadInFlight || (service.isDownloading && !service.downloadError);
  const isGateEnabled = enabled && gateStartup && !!onStartupSettled;
  const gate = useOtaStartupGate(deadline, {
    enabled: isGateEnabled,
    flagsReady: featureFlagsReady,
    reloadEnabled: reloadOnDownload,
    reloading: isReloading,
    busy:
      service.isStartupProcedureRunning ||
      service.isChecking ||
      isDownloading ||
      isReloading ||
      pendingId !== null,
  });

  const { deferred, ready, reloadWindowOpen, tryPrepareReload, tryCommitReload } = gate;
  useEffect(() => {
    if (isGateEnabled) appendOTALog('startup_budget', { deadline });
  }, [isGateEnabled, deadline]);
  useEffect(() => {
    if (deferred) appendOTALog('startup_reload_deferred');
  }, [deferred]);
  useEffect(() => {
    if (ready) onStartupSettled?.(true);
  }, [ready, onStartupSettled]);

  const isReloadAllowed = useStableHandler(
    () => enabled && reloadOnDownload && gate.canStartReload() && lastAppState.current === 'active',
  );
  async function reloadInto(updateId: string) {
    setReloadTarget(updateId);
    const outcome = await reloadDownloadedUpdate(updateId, {
      isReloadAllowed,
      tryPrepareReload,
      tryCommitReload,
      setReloading,
    });
    if (outcome === 'cancelled') setReloadTarget(undefined);
  }

  const describeHost = useStableHandler(() => ({
    enabled,
    channelOverride,
    track,
    setDownloading,
    isReloadAllowed,
    reloadInto,
  }));
  const [checker] = useState(() => new UpdateChecker(describeHost));
  useEffect(() => {
    const listener = AppState.addEventListener('change', (state) => {
      const isReturn = state === 'active' && /inactive|background/.test(lastAppState.current);
      lastAppState.current = state;
      setIsActive(state === 'active');
      if (isReturn && checkOnForeground) void checker.check('foreground');
    });
    return () => listener.remove();
  }, [checker, checkOnForeground]);
  useEffect(() => () => checker.cancelRetry(), [checker]);

  const isLaunchChecked = useRef(false);
  useEffect(() => {
    if (!enabled || !checkOnLaunch || isLaunchChecked.current) return;
    isLaunchChecked.current = true;
    void checker.check('launch');
  }, [checker, enabled, checkOnLaunch]);

  // The service may have downloaded an update by itself.
  const mayReload = enabled && reloadOnDownload && isActive;
  const applicableId = mayReload && reloadWindowOpen && !service.isStartupProcedureRunning ? pendingId : null;
  const tryApply = useEffectEvent((updateId: string) => {
    if (!isReloadAllowed() || !tryAcquireOtaMutex()) return;
    void reloadInto(updateId)
      .catch((error) => reportReloadFailure(error, 'ota_pending_reload'))
      .finally(releaseOtaMutex);
  });
  useEffect(() => {
    if (applicableId === null) return;
    const first = setTimeout(() => tryApply(applicableId), 0);
    const again = setInterval(() => tryApply(applicableId), MUTEX_RETRY_MS);
    return () => {
      clearTimeout(first);
      clearInterval(again);
    };
  }, [applicableId]);

  return (
    <OtaLoadingScreen
      downloading={mayReload && ready && reloadWindowOpen && (isDownloading || applicableId !== null)}
      reloading={mayReload && ready && !deferred && isReloading}
    />
  );
}
