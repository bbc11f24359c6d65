import type { Analytics } from '@/lib/analytics/createAnalytics';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { scheduleInactivityNotification } from '@/lib/notifications/inactivityReminder';
import { registerForPushNotificationsAsync } from '@/lib/notifications/pushToken';
import { getNativeMarketplaceId } from '@/stores/marketplace-store';

const UI = { context: LOG_CONTEXTS.UI };

/** Has the system ask, reports what came of it, and tells whether notifications are on. Never fails. */
export async function askForNotifications(track: Analytics['track']): Promise<boolean> {
  try {
    logger.log(UI, '🔔 Triggering notification permission request...');
    if (await registerForPushNotificationsAsync(getNativeMarketplaceId())) {
      logger.log(UI, 'Notification permissions granted');
      void track('notification_permission_approved');
      void scheduleInactivityNotification();
      return true;
    }
    logger.log(UI, '❌ Notification permissions denied or failed');
    void track('notification_permission_denied');
  } catch (error) {
    logger.error(UI, 'Failed to register for notifications:', error);
    void track('notification_permission_failed', { error: String(error) });
  }
  return false;
}
