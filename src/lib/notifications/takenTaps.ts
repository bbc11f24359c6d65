import type { NotificationResponse } from '@/lib/platform/notificationTypes';

import { nameOfTap } from './handledResponses';

/** The taps of this run that somebody has taken on, to open them or to drop them. */
const takenTaps = new Set<string>();

/**
 * Whether this tap is still to be dealt with; from then on it is not. The system tells of the tap that started the app
 * twice.
 */
export function takeTap(response: NotificationResponse): boolean {
  const tap = nameOfTap(response);
  if (tap === undefined) return true;
  if (takenTaps.has(tap)) return false;
  takenTaps.add(tap);
  return true;
}
