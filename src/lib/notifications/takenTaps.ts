import type { NotificationResponse } from '@/lib/platform/notificationTypes';

import { getNotificationResponseId } from './handledResponses';

/** The taps of this run that somebody has taken on, to open them or to drop them. */
const takenTaps = new Set<string>();

/**
 * Whether this tap is still to be dealt with; from then on it is not. The system tells of the tap that started the app
 * twice. A push that replaces an earlier one has its identifier, but not its time.
 */
export function takeTap(response: NotificationResponse): boolean {
  const id = getNotificationResponseId(response);
  if (id === undefined) return true;
  const tap = `${id} ${response.notification.date}`;
  if (takenTaps.has(tap)) return false;
  takenTaps.add(tap);
  return true;
}
