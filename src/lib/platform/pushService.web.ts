import { logger } from '@/lib/logger';
import { SERVICES_ORIGIN } from '@korvanta/constants';

import { scheduleNotification } from './notifications';
import type { NotificationContent } from './notificationTypes';

export const PUSH_TOKEN_PREFIX = 'BrowserPushToken';

/** No line stays open to a browser: it fetches what the development backend holds for it. */
export async function collectPushes(token: string): Promise<void> {
  try {
    const reply = await fetch(`${SERVICES_ORIGIN}/push/collect`, {
      method: 'POST',
      body: JSON.stringify({ token }),
    });
    const pushes: NotificationContent[] = await reply.json();
    for (const push of pushes) await scheduleNotification(push, { seconds: 1 });
  } catch (error) {
    logger.warn('The pushes for this browser could not be fetched:', error);
  }
}
