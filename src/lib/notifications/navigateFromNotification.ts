import { type Href, router } from 'expo-router';

import type { Analytics } from '@/lib/analytics/createAnalytics';
import { guarded } from '@/lib/guarded';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { askModalPagesToGiveWay, askOverlaysToGiveWay } from '@/lib/navigation/giveWay';
import { returnToTabs } from '@/lib/navigation/moves';
import { replaceRootRoute } from '@/lib/navigation/rootModals';
import { HOME_ROUTE, isTabRoute, type TypedInternalRoute } from '@/lib/navigation/typedInternalRoutes';
import { DEFAULT_NOTIFICATION_ACTION, type NotificationResponse } from '@/lib/platform/notificationTypes';
import { mmkv } from '@/lib/storage';
import { isRecord } from '@korvanta/utils/isRecord';

import {
  clearPendingNotificationArrival,
  notificationHrefTarget,
  setPendingNotificationArrival,
} from './arrival';
import { enqueueNotificationOpen } from './badgeReceipts';
import { clearBlogReminderStorage } from './blogReminderStorage';
import { clearFoodDealReminderStorage } from './foodDealReminders';
import { markNotificationResponseHandled } from './handledResponses';
import { markInactivityNotificationAsSent } from './inactivityReminder';
import { NotificationActionsService } from './NotificationActionsService';
import {
  buildNotificationDealDetailRoute,
  getSafeInternalNotificationRoute,
  isUuid,
  type NotificationPayload,
  parseNotificationPayload,
  PLACEHOLDER_ASIN,
  resolveNotificationTarget,
} from './payload';

const NAVIGATION = { context: LOG_CONTEXTS.NAVIGATION };
const COMPLETE_AFTER_MS = 200;

interface NotificationRouting {
  userId: string | undefined;
  analytics: Pick<Analytics, 'track' | 'getDistinctId'>;
  routingId: number;
  completeRouting(id: number): void;
  /** False where no first screen came that a modal could lie over. */
  hasBaseScreen: boolean;
  /** False on a screen above the tabs, such as a deal, which stays there for the way back. */
  isInTabs: boolean;
}

/** A deal's page lowers the cover itself, once the deal is there. */
type Opened = 'deal' | 'screen' | 'nothing';

function openRoute(route: TypedInternalRoute, { hasBaseScreen }: NotificationRouting): Opened {
  if (hasBaseScreen && route.pathname === '/') returnToTabs(HOME_ROUTE as Href);
  else if (hasBaseScreen && isTabRoute(route)) returnToTabs(route as Href);
  else replaceRootRoute(router, route as Href, { hasBaseScreen });
  return 'screen';
}

function openArticle(
  { id, slug, postTitle: title }: NotificationPayload,
  { isInTabs }: NotificationRouting,
): Opened {
  if (!id || !slug) {
    logger.warn(NAVIGATION, '[BlogReminder] Ignoring malformed notification payload');
    return 'nothing';
  }
  clearBlogReminderStorage(slug);
  const params = { id, slug, title };
  if (isInTabs) returnToTabs({ pathname: '/(tabs)/blog/content', params });
  else router.push({ pathname: '/article/[slug]', params });
  return 'screen';
}

function openFoodDeal(dealHash: string, { analytics, routingId }: NotificationRouting): Opened {
  clearFoodDealReminderStorage(dealHash);
  void analytics.track('clicked_deal_card', {
    deal: { deal_hash: dealHash },
    source: 'food_deal_reminder',
    source_path_breakdown: ['notification', 'food_deal_calendar'],
  });
  const { pathname, params } = buildNotificationDealDetailRoute(
    { asin: PLACEHOLDER_ASIN, dealHash },
    routingId,
  );
  const own = { platform: 'custom', backPath: '/blog-calendar', from: 'food_deal_reminder' };
  router.push({ pathname, params: { ...params, ...own } } as Href);
  return 'deal';
}

function openPush(payload: NotificationPayload, routing: NotificationRouting): Opened {
  const { analytics, routingId, userId } = routing;
  const push = payload.dealHash && {
    deal_hash: payload.dealHash,
    user_id: userId,
    device_id: analytics.getDistinctId() ?? '',
    sent_notification_id: payload.sentNotificationId,
  };
  if (push) void NotificationActionsService.trackAction({ ...push, action: 'click' });

  const target = resolveNotificationTarget(payload);
  if (!target) {
    logger.warn(NAVIGATION, '[DeepLink] Ignoring notification without a safe target', {
      screen: payload.screen,
    });
    return 'nothing';
  }
  if (push && push.sent_notification_id) {
    const route = target.kind === 'route' ? notificationHrefTarget(target.route) : undefined;
    setPendingNotificationArrival({ push, routingId, target: route });
  }
  if (target.kind === 'route') return openRoute(target.route, routing);

  void analytics.track('clicked_deal_card', {
    deal: { deal_hash: target.params.dealHash, asin: target.params.asin },
    source: 'notification_deal_page',
    source_path_breakdown: ['notification', 'deal_page'],
    reason: 'direct_notification_route',
  });
  const { pathname, params } = buildNotificationDealDetailRoute(target.params, routingId);
  // Going back by its path would lay a second set of tabs over the shopper's place.
  router.push({ pathname, params: { ...params, backBehavior: 'history' } } as Href);
  return 'deal';
}

function open(
  { notification, actionIdentifier }: NotificationResponse,
  routing: NotificationRouting,
): Opened {
  const { data } = notification.request.content;
  const { userId } = routing;
  const receipt = isRecord(data) && data.badgeReceipt;
  if (userId && actionIdentifier === DEFAULT_NOTIFICATION_ACTION && isUuid(receipt)) {
    guarded('Could not persist notification badge event', () => enqueueNotificationOpen(userId, receipt));
  }

  const payload = parseNotificationPayload(data);
  clearPendingNotificationArrival();
  if (payload.type === 'inactivity_reminder') {
    markInactivityNotificationAsSent();
    return openRoute(getSafeInternalNotificationRoute(payload.url) ?? HOME_ROUTE, routing);
  }
  if (payload.type === 'blog_reminder') return openArticle(payload, routing);
  if (payload.type === 'food_deal_reminder' && payload.dealHash)
    return openFoodDeal(payload.dealHash, routing);
  return openPush(payload, routing);
}

/** Opens what a tapped notification leads to. Whatever comes of it, no later start opens it again. */
export function navigateFromNotification(response: NotificationResponse, routing: NotificationRouting): void {
  let opened: Opened = 'nothing';
  try {
    opened = open(response, routing);
  } catch (error) {
    logger.error(NAVIGATION, '[DeepLink] ✗ Error during notification navigation', error);
  }
  if (opened !== 'nothing') {
    askOverlaysToGiveWay();
    askModalPagesToGiveWay();
  }
  if (opened !== 'deal') setTimeout(() => routing.completeRouting(routing.routingId), COMPLETE_AFTER_MS);
  markNotificationResponseHandled(mmkv, response);
}
