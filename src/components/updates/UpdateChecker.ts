import type { Analytics } from '@/lib/analytics/createAnalytics';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { readNewLaunchLink } from '@/lib/navigation/launch';
import { checkForUpdate, fetchUpdate, runningUpdate, type UpdateManifest } from '@/lib/platform/updates';
import { mmkv } from '@/lib/storage';
import { reportOtaFailure, toOtaError } from '@/lib/updates/failureTriage';
import { releaseOtaMutex, tryAcquireOtaMutex } from '@/lib/updates/otaMutex';
import { recoverExpiredPreviewChannel, requestUpdateChannel } from '@/lib/updates/previewChannel';
import { reloadWithRestartRecovery } from '@/lib/updates/reload';
import { OTA_CHANNEL_OVERRIDE_KEY } from '@/lib/updates/startupUrl';
import { appendOTALog } from '@/lib/updates/updateLog';
import { addBreadcrumb } from '@korvanta/utils/crashReporter';

import { afterFailure, afterSuccess, type CheckOccasion, isCheckDue, NO_CHECKS } from './checkSchedule';
import { shouldReloadOta } from './gatePhases';

const RELEASE = { context: LOG_CONTEXTS.RELEASE };

/** The handler as it is at the moment of asking. */
interface CheckHost {
  enabled: boolean;
  channelOverride: string | null;
  track: Analytics['track'];
  setDownloading(isDownloading: boolean): void;
  isReloadAllowed(): boolean;
  reloadInto(updateId: string): Promise<void>;
}

type Facts = Record<string, unknown>;

function note(event: string, breadcrumb: string, line: string, data: Facts, launch?: Facts): void {
  appendOTALog(event, data);
  addBreadcrumb({ category: 'ota', level: 'info', message: breadcrumb, data: { ...launch, ...data } });
  logger.info(RELEASE, `[Updates] ${line}`, data);
}

function describeLaunch(channelOverride: string | null) {
  const { channel, runtimeVersion, updateId, isEmergencyLaunch, isEmbeddedLaunch } = runningUpdate;
  return { channel, channelOverride, runtimeVersion, updateId, isEmergencyLaunch, isEmbeddedLaunch };
}

type Launch = ReturnType<typeof describeLaunch>;

function leaveExpiredPreview({ channelOverride }: Launch): Promise<boolean> {
  appendOTALog('expired_preview_rollback', { channelOverride });
  requestUpdateChannel(null);
  return recoverExpiredPreviewChannel(mmkv, readNewLaunchLink, fetchUpdate, () =>
    reloadWithRestartRecovery('expired_preview'),
  );
}

/** Asks for an update and downloads it. A failure is tried again by itself, and never reaches the shopper. */
export class UpdateChecker {
  private history = NO_CHECKS;
  private retry: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly host: () => CheckHost) {}

  async check(occasion: CheckOccasion): Promise<void> {
    if (!this.host().enabled) return appendOTALog('skipped_disabled', { channel: runningUpdate.channel });
    if (!tryAcquireOtaMutex()) return appendOTALog('skipped_concurrent', {});
    const attempt = this.history.failures + 1;
    let stage = 'ota_check';
    try {
      if (!isCheckDue(this.history, occasion, Date.now())) return;
      this.cancelRetry();
      // A stored override counts even when it is empty: that is how an admin asks for the build's channel.
      const launch = describeLaunch(mmkv.getString(OTA_CHANNEL_OVERRIDE_KEY) ?? this.host().channelOverride);
      requestUpdateChannel(launch.channelOverride);
      note('checking', 'Checking for update', 'Checking for updates...', { ...launch, attempt });

      const { isAvailable, isRollBackToEmbedded, manifest, reason = 'unknown' } = await checkForUpdate();
      if (isRollBackToEmbedded && (await leaveExpiredPreview(launch))) return;
      if (isAvailable && shouldReloadOta(manifest, launch.updateId)) {
        stage = 'ota_fetch';
        await this.download(manifest, launch, attempt);
      } else {
        note('no_update', 'No update available', 'App is up to date', { reason }, launch);
      }
      this.history = afterSuccess(this.history, Date.now());
    } catch (error) {
      appendOTALog('check_failed', { attempt, error: toOtaError(error).message });
      reportOtaFailure(error, stage, { attempt });
      logger.warn(RELEASE, '[Updates] Failed to check/download update:', error);
      const { history, retryInMs } = afterFailure(this.history, Date.now());
      this.history = history;
      if (retryInMs !== null) this.retry = setTimeout(() => void this.check('retry'), retryInMs);
    } finally {
      this.host().setDownloading(false);
      releaseOtaMutex();
    }
  }

  cancelRetry(): void {
    clearTimeout(this.retry);
  }

  private async download(offered: UpdateManifest, launch: Launch, attempt: number): Promise<void> {
    const { channel, channelOverride } = launch;
    const offer = {
      ...launch,
      newUpdateId: offered.id,
      createdAt: offered.createdAt,
      manifestKeys: Object.keys(offered),
    };
    this.host().setDownloading(true);
    note('update_available', 'Update available — downloading', 'Update available, downloading...', offer);
    try {
      const startedAt = Date.now();
      const { isNew, manifest } = await fetchUpdate();
      const downloadDurationMs = Date.now() - startedAt;
      const [event, breadcrumb] = isNew
        ? ['downloaded', 'Update downloaded']
        : ['already_cached', 'Update already cached'];
      note(event, breadcrumb, 'Update downloaded', { isNew, downloadDurationMs }, launch);
      if (!isNew) return;

      const host = this.host();
      void host.track('ota_update_downloaded', {
        channel,
        channelOverride,
        updateId: manifest?.id,
        downloadDurationMs,
      });
      if (host.isReloadAllowed() && shouldReloadOta(manifest, launch.updateId))
        await host.reloadInto(manifest.id);
      else appendOTALog('downloaded_will_apply_next_launch', {});
    } catch (failure) {
      const error = toOtaError(failure).message;
      appendOTALog('fetch_failed', { error, ...offer });
      void this.host().track('ota_download_failed', { channel, channelOverride, error, attempt });
      logger.warn(RELEASE, '[Updates] Failed to fetch update:', failure);
      throw failure;
    }
  }
}
