import { useEffect } from 'react';

import { useAppActivity } from '@/hooks/useAppActivity';
import { useAuth } from '@/hooks/useAuth';
import { recordWidgetBadge } from '@/lib/badges/badgeMetrics';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { registerBackgroundTask } from '@/lib/platform/backgroundTasks';
import { getPlacedWidgets } from '@/lib/platform/homeScreenWidgets';
import { ANDROID_WIDGET_NAMES } from '@/lib/widgets/layout';
import { topPicksSync } from '@/lib/widgets/topPicksSync';

import { WIDGET_BACKGROUND_TASK } from './widgetBackgroundTask';

const DEALS = { context: LOG_CONTEXTS.DEALS };
const LEAST_MINUTES_BETWEEN_RUNS = 30;

function refresh(forceRefresh: boolean): void {
  topPicksSync
    .sync({ forceRefresh })
    .catch((error) => logger.log(DEALS, '[TopPicksWidget] sync failed', error));
}

function registerWidgetBackgroundTask(): void {
  registerBackgroundTask(WIDGET_BACKGROUND_TASK, LEAST_MINUTES_BETWEEN_RUNS).then(
    (outcome) =>
      outcome === 'restricted' &&
      logger.log(DEALS, '[TopPicksWidget] background tasks restricted; skipping register'),
    (error) => logger.log(DEALS, '[TopPicksWidget] background task register failed', error),
  );
}

async function countPlacedWidget(userId: string | undefined): Promise<void> {
  if (!userId) return;
  try {
    const names = Object.values(ANDROID_WIDGET_NAMES);
    if ((await getPlacedWidgets()).some(({ name }) => names.includes(name))) await recordWidgetBadge(userId);
  } catch (error) {
    logger.log({ context: LOG_CONTEXTS.SYNC }, 'Failed to check installed widgets for badge', error);
  }
}

/** While the tabs are there, keeps the widgets fresh and counts a placed one towards the shopper's badges. */
export function WidgetSync() {
  const userId = useAuth().user?.id;
  useEffect(() => void countPlacedWidget(userId), [userId]);
  useEffect(() => {
    refresh(false);
    registerWidgetBackgroundTask();
  }, []);
  useAppActivity((event) => {
    const isOnlineAgain = event.type === 'network' && event.isOnline;
    if (!isOnlineAgain && event.type !== 'foreground') return;
    void countPlacedWidget(userId);
    refresh(isOnlineAgain);
  });
  return null;
}
