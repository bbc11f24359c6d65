import { trackingService } from '@/lib/attribution/TrackingService';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { platformName } from '@/lib/platform/device';
import { getDeviceId } from '@/lib/platform/getDeviceId';
import { getTrackingPermission, readAdvertisingId } from '@/lib/platform/trackingPermission';
import { mmkv } from '@/lib/storage';
import { getCurrentUserId } from '@/lib/supabase';
import { api } from '@korvanta/api';
import { STORAGE_KEYS_TRACKING } from '@korvanta/constants';

import { metaService } from './MetaService';

const { DEVICE_AD_IDS_SENT } = STORAGE_KEYS_TRACKING;

async function readIdentifiers() {
  const [signals, advertisingId] = await Promise.all([
    metaService.getClickSignals(''),
    readAdvertisingId().catch(() => null),
  ]);
  return {
    madid: advertisingId ?? signals.madid,
    anon_id: signals.anon_id,
    advertiser_tracking_enabled: signals.advertiser_tracking_enabled,
    extinfo: signals.extinfo,
    posthog_distinct_id: trackingService.getPostHogUserId() ?? undefined,
    posthog_anon_id: trackingService.getPostHogAnonymousId() ?? undefined,
  };
}

async function register(granted: boolean | undefined): Promise<void> {
  if (granted === undefined) {
    const permission = await getTrackingPermission();
    if (permission.status === 'undetermined') return;
    granted = permission.granted;
  }
  const deviceId = await getDeviceId();
  if (!deviceId) return;
  const payload = {
    device_id: deviceId,
    platform: platformName,
    tracking_granted: granted,
    ...(granted && (await readIdentifiers())),
  };
  const fingerprint = JSON.stringify([payload, (await getCurrentUserId()) ?? null]);
  if (mmkv.getString(DEVICE_AD_IDS_SENT) === fingerprint) return;
  await api.attribution.registerAdIds(payload);
  mmkv.set(DEVICE_AD_IDS_SENT, fingerprint);
}

let lastRegistration = Promise.resolve();

/** Registers the device's advertising ids, once for each set of them and each shopper. Calls follow each other. */
export const syncDeviceAdIds = (granted?: boolean): Promise<void> =>
  (lastRegistration = lastRegistration
    .then(() => register(granted))
    .catch((error) => logger.error({ context: LOG_CONTEXTS.API }, '[ad-ids] sync failed', error)));
