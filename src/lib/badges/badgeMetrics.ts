import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { supabase } from '@/lib/supabase';
import { extractErrorMessage } from '@korvanta/utils/logger/extract';

/*
 * Reports what badges are counted from. A count is sent once and never repeated: the backend could not tell a
 * repetition from a new action.
 */

type BadgeMetric = 'deal_search' | 'deal_share' | 'pfp_update' | 'wheel_spin';

const SYNC = { context: LOG_CONTEXTS.SYNC };

const listeners = new Set<() => void>();
const widgetOwners = new Set<string>();
const lastActiveDay = new Map<string, string>();
const daysUnderWay = new Map<string, Promise<void>>();

/** Also for what the backend counts by itself, such as posts. */
export const announceBadgeProgress = () => listeners.forEach((listener) => listener());

/** The listener hears of everything that the backend has counted. */
export function addBadgeMetricRecordedListener(listener: () => void): { remove(): void } {
  listeners.add(listener);
  return { remove: () => void listeners.delete(listener) };
}

async function recordMetric(procedure: string, args?: Record<string, string>): Promise<boolean> {
  try {
    const { error } = await supabase.rpc(procedure, args);
    if (error) throw error;
  } catch (error) {
    logger.log(SYNC, `badge metric ${procedure} failed: ${extractErrorMessage(error)}`);
    return false;
  }
  announceBadgeProgress();
  return true;
}

export function trackBadgeMetric(metric: BadgeMetric): void {
  void recordMetric('increment_badge_metric', { p_metric: metric });
}

/** The backend counts each subject once. */
export function trackDealLiked(subjectKey: string): void {
  void recordMetric('increment_badge_metric_once', { p_metric: 'deal_like', p_subject_key: subjectKey });
}

/** Fails only when the session cannot be read. */
export async function recordWidgetBadge(userId: string): Promise<void> {
  if (widgetOwners.has(userId)) return;
  const { data } = await supabase.auth.getSession();
  if (data.session?.user.id !== userId) return;
  const { error } = await supabase.rpc('record_widget_added');
  if (error) return logger.log(SYNC, `widget badge failed: ${error.message}`);
  widgetOwners.add(userId);
  announceBadgeProgress();
}

/** Fails with the backend's error, so that the caller keeps the receipt. */
export async function recordNotificationOpened(receipt: string, userId: string): Promise<void> {
  const { error } = await supabase.rpc('record_verified_notification_open', {
    p_receipt: receipt,
    p_user_id: userId,
  });
  if (error) throw error;
  announceBadgeProgress();
}

/** Once for each shopper and day, in UTC. Completes when the day is counted, or could not be; never fails. */
export async function recordDailyActivity(userId: string): Promise<void> {
  const today = new Date().toISOString().slice(0, 10);
  const key = `${userId}:${today}`;
  if (lastActiveDay.get(userId) === today) return;
  const underWay =
    daysUnderWay.get(key) ??
    recordMetric('record_daily_activity').then((isCounted) => {
      if (isCounted) lastActiveDay.set(userId, today);
      daysUnderWay.delete(key);
    });
  daysUnderWay.set(key, underWay);
  return underWay;
}
