import { getLaunchOrigin } from '@/lib/navigation/launch';
import { atNewStart } from '@/lib/newStart';
import type { NotificationResponse } from '@/lib/platform/notificationTypes';
import { mmkv } from '@/lib/storage';

import { markNotificationResponseHandled, nameOfTap, readLastTap } from './handledResponses';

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

/**
 * A tap belongs to the start that it came with: who gives up on that one wants nothing opened by the next. Nobody has
 * given up where the system makes the screens anew, and a tap that was not taken on by then still counts.
 */
export function dropTapsOfEarlierStarts(): void {
  let known = nameOfTap(readLastTap());
  atNewStart(() => {
    const response = readLastTap();
    const tap = nameOfTap(response);
    const isWaiting = getLaunchOrigin() === 'system-recreated' && tap !== undefined && !takenTaps.has(tap);
    if (tap === known && !isWaiting) markNotificationResponseHandled(mmkv, response);
    known = tap;
  });
}
