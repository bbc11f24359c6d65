import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { defineBackgroundTask, unregisterBackgroundTask } from '@/lib/platform/backgroundTasks';
import { initializeNativeMarketplace } from '@/stores/marketplace-store';

// The app's entry imports this for its effect: the system may start the script for this task alone.

export const WIDGET_BACKGROUND_TASK = 'korvanta-top-picks-refresh';

const DEALS = { context: LOG_CONTEXTS.DEALS };

export const unregisterWidgetBackgroundTask = (): Promise<void> =>
  unregisterBackgroundTask(WIDGET_BACKGROUND_TASK);

async function runWidgetBackgroundRefresh(): Promise<boolean> {
  try {
    await initializeNativeMarketplace();
    await (await import('@/lib/widgets/topPicksSync')).topPicksSync.sync({ forceRefresh: true });
    return true;
  } catch (error) {
    logger.error(DEALS, '[TopPicksWidget] background refresh failed', error);
    return false;
  }
}

try {
  defineBackgroundTask(WIDGET_BACKGROUND_TASK, runWidgetBackgroundRefresh);
} catch {
  logger.log(DEALS, '[TopPicksWidget] background task native module unavailable; skipping');
}
