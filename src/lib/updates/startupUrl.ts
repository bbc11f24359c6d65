import type { KeyValueStore } from '@/lib/platform/createKeyValueStore';
import { holdsSecret } from '@/lib/redactLink';

export const OTA_CHANNEL_OVERRIDE_KEY = 'ota_channel_override';
export const OTA_RECOVERY_DEEP_LINK_KEY = 'ota_recovery_deep_link';
export const OTA_PREVIEW_RECOVERY_GUARD_KEY = 'ota_preview_recovery_guard';

/** Keeps the link that launched the app for the first screen after a reload, unless it signs somebody in. */
export function keepLinkOverReload(store: Pick<KeyValueStore, 'set'>, link: string | null): void {
  if (link && !holdsSecret(link)) store.set(OTA_RECOVERY_DEEP_LINK_KEY, link);
}

/**
 * The link that this launch follows: the one kept over a reload into an update or back from an expired
 * preview, else the one that launched the app. Taken once per launch.
 */
export async function getStartupURL(
  store: Pick<KeyValueStore, 'getString' | 'remove'>,
  readLaunchLink: () => Promise<string | null>,
): Promise<string | null> {
  const keptLink = store.getString(OTA_RECOVERY_DEEP_LINK_KEY);
  store.remove(OTA_RECOVERY_DEEP_LINK_KEY);
  store.remove(OTA_PREVIEW_RECOVERY_GUARD_KEY);
  return keptLink || readLaunchLink();
}

/** Whether a recovery has left anything for this launch to take. */
export const hasRecoveryRecords = (store: Pick<KeyValueStore, 'contains'>): boolean =>
  store.contains(OTA_RECOVERY_DEEP_LINK_KEY) || store.contains(OTA_PREVIEW_RECOVERY_GUARD_KEY);
