import type { Analytics } from '@/lib/analytics/createAnalytics';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { platformName } from '@/lib/platform/device';
import { getNotificationPermission } from '@/lib/platform/notifications';
import type { NotificationPermission } from '@/lib/platform/notificationTypes';
import { appPreferencesMmkv, mmkv } from '@/lib/storage';
import { STORAGE_KEYS_NOTIFICATIONS } from '@korvanta/constants';

const { PERMISSION_ASKED, PERMISSION_REENABLE_PROMPT_SHOWN, PERMISSION_STATUS_LAST_KNOWN } =
  STORAGE_KEYS_NOTIFICATIONS;

const STATUSES = ['enabled', 'disabled', 'undetermined'] as const;
export type NotificationPermissionStatus = (typeof STATUSES)[number];

/** By iOS's number: not determined, denied, authorized, provisional, ephemeral. */
const IOS_STATUSES: NotificationPermissionStatus[] = [
  'undetermined',
  'disabled',
  'enabled',
  'enabled',
  'enabled',
];

export interface NotificationPermissionSnapshot {
  status: NotificationPermissionStatus;
  granted: boolean;
  canAskAgain: boolean;
  rawStatus: string;
  iosStatus: number | null;
  androidImportance: number | null;
}

export const markNotificationPermissionAsked = (): void => appPreferencesMmkv.set(PERMISSION_ASKED, true);

export function normalizeNotificationPermissionStatus(
  { granted, status, canAskAgain, ios }: NotificationPermission,
  platform: string = platformName,
): NotificationPermissionStatus {
  const iosStatus = platform === 'ios' && ios?.status !== undefined && IOS_STATUSES[ios.status];
  if (iosStatus) return iosStatus;
  if (granted === true || status === 'granted') return 'enabled';
  // Android says "denied" also before it has asked anybody.
  const isUnasked = canAskAgain === true && !appPreferencesMmkv.getBoolean(PERMISSION_ASKED);
  return status === 'denied' && !isUnasked ? 'disabled' : 'undetermined';
}

export const buildNotificationPermissionSnapshot = (
  answer: NotificationPermission,
  platform?: string,
): NotificationPermissionSnapshot => ({
  status: normalizeNotificationPermissionStatus(answer, platform),
  granted: answer.granted === true,
  canAskAgain: answer.canAskAgain === true,
  rawStatus: answer.status ?? 'unknown',
  iosStatus: answer.ios?.status ?? null,
  androidImportance: answer.android?.importance ?? null,
});

/** Null when the permission cannot be read. It never asks the shopper. */
export async function getNotificationPermissionSnapshot(): Promise<NotificationPermissionSnapshot | null> {
  try {
    return buildNotificationPermissionSnapshot(await getNotificationPermission());
  } catch (error) {
    logger.warn(
      { context: LOG_CONTEXTS.SYNC },
      '[NotificationPermission] Failed to read permission status',
      error,
    );
    return null;
  }
}

export const getNotificationPermissionAnalyticsProps = (snapshot: NotificationPermissionSnapshot) => ({
  current_status: snapshot.status,
  status: snapshot.status,
  raw_status: snapshot.rawStatus,
  granted: snapshot.granted,
  can_ask_again: snapshot.canAskAgain,
  ios_status: snapshot.iosStatus,
  android_importance: snapshot.androidImportance,
  platform: platformName,
});

/** Reads the permission and reports a change. Notifications that are on earn the shopper one more prompt. */
export async function syncNotificationPermissionStatus(
  source: string,
  track: Analytics['track'],
): Promise<NotificationPermissionSnapshot | null> {
  const snapshot = await getNotificationPermissionSnapshot();
  if (!snapshot) return null;
  const previous = STATUSES.find((status) => status === mmkv.getString(PERMISSION_STATUS_LAST_KNOWN));
  if (previous && previous !== snapshot.status) {
    const properties = getNotificationPermissionAnalyticsProps(snapshot);
    void track('notification_permission_changed', { ...properties, previous_status: previous, source });
  }
  mmkv.set(PERMISSION_STATUS_LAST_KNOWN, snapshot.status);
  if (snapshot.status === 'enabled') mmkv.remove(PERMISSION_REENABLE_PROMPT_SHOWN);
  return snapshot;
}

/** Once for as long as notifications stay off. */
export const shouldShowNotificationReenablePrompt = (status: NotificationPermissionStatus): boolean =>
  status === 'disabled' && mmkv.getBoolean(PERMISSION_REENABLE_PROMPT_SHOWN) !== true;

export const markNotificationReenablePromptShown = (): void =>
  mmkv.set(PERMISSION_REENABLE_PROMPT_SHOWN, true);
