import * as Device from 'expo-device';
import { openSettings } from 'expo-linking';
import * as Notifications from 'expo-notifications';
import { Platform } from 'react-native';

import { getEnv } from '@korvanta/constants';

import type {
  DeliveredNotification,
  NotificationContent,
  NotificationPermission,
  NotificationResponse,
  NotificationTrigger,
  ScheduledNotification,
  Subscription,
} from './notificationTypes';

const CHANNEL_ID = 'deals';

export const getNotificationPermission = (): Promise<NotificationPermission> =>
  Notifications.getPermissionsAsync();

/** Shows the system's question, where it may still be asked. */
export const requestNotificationPermission = (): Promise<NotificationPermission> =>
  Notifications.requestPermissionsAsync();

export const openNotificationSettings = (): Promise<void> => openSettings();

/** The address of this device at the push service. Fails in a build that has no project there. */
export async function getPushToken(): Promise<string> {
  const projectId = getEnv(['NEXT_PUBLIC_PUSH_PROJECT_ID'], '');
  if (!projectId) throw new Error('Registration cannot proceed without the push project id.');
  return (await Notifications.getExpoPushTokenAsync({ projectId })).data;
}

export const getNativeDevicePushToken = (): Promise<{ type?: string; data?: unknown }> =>
  Notifications.getDevicePushTokenAsync();

export const getDeviceName = (): string | null => Device.deviceName;

/** Android shows a notification as a banner only in a channel of high importance. */
export async function ensureNotificationChannel(): Promise<void> {
  if (Platform.OS !== 'android') return;
  const importance = Notifications.AndroidImportance.HIGH;
  const channel = await Notifications.getNotificationChannelAsync(CHANNEL_ID);
  if ((channel?.importance ?? 0) >= importance) return;
  await Notifications.setNotificationChannelAsync(CHANNEL_ID, { name: 'Deals', importance });
}

/** Gives the id of the scheduled notification. */
export function scheduleNotification(
  content: NotificationContent,
  when: NotificationTrigger,
): Promise<string> {
  const { DATE, TIME_INTERVAL } = Notifications.SchedulableTriggerInputTypes;
  return Notifications.scheduleNotificationAsync({
    content: { ...content, data: content.data as Record<string, unknown>, sound: true },
    trigger:
      'date' in when
        ? { type: DATE, date: when.date, channelId: CHANNEL_ID }
        : { type: TIME_INTERVAL, seconds: when.seconds, repeats: false, channelId: CHANNEL_ID },
  });
}

export const cancelScheduledNotification = (id: string): Promise<void> =>
  Notifications.cancelScheduledNotificationAsync(id);

export const getScheduledNotifications = (): Promise<ScheduledNotification[]> =>
  Notifications.getAllScheduledNotificationsAsync();

export const addNotificationListener = (
  listener: (notification: DeliveredNotification) => void,
): Subscription => Notifications.addNotificationReceivedListener(listener);

export const addNotificationResponseListener = (
  listener: (response: NotificationResponse) => void,
): Subscription => Notifications.addNotificationResponseReceivedListener(listener);
