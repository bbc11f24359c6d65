import { useEffect } from 'react';

import { useAppActivity } from '@/hooks/useAppActivity';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { dealPreferencesStorage, shoppingPreferencesStorage } from '@/lib/preferences/preferencesStorage';

/** Copies the device's answers into the account, in the background. Never fails. */
export function syncShoppingPreferences(userId: string): void {
  Promise.all([shoppingPreferencesStorage.sync(userId), dealPreferencesStorage.sync(userId)]).catch((error) =>
    logger.warn(
      { context: LOG_CONTEXTS.AUTH },
      'Shopping preferences sync deferred; local answers retained',
      error,
    ),
  );
}

/** Syncs for each new shopper, and whenever the app or the network comes back. */
export function useShoppingPreferencesSync(userId: string | undefined): void {
  useEffect(() => {
    if (userId) syncShoppingPreferences(userId);
  }, [userId]);
  useAppActivity((event) => {
    const isBack = event.type === 'foreground' || (event.type === 'network' && event.isOnline);
    if (userId && isBack) syncShoppingPreferences(userId);
  });
}
