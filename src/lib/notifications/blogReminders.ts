import { createNamespaceTranslator } from '@/lib/locale';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import {
  getNotificationPermission,
  getScheduledNotifications,
  scheduleNotification,
} from '@/lib/platform/notifications';
import { mmkv, readJson } from '@/lib/storage';
import type { BlogPost } from '@korvanta/api';
import { isBlogDealUpcoming, parseBlogDate } from '@korvanta/blog/dates';
import { isRecord } from '@korvanta/utils/isRecord';

import { blogReminderKey, clearBlogReminderStorage } from './blogReminderStorage';
import { cancelRemindersOf } from './cancelRemindersOf';

const DEBUG = { context: LOG_CONTEXTS.DEBUG };
const HOUR = 9;

interface BlogReminderRecord {
  notificationId: string;
  liveDate: string;
}

type RemindedPost = Pick<BlogPost, 'id' | 'slug' | 'title' | 'deal_live_date'>;

function readRecord(slug: string): BlogReminderRecord | undefined {
  const record = readJson(mmkv, blogReminderKey(slug));
  const { notificationId, liveDate } = isRecord(record) ? record : {};
  return typeof notificationId === 'string' && typeof liveDate === 'string'
    ? { notificationId, liveDate }
    : undefined;
}

let lastChange: Promise<unknown> = Promise.resolve();

/** One change after the other, so that two quick presses leave one notification. */
function inTurn<Result>(change: () => Promise<Result>): Promise<Result> {
  const result = lastChange.then(change);
  lastChange = result.catch(() => {});
  return result;
}

async function cancelAllOf(slug: string): Promise<void> {
  await cancelRemindersOf({ type: 'blog_reminder', slug }, readRecord(slug)?.notificationId);
  clearBlogReminderStorage(slug);
}

export const cancelBlogReminder = (slug: string): Promise<void> =>
  inTurn(() => cancelAllOf(slug)).then(
    () => logger.log(DEBUG, '[BlogReminder] Cancelled for', slug),
    (error) => logger.error(DEBUG, '[BlogReminder] Failed to cancel:', error),
  );

async function schedule({ id, slug, title, deal_live_date: liveDate }: RemindedPost): Promise<string | null> {
  const day = parseBlogDate(liveDate);
  if (!slug || !day) return null;
  if ((await getNotificationPermission()).status !== 'granted') {
    logger.log(DEBUG, '[BlogReminder] Permission not granted');
    return null;
  }
  await cancelAllOf(slug);
  const date = new Date(day.year, day.month - 1, day.day, HOUR);
  if (date.getTime() <= Date.now()) return null;
  const t = createNamespaceTranslator('components.pages.blog');
  const content = {
    title: t('reminderNotificationTitle', { title }),
    body: t('reminderNotificationBody'),
    data: { type: 'blog_reminder', slug, id, postTitle: title },
  };
  const notificationId = await scheduleNotification(content, { date });
  mmkv.set(blogReminderKey(slug), JSON.stringify({ notificationId, liveDate }));
  logger.log(DEBUG, '[BlogReminder] Scheduled:', notificationId, 'for', slug);
  return notificationId;
}

/** Rings at nine in the shopper's morning. Null when nothing was scheduled: without permission, too late, or failed. */
export const scheduleBlogReminder = (post: RemindedPost): Promise<string | null> =>
  inTurn(() => schedule(post)).catch((error) => {
    logger.error(DEBUG, '[BlogReminder] Failed to schedule:', error);
    return null;
  });

function keepsRecord(slug: string, isScheduled: (notificationId: string) => boolean): boolean {
  const record = readRecord(slug);
  const isActive = !!record && isScheduled(record.notificationId) && isBlogDealUpcoming(record.liveDate);
  if (record && !isActive) clearBlogReminderStorage(slug);
  return isActive;
}

export const hasBlogReminder = (slug: string): boolean => keepsRecord(slug, () => true);

/** The articles whose reminder is still to ring. The records of all others are deleted. */
export async function getActiveBlogReminderSlugs(slugs: readonly string[]): Promise<string[]> {
  if (slugs.length === 0) return [];
  return inTurn(async () => {
    const scheduled = new Set((await getScheduledNotifications()).map(({ identifier }) => identifier));
    return slugs.filter((slug) => keepsRecord(slug, (id) => scheduled.has(id)));
  }).catch((error) => {
    logger.error(DEBUG, '[BlogReminder] Failed to reconcile scheduled notifications:', error);
    return [];
  });
}
