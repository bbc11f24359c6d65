import { useLocalSearchParams, useRouter } from 'expo-router';
import { useEffect } from 'react';

import { readNotificationLink } from '@/lib/admin/testNotifications';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { requestNotificationPermission, scheduleNotification } from '@/lib/platform/notifications';

async function schedule(wanted: ReturnType<typeof readNotificationLink>): Promise<void> {
  if (!wanted) return;
  try {
    await requestNotificationPermission();
    await scheduleNotification(wanted.content, { seconds: wanted.seconds });
  } catch (error) {
    logger.error({ context: LOG_CONTEXTS.UI }, '[RevylFireNotification] failed:', error);
  }
}

/** Schedules the notification that a test run's link describes, and goes home. */
export function NotificationLinkScreen() {
  const router = useRouter();
  // As text, so that the same wish is not fulfilled twice.
  const wanted = JSON.stringify(readNotificationLink(useLocalSearchParams()));

  useEffect(() => {
    let isCurrent = true;
    void schedule(JSON.parse(wanted)).then(() => isCurrent && router.replace('/(tabs)/home'));
    return () => {
      isCurrent = false;
    };
  }, [wanted, router]);

  return null;
}
