import { readBackendSession } from '@/lib/analytics/backendSession';
import { recordNotificationOpened } from '@/lib/badges/badgeMetrics';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { appPreferencesMmkv, readJson } from '@/lib/storage';
import { textsOf } from '@korvanta/utils/texts';

const keyOf = (userId: string) => `notification-badge-pending:${userId}`;

const readReceipts = (userId: string): string[] => textsOf(readJson(appPreferencesMmkv, keyOf(userId)));

const writeReceipts = (userId: string, receipts: string[]) =>
  appPreferencesMmkv.set(keyOf(userId), JSON.stringify(receipts));

async function drain(userId: string): Promise<void> {
  for (;;) {
    const [receipt] = readReceipts(userId);
    if (receipt === undefined || (await readBackendSession())?.userId !== userId) return;
    const others = () => readReceipts(userId).filter((other) => other !== receipt);
    try {
      await recordNotificationOpened(receipt, userId);
    } catch (error) {
      // One that is refused for good must not keep the others waiting.
      writeReceipts(userId, [...others(), receipt]);
      throw error;
    }
    writeReceipts(userId, others());
  }
}

const drains = new Map<string, Promise<void>>();

/** Reports the opened pushes that still have to count towards this shopper's badges. Never fails. */
export function flushNotificationOpens(userId: string): Promise<void> {
  // A drain over nothing would still count as running for a moment, and miss a receipt that came in it.
  if (readReceipts(userId).length === 0) return Promise.resolve();
  const running =
    drains.get(userId) ??
    drain(userId)
      .catch((error) =>
        logger.log({ context: LOG_CONTEXTS.SYNC }, 'Notification badge retry deferred', error),
      )
      .finally(() => drains.delete(userId));
  drains.set(userId, running);
  return running;
}

export function enqueueNotificationOpen(userId: string, receipt: string): void {
  writeReceipts(userId, [...new Set([...readReceipts(userId), receipt])]);
  void flushNotificationOpens(userId);
}
