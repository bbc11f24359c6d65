import { cancelScheduledNotification, getScheduledNotifications } from '@/lib/platform/notifications';
import { isRecord } from '@korvanta/utils/isRecord';

/**
 * Cancels the recorded notification, and every other whose data names the same subject: notifications outlive their
 * record, which goes at sign-out.
 */
export async function cancelRemindersOf(subject: Record<string, string>, recordedId?: string): Promise<void> {
  for (const { identifier, content } of await getScheduledNotifications()) {
    const data = isRecord(content.data) ? content.data : {};
    const isOwn = Object.entries(subject).every(([name, value]) => data[name] === value);
    if (isOwn || identifier === recordedId) await cancelScheduledNotification(identifier);
  }
}
