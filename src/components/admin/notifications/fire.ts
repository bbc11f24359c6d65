import { sendTestPush } from '@/lib/admin/sendTestPush';
import type { DealRow, TestNotification } from '@/lib/admin/testNotifications';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { scheduleNotification } from '@/lib/platform/notifications';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import type { Market } from '@korvanta/marketplace';
import { errorText } from '@korvanta/utils/errorText';

const UI = { context: LOG_CONTEXTS.UI };

/** Tells the admin how it went. */
export async function firePush(deal: DealRow, market: Market): Promise<void> {
  try {
    const jobId = await sendTestPush(deal, market);
    logger.log(
      UI,
      `[AdminFireNotification] Real push queued | jobId=${jobId} | hash=${deal.hash.slice(0, 12)}…`,
    );
    showSystemAlert(
      'Test push queued',
      'Sent through the real notification pipeline to this device. Background the app, then tap the push when it arrives.',
    );
  } catch (error) {
    logger.error(UI, '[AdminFireNotification] real push failed:', error);
    showSystemAlert('Real push failed', errorText(error));
  }
}

/** True once it is scheduled. It does not ask for the permission, so that a phone without it can be tried too. */
export async function fireLocally(content: TestNotification, seconds: number): Promise<boolean> {
  logger.debug(UI, `[AdminFireNotification] Scheduling | url=${content.data.url} | delay=${seconds}s`);
  try {
    await scheduleNotification(content, { seconds });
    return true;
  } catch (error) {
    logger.error(UI, '[AdminFireNotification] fire failed:', error);
    return false;
  }
}
