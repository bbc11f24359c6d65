import { readJson } from '@/lib/storage/readJson';

import { createKeyValueStore } from './createKeyValueStore';
import type { NotificationResponse } from './notificationTypes';

/** What the browser's notification centre keeps. The development backend's control page writes here too. */
export const browserNotifications = createKeyValueStore('notifications');

/** The tap that started the app. It is removed at once, so that no later start takes it for its own. */
const launchResponse = (readJson(browserNotifications, 'launch') ?? null) as NotificationResponse | null;
if (launchResponse) browserNotifications.remove('launch');

export const getLastNotificationResponse = (): NotificationResponse | null => launchResponse;

export function showNotificationsInForeground(): void {}
