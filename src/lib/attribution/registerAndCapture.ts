import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { platformName } from '@/lib/platform/device';
import { getDeviceId } from '@/lib/platform/getDeviceId';
import { getVerifiedUserId } from '@/lib/supabase';
import type { EventProperties } from '@korvanta/analytics/client';
import { api } from '@korvanta/api';

import { ATTRIBUTION_EVENT_NAME, type ATTRIBUTION_REGISTER_PATHS } from './constants';

interface RegisterOptions {
  path: (typeof ATTRIBUTION_REGISTER_PATHS)[keyof typeof ATTRIBUTION_REGISTER_PATHS];
  mediaSource?: unknown;
  campaign?: unknown;
  installTime?: unknown;
  appsFlyerId?: string | null;
  /** Looked up when it is not given at all; an empty one stands for nobody. */
  userId?: string | null;
  analytics?: {
    track(name: string, properties?: EventProperties): unknown;
    getDistinctId(): string | null | undefined;
  } | null;
}

const textOf = (value: unknown) => (typeof value === 'string' && value.trim() ? value : undefined);

/** Tells the backend who installed the app and by which source, and reports the tag that it answers. Never fails. */
export async function registerAndCapture({ path, analytics, ...options }: RegisterOptions): Promise<boolean> {
  const deviceId = await getDeviceId().catch(() => null);
  if (!deviceId) return false;
  try {
    const userId = options.userId === undefined ? await getVerifiedUserId() : options.userId;
    const mediaSource = textOf(options.mediaSource);
    const { tag, source } = await api.attribution.register({
      device_id: deviceId,
      platform: platformName,
      media_source: mediaSource,
      campaign: textOf(options.campaign),
      posthog_user_id: textOf(analytics?.getDistinctId()),
      user_id: textOf(userId),
      appsflyer_id: textOf(options.appsFlyerId),
      install_time: textOf(options.installTime),
    });
    analytics?.track(ATTRIBUTION_EVENT_NAME, {
      tag,
      source,
      media_source: mediaSource ?? null,
      platform: platformName,
      path,
    });
    return true;
  } catch (error) {
    logger.error({ context: LOG_CONTEXTS.API }, `[attribution] register (${path}) failed`, error);
    return false;
  }
}
