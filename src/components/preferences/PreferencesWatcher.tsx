import { useEffect } from 'react';

import { useAppActivity } from '@/hooks/useAppActivity';
import { useAuth } from '@/hooks/useAuth';
import { syncShoppingPreferences } from '@/lib/preferences/preferencesStorage';

/** Syncs for each new shopper, and whenever the app or the network comes back. */
function useShoppingPreferencesSync(userId: string | undefined): void {
  useEffect(() => {
    // The profile has just read the account.
    if (userId) syncShoppingPreferences(userId, false);
  }, [userId]);
  useAppActivity((event) => {
    const isBack = event.type === 'foreground' || (event.type === 'network' && event.isOnline);
    if (userId && isBack) syncShoppingPreferences(userId);
  });
}

/** Keeps the answers of whoever is signed in the same on all their phones. Draws nothing. */
export function PreferencesWatcher() {
  useShoppingPreferencesSync(useAuth().user?.id);
  return null;
}
