import { guarded } from '@/lib/guarded';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { platformName } from '@/lib/platform/device';
import { deviceInfo } from '@/lib/platform/deviceInfo';
import { installedVersion } from '@/lib/platform/installedVersion';
import { supportChat } from '@/lib/platform/supportChat';
import type { ProductAnalyticsClient } from '@korvanta/analytics/client';
import { POSTHOG_API_KEY, POSTHOG_HOST, SENTRY_ORGANIZATION, SENTRY_WEB_URL } from '@korvanta/constants';
import { getCrashUser, setCrashUser } from '@korvanta/utils/crashReporter';

/* What an agent needs to follow a shopper's trail. None of these fails. */

const LOG = { context: LOG_CONTEXTS.API };

function setSessionStrings(strings: Record<string, string | null | undefined>): boolean {
  try {
    for (const [key, value] of Object.entries(strings)) if (value) supportChat.setSessionString(key, value);
    return true;
  } catch {
    return false;
  }
}

export function syncCrispWithDevice(): void {
  setSessionStrings({
    app_version: installedVersion,
    app_build: deviceInfo.buildNumber,
    js_version: deviceInfo.jsVersion,
    os: `${platformName} ${deviceInfo.osVersion}`,
    device_model: deviceInfo.model,
  });
}

export function syncCrispWithPostHog(
  client: Pick<ProductAnalyticsClient, 'getDistinctId'> | null | undefined,
): void {
  guarded('[CrispPostHogSync] Failed to sync Crisp with PostHog', () => {
    const id = client?.getDistinctId();
    if (!id) return;
    const url = `${POSTHOG_HOST}/project/${POSTHOG_API_KEY}/person/${encodeURIComponent(id)}`;
    if (setSessionStrings({ posthog_distinct_id: id, posthog_person_url: url })) {
      logger.log(LOG, '[CrispPostHogSync] Synced Crisp with PostHog');
    } else logger.warn(LOG, '[CrispPostHogSync] setData not available, only setTokenId applied');
  });
}

/** With an id, that also becomes whom crash reports are about. */
export function syncCrispWithSentry(id?: string | null, email?: string | null, isGuest = false): void {
  guarded('[CrispSentrySync] Failed to sync Crisp with Sentry', () => {
    if (id) setCrashUser({ id, email: email || undefined, username: isGuest ? `guest_${id}` : undefined });
    const userId = id || getCrashUser()?.id;
    if (!userId) return logger.log(LOG, '[CrispSentrySync] No sentry user id');
    const link = (page: string) =>
      `${SENTRY_WEB_URL}/organizations/${SENTRY_ORGANIZATION}/${page}/?query=user.id:${encodeURIComponent(userId)}`;
    if (
      setSessionStrings({
        sentry_user_id: userId,
        sentry_user_url: link('issues'),
        sentry_replay_url: link('replays'),
      })
    ) {
      logger.log(LOG, '[CrispSentrySync] Synced Crisp with Sentry');
    } else logger.warn(LOG, '[CrispSentrySync] setSessionString not available');
  });
}

const SYNC_DELAY_MS = 100;

/** Makes both links a moment after the shopper is known, unless they have signed out by then. */
export function syncCrispSoon(
  client: ProductAnalyticsClient | null,
  who: { id: string; email?: string | null; isGuest?: boolean },
  signal: AbortSignal,
): void {
  setTimeout(() => {
    if (signal.aborted) return;
    syncCrispWithDevice();
    syncCrispWithPostHog(client);
    syncCrispWithSentry(who.id, who.email, who.isGuest);
  }, SYNC_DELAY_MS);
}
