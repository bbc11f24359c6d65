import { useEffect, useEffectEvent } from 'react';

import { useAnalytics } from '@/hooks/useAnalytics';
import { useAppActivity } from '@/hooks/useAppActivity';
import { useAuth } from '@/hooks/useAuth';
import { useNotificationRouting } from '@/hooks/useNotificationRouting';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { markRootBaseScreenReady, whenRootBaseScreenReady } from '@/lib/navigation/rootModals';
import { atNewStart } from '@/lib/newStart';
import { flushNotificationOpens } from '@/lib/notifications/badgeReceipts';
import { hasUnhandledNotificationResponse } from '@/lib/notifications/handledResponses';
import { markInactivityNotificationAsSent } from '@/lib/notifications/inactivityReminder';
import { navigateFromNotification } from '@/lib/notifications/navigateFromNotification';
import { parseNotificationPayload } from '@/lib/notifications/payload';
import { takeTap } from '@/lib/notifications/takenTaps';
import { subscribeToLinks } from '@/lib/platform/appLinks';
import { readLaunchLink } from '@/lib/platform/launchLink';
import { getLastNotificationResponse } from '@/lib/platform/notificationLaunch';
import { addNotificationListener, addNotificationResponseListener } from '@/lib/platform/notifications';
import type { NotificationResponse } from '@/lib/platform/notificationTypes';
import { mmkv } from '@/lib/storage';
import { useRouterStore } from '@/stores/router-store';

/** A tap on some notifications also sends a link, a moment before or after. The link wins. */
const LINK_WAIT_MS = 50;
const LINK_BLOCK_MS = 2_000;

let isLaunchChecked = false;
atNewStart(() => (isLaunchChecked = false));

/** Opens tapped notifications, the one that started the app included, each once. */
export function useNotifications(): void {
  const userId = useAuth().user?.id;
  const analytics = useAnalytics();
  const { startRouting, completeRouting } = useNotificationRouting();

  useEffect(() => {
    if (userId) void flushNotificationOpens(userId);
  }, [userId]);
  useAppActivity((event) => {
    const isBack = event.type === 'foreground' || (event.type === 'network' && event.isOnline);
    if (userId && isBack) void flushNotificationOpens(userId);
  });

  const navigate = useEffectEvent(
    (response: NotificationResponse, routingId: number, hasBaseScreen: boolean) =>
      navigateFromNotification(response, {
        userId,
        analytics,
        routingId,
        completeRouting,
        hasBaseScreen,
        isInTabs: useRouterStore.getState().segments[0] === '(tabs)',
      }),
  );
  const reportSkipped = useEffectEvent(
    (reason: string) => void analytics.track('notification_cold_start_skipped', { reason }),
  );

  useEffect(() => {
    let isBlockedByLink = false;
    const stopLinks = subscribeToLinks(() => {
      isBlockedByLink = true;
      setTimeout(() => (isBlockedByLink = false), LINK_BLOCK_MS);
    });
    const arrivals = addNotificationListener(({ request }) => {
      if (parseNotificationPayload(request.content.data).type === 'inactivity_reminder')
        markInactivityNotificationAsSent();
    });
    const taps = addNotificationResponseListener((response) => {
      if (!takeTap(response)) return;
      setTimeout(() => isBlockedByLink || navigate(response, startRouting(), true), LINK_WAIT_MS);
    });

    async function openLaunchNotification() {
      const response = getLastNotificationResponse();
      const isOurs = response !== null && takeTap(response);
      if (await readLaunchLink()) return reportSkipped('opened_via_url');
      if (!response || !isOurs) return;
      if (!hasUnhandledNotificationResponse(mmkv, response)) return reportSkipped('already_handled');
      const routingId = startRouting();
      navigate(response, routingId, await whenRootBaseScreenReady());
      markRootBaseScreenReady();
    }
    if (!isLaunchChecked) {
      isLaunchChecked = true;
      openLaunchNotification().catch((error) =>
        logger.error(
          { context: LOG_CONTEXTS.NAVIGATION },
          '[DeepLink] Cold-start notification handling failed:',
          error,
        ),
      );
    }

    return () => {
      stopLinks();
      arrivals.remove();
      taps.remove();
    };
  }, [startRouting]);
}
