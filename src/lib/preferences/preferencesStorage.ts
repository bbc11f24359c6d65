import { updateAccount } from '@/lib/auth/updateAccount';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { appPreferencesMmkv } from '@/lib/storage';
import { askForAccount, readAccount } from '@/lib/supabase';

import { createDealPreferencesRepository, DEAL_PREFERENCES_KEY } from './dealPreferences';
import type { PreferenceServices } from './preferenceCopies';
import { createShoppingPreferencesRepository, SHOPPING_PREFERENCES_KEY } from './shoppingPreferences';

async function userIn(answer: ReturnType<typeof askForAccount>) {
  const { data, error } = await answer;
  if (error) throw error;
  return data.user;
}

/** Both kinds of preferences are synced at the same time, and share one question. */
let asked: ReturnType<typeof userIn> | undefined;

const servicesFor = (metadataKey: string): PreferenceServices<unknown> => ({
  storage: appPreferencesMmkv,

  getUser(isAnew) {
    if (!isAnew) return userIn(readAccount());
    asked ??= userIn(askForAccount()).finally(() => (asked = undefined));
    return asked;
  },

  async upload(userId, preferences) {
    const { error } = await updateAccount(userId, { [metadataKey]: preferences });
    if (error) throw error;
  },
});

export const shoppingPreferencesStorage = createShoppingPreferencesRepository(
  servicesFor(SHOPPING_PREFERENCES_KEY),
);

export const dealPreferencesStorage = createDealPreferencesRepository(servicesFor(DEAL_PREFERENCES_KEY));

/** For an account that is no more. */
export function forgetDevicePreferences(userId: string): void {
  shoppingPreferencesStorage.forget(userId);
  dealPreferencesStorage.forget(userId);
}

/** Whether the account lacks answers that were given on this device. */
export const hasUnsentPreferences = (userId: string): boolean =>
  shoppingPreferencesStorage.hasUnsentChanges(userId) || dealPreferencesStorage.hasUnsentChanges(userId);

/** Brings the device's answers and the account's together, in the background. Never fails. */
export function syncShoppingPreferences(userId: string, isAnew = true): void {
  Promise.all([
    shoppingPreferencesStorage.sync(userId, isAnew),
    dealPreferencesStorage.sync(userId, isAnew),
  ]).catch((error) =>
    logger.warn(
      { context: LOG_CONTEXTS.AUTH },
      'Shopping preferences sync deferred; local answers retained',
      error,
    ),
  );
}
