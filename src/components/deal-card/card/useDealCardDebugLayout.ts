import { create } from 'zustand';

import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { useUserProfileStore } from '@/stores/user-profile-store';

/** Whether an admin has switched "DealCard regions" on. Only an admin's device loads the developer settings for it. */
export const useDealCardDebugLayout = create(() => false);

const isAdmin = () => useUserProfileStore.getState().profile?.is_admin === true;
let stopFollowing: (() => void) | undefined;

async function followSettings() {
  if (!isAdmin()) return useDealCardDebugLayout.setState(false);
  try {
    const { useDevSettingsStore: settings } = await import('@/stores/dev-settings-store');
    const mirror = () =>
      useDealCardDebugLayout.setState(isAdmin() && settings.getState().dealCardDebugLayout);
    stopFollowing?.();
    stopFollowing = settings.subscribe(mirror);
    mirror();
  } catch (error) {
    logger.warn({ context: LOG_CONTEXTS.DEAL_CARD_LAYOUT }, 'The developer settings did not load:', error);
  }
}

useUserProfileStore.subscribe(() => void followSettings());
void followSettings();
