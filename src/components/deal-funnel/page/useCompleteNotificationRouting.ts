import { router, useFocusEffect } from 'expo-router';
import { useCallback, useRef } from 'react';

import { useNotificationRouting } from '@/hooks/useNotificationRouting';
import { confirmNotificationArrivalForRouting } from '@/lib/notifications/arrival';

import type { FunnelRoute } from './funnelRoute';

/** Lowers the cover of the notification that opened this page, once the page has something to show. */
export function useCompleteNotificationRouting(ready: boolean, route: FunnelRoute): void {
  const { routingId, completeRouting } = useNotificationRouting();
  const isDone = useRef(false);
  const id = route.notificationRoutingId === undefined ? undefined : Number(route.notificationRoutingId);
  const isDue = ready && route.fromNotification === 'true' && (id === undefined || id === routingId);

  useFocusEffect(
    useCallback(() => {
      if (!isDue || isDone.current) return;
      isDone.current = true;
      completeRouting(id);
      confirmNotificationArrivalForRouting(id);
      router.setParams({ fromNotification: undefined, notificationRoutingId: undefined });
    }, [isDue, id, completeRouting]),
  );
}
