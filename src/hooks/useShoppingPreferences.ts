import type { PreferenceOwner } from '@/lib/preferences/preferenceCopies';
import { SHOPPING_PREFERENCES_FORMAT, type ShoppingPreferences } from '@/lib/preferences/shoppingPreferences';

import { useStoredPreferences } from './useStoredPreferences';

/** The favourite stores and memberships of this user, or of the guest; the same object until they change. */
export const useShoppingPreferences = (user: PreferenceOwner | null | undefined): ShoppingPreferences =>
  useStoredPreferences(SHOPPING_PREFERENCES_FORMAT, user);
