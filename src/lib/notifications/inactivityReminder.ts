import { LOG_CONTEXTS, logger } from '@/lib/logger';
import {
  cancelScheduledNotification,
  getNotificationPermission,
  scheduleNotification,
} from '@/lib/platform/notifications';
import { mmkv } from '@/lib/storage';
import { STORAGE_KEYS_NOTIFICATIONS } from '@korvanta/constants';

const DEBUG = { context: LOG_CONTEXTS.DEBUG };
const { INACTIVITY_NOTIFICATION_ID, INACTIVITY_NOTIFICATION_SENT } = STORAGE_KEYS_NOTIFICATIONS;
const DELAY_SECONDS = 1_800;

const REMINDER = {
  title: "You're missing out...",
  body: "Korvanta's editorial team compiled 200+ of the best deals today! Check out the Top Picks section to start saving more",
  data: { type: 'inactivity_reminder', url: '/' },
};

/** Points a new shopper back to the app, once. Gives the notification's id, or null when none was scheduled. */
export async function scheduleInactivityNotification(): Promise<string | null> {
  try {
    if (mmkv.getBoolean(INACTIVITY_NOTIFICATION_SENT)) return null;
    if ((await getNotificationPermission()).status !== 'granted') return null;
    // A tutorial that is begun anew must not leave two of them.
    const earlier = mmkv.getString(INACTIVITY_NOTIFICATION_ID);
    if (earlier) await cancelScheduledNotification(earlier);
    const id = await scheduleNotification(REMINDER, { seconds: DELAY_SECONDS });
    mmkv.set(INACTIVITY_NOTIFICATION_ID, id);
    logger.log(DEBUG, '[InactivityNotification] Scheduled successfully:', id);
    return id;
  } catch (error) {
    logger.error(DEBUG, '[InactivityNotification] Failed to schedule:', error);
    return null;
  }
}

/** The reminder has reached the shopper, and is never scheduled again. */
export function markInactivityNotificationAsSent(): void {
  mmkv.set(INACTIVITY_NOTIFICATION_SENT, true);
  mmkv.remove(INACTIVITY_NOTIFICATION_ID);
  logger.log(DEBUG, '[InactivityNotification] Marked as sent');
}
