import { guarded } from '@/lib/guarded';
import type { KeyValueStore } from '@/lib/platform/createKeyValueStore';
import { getLastNotificationResponse } from '@/lib/platform/notificationLaunch';
import type { NotificationResponse } from '@/lib/platform/notificationTypes';
import { mmkv } from '@/lib/storage';
import { STORAGE_KEYS_NOTIFICATIONS } from '@korvanta/constants';

export const HANDLED_NOTIFICATION_KEY = STORAGE_KEYS_NOTIFICATIONS.LAST_HANDLED;

type Response = NotificationResponse | null | undefined;

export function getNotificationResponseId(response: Response): string | undefined {
  const id: unknown = response?.notification?.request?.identifier;
  return typeof id === 'string' && id ? id : undefined;
}

export function hasUnhandledNotificationResponse(
  store: Pick<KeyValueStore, 'getString'>,
  response: Response,
): boolean {
  const id = getNotificationResponseId(response);
  return id !== undefined && id !== store.getString(HANDLED_NOTIFICATION_KEY);
}

export function markNotificationResponseHandled(
  store: Pick<KeyValueStore, 'set'>,
  response: Response,
): boolean {
  const id = getNotificationResponseId(response);
  if (id) store.set(HANDLED_NOTIFICATION_KEY, id);
  return id !== undefined;
}

/** Tells two taps apart: a push that replaces an earlier one has its identifier, but not its time. */
export function nameOfTap(response: Response): string | undefined {
  const id = getNotificationResponseId(response);
  return id && `${id} ${response?.notification.date}`;
}

export const readLastTap = () =>
  guarded('[DeepLink] The last notification could not be read:', getLastNotificationResponse);

/** Whether a tapped notification is still to be opened: then the start restores no place of its own. */
export const isNotificationWaiting = (): boolean => hasUnhandledNotificationResponse(mmkv, readLastTap());
