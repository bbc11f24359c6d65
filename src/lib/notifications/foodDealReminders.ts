import { LOG_CONTEXTS, logger } from '@/lib/logger';
import {
  getNotificationPermission,
  getScheduledNotifications,
  scheduleNotification,
} from '@/lib/platform/notifications';
import { mmkv, readJson } from '@/lib/storage';
import { STORAGE_KEYS_NOTIFICATIONS } from '@korvanta/constants';
import { isRecord } from '@korvanta/utils/isRecord';

import { cancelRemindersOf } from './cancelRemindersOf';

const DEBUG = { context: LOG_CONTEXTS.DEBUG };

interface FoodDealReminderRecord {
  notificationId: string;
  dealDate: string;
}

const keyOf = (dealHash: string) => STORAGE_KEYS_NOTIFICATIONS.FOOD_DEAL_REMINDER_PREFIX + dealHash;

function readRecord(dealHash: string): FoodDealReminderRecord | undefined {
  const record = readJson(mmkv, keyOf(dealHash));
  const { notificationId, dealDate } = isRecord(record) ? record : {};
  return typeof notificationId === 'string' && typeof dealDate === 'string'
    ? { notificationId, dealDate }
    : undefined;
}

/** Nine in the shopper's morning, on the day that the text begins with. */
export function buildFoodDealReminderDate(date: string): Date {
  const [year = NaN, month = NaN, day = NaN] = date.slice(0, 10).split('-').map(Number);
  return new Date(year, month - 1, day, 9);
}

/** A deal of today can be reminded of only until nine. */
export const isReminderStillAhead = (date: string): boolean =>
  buildFoodDealReminderDate(date).getTime() > Date.now();

/** Today counts too. */
const isUpcoming = (date: string) =>
  buildFoodDealReminderDate(date).getTime() >= new Date().setHours(0, 0, 0, 0);

export const clearFoodDealReminderStorage = (dealHash: string): void => void mmkv.remove(keyOf(dealHash));

export async function cancelFoodDealReminder(dealHash: string): Promise<void> {
  try {
    await cancelRemindersOf({ type: 'food_deal_reminder', dealHash }, readRecord(dealHash)?.notificationId);
    clearFoodDealReminderStorage(dealHash);
  } catch (error) {
    logger.error(DEBUG, '[FoodDealReminder] Failed to cancel:', error);
  }
}

/** Gives the notification's id, or null when nothing was scheduled: without permission, or too late. */
export async function scheduleFoodDealReminder(deal: {
  deal_hash?: string | null;
  deal_date?: string | null;
  title: string;
}): Promise<string | null> {
  const { deal_hash: dealHash, deal_date: dealDate, title } = deal;
  if (!dealHash || !dealDate || !isUpcoming(dealDate)) return null;
  try {
    if ((await getNotificationPermission()).status !== 'granted') return null;
    await cancelFoodDealReminder(dealHash);
    if (!isReminderStillAhead(dealDate)) return null;
    const date = buildFoodDealReminderDate(dealDate);
    const data = { type: 'food_deal_reminder', dealHash, platform: 'custom', dealTitle: title };
    const notificationId = await scheduleNotification({ title, data }, { date });
    mmkv.set(keyOf(dealHash), JSON.stringify({ notificationId, dealDate }));
    return notificationId;
  } catch (error) {
    logger.error(DEBUG, '[FoodDealReminder] Failed to schedule:', error);
    return null;
  }
}

/** The deals whose reminder is still to ring. The records of all others are deleted. */
export async function getActiveFoodDealReminderHashes(hashes: readonly string[]): Promise<string[]> {
  if (hashes.length === 0) return [];
  try {
    const scheduled = new Set((await getScheduledNotifications()).map(({ identifier }) => identifier));
    return hashes.filter((dealHash) => {
      const record = readRecord(dealHash);
      const isActive = !!record && scheduled.has(record.notificationId) && isUpcoming(record.dealDate);
      if (!isActive && mmkv.contains(keyOf(dealHash))) clearFoodDealReminderStorage(dealHash);
      return isActive;
    });
  } catch (error) {
    logger.error(DEBUG, '[FoodDealReminder] Failed to reconcile:', error);
    return [];
  }
}
