import { useGlobalSearchParams, usePathname } from 'expo-router';
import { useEffect } from 'react';

import { useNotificationRouting } from '@/hooks/useNotificationRouting';
import { reportNotificationRoute } from '@/lib/notifications/arrival';
import { ensureAndroidNotificationChannel } from '@/lib/notifications/pushToken';

import { NotificationLoadingScreen } from './NotificationLoadingScreen';
import { useNotifications } from './useNotifications';

function NotificationArrivalTracker() {
  const pathname = usePathname();
  const params = useGlobalSearchParams();
  useEffect(() => reportNotificationRoute({ pathname, params }), [pathname, params]);
  return null;
}

/** Leads from a tapped notification to its screen, behind a cover. It mounts once the navigator is ready. */
export function NotificationHandler() {
  useEffect(() => void ensureAndroidNotificationChannel(), []);
  useNotifications();
  return (
    <>
      <NotificationArrivalTracker />
      <NotificationLoadingScreen visible={useNotificationRouting().isRouting} />
    </>
  );
}
