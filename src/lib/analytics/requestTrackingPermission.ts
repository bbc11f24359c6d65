import { appsFlyerService } from '@/lib/appsflyer/AppsFlyerService';
import { firebaseAnalyticsService } from '@/lib/firebase/FirebaseAnalyticsService';
import { syncDeviceAdIds } from '@/lib/meta/adIds';
import { metaService } from '@/lib/meta/MetaService';
import {
  askTrackingPermission,
  getTrackingPermission,
  type TrackingPermission,
} from '@/lib/platform/trackingPermission';
import { isRevylTestRuntime } from '@/lib/revyl/runtime';
import { tiktokService } from '@/lib/tiktok/TikTokService';

import type { Analytics } from './createAnalytics';

type Track = Analytics['track'];

function reportServicesThatFailed(track: Track, { granted, status }: TrackingPermission): void {
  const answer = { att_granted: granted, att_status: status };
  const reportMeta = async () => {
    const meta = await metaService.getDiagnostics();
    if (!meta.meta_initialized) await track('meta_sdk_diagnostic', { ...meta, ...answer });
  };
  const reportTikTok = async () => {
    const tiktok = tiktokService.getDiagnostics();
    if (tiktok.tiktok_initialized && tiktok.tiktok_init_error === 'none') return;
    await track('tiktok_sdk_diagnostic', { ...tiktok, ...answer });
  };
  void Promise.allSettled([reportMeta(), reportTikTok()]);
}

async function askAndTellServices(track: Track): Promise<void> {
  let permission = await getTrackingPermission();
  if (permission.status === 'undetermined' && !isRevylTestRuntime())
    permission = await askTrackingPermission();
  const { granted } = permission;
  await metaService.setAdvertiserTrackingEnabled(granted);
  tiktokService.setAdvertiserTrackingEnabled(granted);
  await firebaseAnalyticsService.setTrackingConsent(granted);
  void syncDeviceAdIds(granted);
  reportServicesThatFailed(track, permission);
}

let request: Promise<void> | undefined;

/** Asks once in a run, where the system has a question. Whatever comes of it, the services that waited then start. */
export const requestTrackingPermission = (track: Track): Promise<void> =>
  (request ??= askAndTellServices(track)
    .catch(() => {})
    .then(() => {
      metaService.activateApp();
      return appsFlyerService.start();
    }));
