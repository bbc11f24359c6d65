import type { Analytics } from '@/lib/analytics/createAnalytics';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { WEB_ORIGIN } from '@/lib/navigation/linkHosts';
import { acquireNavigationLock } from '@/lib/navigation/navigation-lock';
import { openShareSheet } from '@/lib/platform/openShareSheet';

export async function shareProfile(message: string, track: Analytics['track']): Promise<void> {
  if (!acquireNavigationLock()) return;
  void track('profile_share_opened');
  try {
    const { action, activityType } = await openShareSheet({ message, url: WEB_ORIGIN });
    if (action === 'shared') void track('profile_shared', { share_method: activityType || 'unknown' });
  } catch (error) {
    logger.error({ context: LOG_CONTEXTS.UI }, 'Failed to share profile:', error);
    void track('profile_share_failed');
  }
}
