import { isMetaCppUrl } from '@/lib/attribution/isMetaCppUrl';
import { registerAndCapture } from '@/lib/attribution/registerAndCapture';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import type { AttributionData, ConversionReport } from '@/lib/platform/appAttribution';
import { platformName } from '@/lib/platform/device';
import { holdsSecret } from '@/lib/redactLink';
import type { ProductAnalyticsClient } from '@korvanta/analytics/client';
import { toPostHogProps } from '@korvanta/analytics/eventProperties';
import { isRecord } from '@korvanta/utils/isRecord';

import { normalizeAppsFlyerAttribution, textAt, withMetaCppSource } from './attribution-payload';
import { adoptTrackingId, captureReferral, readDeepLink, saveDeferredDeepLink } from './attributionLinks';
import {
  completeFirstLaunchTask,
  FIRST_LAUNCH_TASKS,
  type FirstLaunchTask,
  readFirstLaunchWork,
  writeFirstLaunchWork,
} from './firstLaunchWork';
import { startPowerUserWindow } from './powerUser';

const API = { context: LOG_CONTEXTS.API };

/** What the work needs of the attribution service. */
export interface InstallContext {
  posthog: ProductAnalyticsClient | null;
  sdkInitAt: number;
  launchUrl: Promise<string | null> | null;
  getAppsFlyerId(): Promise<string | null>;
}

/** The properties that go with every later event, and the fields that they are taken from. */
const SUPER_PROPERTIES = {
  attribution_source: 'media_source',
  attribution_campaign: 'campaign',
  attribution_ad: 'ad',
  attribution_adset: 'adset',
  attribution_adset_id: 'adset_id',
  attribution_adgroup: 'adgroup',
  attribution_channel: 'channel',
  attribution_af_channel: 'af_channel',
  attribution_keywords: 'keywords',
  attribution_ad_id: 'ad_id',
  attribution_campaign_id: 'campaign_id',
  attribution_match_type: 'match_type',
  attribution_status: 'af_status',
} as const;

/** Some versions of the service's library write the answer as a text. */
const isFirstLaunch = (data: AttributionData) =>
  data.is_first_launch === true || data.is_first_launch === 'true';

const msSinceInit = ({ sdkInitAt }: InstallContext) => (sdkInitAt ? Date.now() - sdkInitAt : null);

async function registerAttributionWithBackend(
  data: AttributionData,
  context: InstallContext,
): Promise<boolean> {
  const appsFlyerId = await context.getAppsFlyerId();
  const { posthog } = context;
  return registerAndCapture({
    path: 'first_launch',
    mediaSource: data.media_source,
    campaign: data.campaign,
    installTime: data.install_time,
    appsFlyerId,
    analytics: posthog && {
      track: (name, properties) => posthog.capture(name, toPostHogProps(properties)),
      getDistinctId: () => posthog.getDistinctId(),
    },
  });
}

async function sendAttributionToPostHog(data: AttributionData, context: InstallContext): Promise<boolean> {
  const { posthog } = context;
  if (!posthog) return false;
  const fields = normalizeAppsFlyerAttribution(data);
  posthog.capture('appsflyer_attribution_received', {
    ...fields,
    platform: platformName,
    is_first_launch: isFirstLaunch(data),
    ms_since_sdk_init: msSinceInit(context),
  });
  const properties = Object.entries(SUPER_PROPERTIES).map(([name, field]) => [
    name,
    fields[field] ?? 'unknown',
  ]);
  await posthog.register({ ...Object.fromEntries(properties), attribution_first_launch: true });
  return true;
}

/** Each tells whether it is done; one that is not runs again at the next start. */
const TASKS: Record<FirstLaunchTask, (data: AttributionData, context: InstallContext) => Promise<boolean>> = {
  register: registerAttributionWithBackend,
  posthog: sendAttributionToPostHog,
  referral: captureReferral,
  async deeplink(data) {
    const link = readDeepLink(data);
    return !link || saveDeferredDeepLink(link);
  },
};

async function runPendingFirstLaunchTasks(context: InstallContext): Promise<void> {
  const work = readFirstLaunchWork();
  if (!work) return;
  await Promise.all(
    work.pending.map(async (task) => {
      try {
        if (await TASKS[task](work.data, context)) completeFirstLaunchTask(task);
      } catch (error) {
        logger.error(API, `[AppsFlyer] First-launch task ${task} failed:`, error);
      }
    }),
  );
}

let firstLaunchRun: Promise<void> | null = null;

/** A call during a run gets the running one. */
export const runFirstLaunchWork = (context: InstallContext): Promise<void> =>
  (firstLaunchRun ??= runPendingFirstLaunchTasks(context).finally(() => (firstLaunchRun = null)));

const withoutSecrets = (data: AttributionData) =>
  Object.fromEntries(
    Object.entries(data).filter(([, value]) => typeof value !== 'string' || !holdsSecret(value)),
  );

let conversionCallbackCount = 0;

/** The service reports on the install at every launch; only the first report becomes work. */
export async function handleConversionData(report: ConversionReport, context: InstallContext): Promise<void> {
  const data = isRecord(report.data) ? withoutSecrets(report.data) : {};
  const isFirst = isFirstLaunch(data);
  logger.debug(API, '[AppsFlyer] onConversionDataSuccess', {
    callback_count: ++conversionCallbackCount,
    ms_since_sdk_init: msSinceInit(context),
    status: report.status,
    is_first_launch: isFirst,
    af_status: textAt(data, 'af_status'),
    media_source: textAt(data, 'media_source'),
    campaign: textAt(data, 'campaign'),
  });
  if (report.status !== 'success') return logger.error(API, 'Install conversion data error:', report);

  if (isFirst) {
    startPowerUserWindow();
    await adoptTrackingId(data);
  }
  const isFromMeta = isFirst && isMetaCppUrl(await context.launchUrl);
  // Two reports can arrive together, so the store is asked only after the waits.
  if (!readFirstLaunchWork()) {
    writeFirstLaunchWork({
      data: isFromMeta ? withMetaCppSource(data) : data,
      pending: isFirst ? FIRST_LAUNCH_TASKS : ['register'],
    });
  }
  await runFirstLaunchWork(context);
}
