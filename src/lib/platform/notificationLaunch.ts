import * as Notifications from 'expo-notifications';

import type { NotificationResponse } from './notificationTypes';

/** The latest tap on a notification in this run, the one that started the app included. */
export const getLastNotificationResponse = (): NotificationResponse | null =>
  Notifications.getLastNotificationResponse();

/** Left to itself the system hides what arrives while the app is open. */
export function showNotificationsInForeground(): void {
  Notifications.setNotificationHandler({
    handleNotification: async () => ({
      shouldShowBanner: true,
      shouldShowList: true,
      shouldPlaySound: true,
      shouldSetBadge: true,
    }),
  });
}
