import { type KeyValueStore } from '@/lib/platform/createKeyValueStore';
import { setUpdateRequestHeadersOverride } from '@/lib/platform/updates';

import { keepLinkOverReload, OTA_CHANNEL_OVERRIDE_KEY, OTA_PREVIEW_RECOVERY_GUARD_KEY } from './startupUrl';

/** Has the update service ask for this channel; without one, for the build's own. */
export const requestUpdateChannel = (channel: string | null | undefined): void =>
  setUpdateRequestHeadersOverride(channel ? { 'expo-channel-name': channel } : null);

/** A preview channel carries the build of one pull request. */
export const isPreviewChannel = (channel: string | null | undefined): channel is string =>
  /^preview-pr-\d+$/.test(channel ?? '');

/** Leads the app from a preview that has expired back to its own channel. Tells whether it started a reload. */
export async function recoverExpiredPreviewChannel(
  store: Pick<KeyValueStore, 'getString' | 'set' | 'remove'>,
  readLaunchLink: () => Promise<string | null>,
  fetchUpdate: () => Promise<unknown>,
  reload: () => Promise<void>,
): Promise<boolean> {
  const channel = store.getString(OTA_CHANNEL_OVERRIDE_KEY);
  if (!isPreviewChannel(channel)) return false;
  store.remove(OTA_CHANNEL_OVERRIDE_KEY);
  if (store.getString(OTA_PREVIEW_RECOVERY_GUARD_KEY) === channel) return false;
  store.set(OTA_PREVIEW_RECOVERY_GUARD_KEY, channel);

  keepLinkOverReload(store, await readLaunchLink());
  // Without the directive the reload still leaves the expired channel.
  await fetchUpdate().catch(() => {});
  await reload();
  return true;
}
