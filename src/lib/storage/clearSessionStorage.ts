import {
  APP_ICON_CHOICE_KEY,
  STORAGE_KEYS_AUTH,
  STORAGE_KEYS_FILTERS,
  STORAGE_KEYS_MIGRATION,
  STORAGE_KEYS_NOTIFICATIONS,
  STORAGE_KEYS_ONBOARDING,
  STORAGE_KEYS_POPUPS,
  STORAGE_KEYS_REWARDS,
} from '@korvanta/constants';

import { storage } from './storage';

/** Keys, or what they begin with. Notifications are in the phone's hands, so what is known of them is the phone's too. */
const KEPT = [
  STORAGE_KEYS_ONBOARDING.IS_COMPLETED,
  // Without it the next start would count as a fresh install.
  STORAGE_KEYS_MIGRATION.MMKV_MIGRATED_FLAG,
  APP_ICON_CHOICE_KEY,
  STORAGE_KEYS_REWARDS.SPIN_POPUP_SHOWN_DATE,
  STORAGE_KEYS_POPUPS.DISMISSED_POPUPS,
  STORAGE_KEYS_NOTIFICATIONS.BLOG_REMINDER_PREFIX,
  STORAGE_KEYS_NOTIFICATIONS.FOOD_DEAL_REMINDER_PREFIX,
  STORAGE_KEYS_NOTIFICATIONS.INACTIVITY_NOTIFICATION_ID,
  STORAGE_KEYS_NOTIFICATIONS.INACTIVITY_NOTIFICATION_SENT,
  STORAGE_KEYS_NOTIFICATIONS.LAST_HANDLED,
  // Whoever has asked for a mail may open its link after somebody else has left. Google's page names nobody.
  `${STORAGE_KEYS_AUTH.AWAITED_LINK_PREFIX}signup`,
  `${STORAGE_KEYS_AUTH.AWAITED_LINK_PREFIX}recovery`,
  // Each member finds their own again.
  STORAGE_KEYS_FILTERS.SAVED_PREFIX,
];

/** Empties the main store once a shopper has left, but for what belongs to the phone or to the next one. */
export async function clearSessionStorage(ofTheNext: readonly string[] = []): Promise<void> {
  // Fetches those that still lie in the legacy store.
  await storage.multiGet(KEPT);
  await storage.clear((key) => [...KEPT, ...ofTheNext].some((kept) => key.startsWith(kept)));
}
