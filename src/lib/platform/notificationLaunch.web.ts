import { readJson } from '@/lib/storage/readJson';

import { createKeyValueStore } from './createKeyValueStore';
import type { NotificationResponse } from './notificationTypes';

/** What the browser's notification centre keeps. The development backend's control page writes here too. */
export const browserNotifications = createKeyValueStore('notifications');

/** A tap starts one run of the app, and no later one. */
const launchResponse = (readJson(browserNotifications, 'launch') ?? null) as NotificationResponse | null;
if (launchResponse) browserNotifications.remove('launch');

export const getLastNotificationResponse = (): NotificationResponse | null => launchResponse;

export function showNotificationsInForeground(): void {}
