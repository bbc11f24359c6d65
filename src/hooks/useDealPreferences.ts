import { usePostHogContext } from '@/lib/analytics/PostHogContext';
import {
  DEAL_PREFERENCES_FORMAT,
  type DealPreferences,
  emptyDealPreferences,
} from '@/lib/preferences/dealPreferences';
import { FEATURE_FLAG_KEYS } from '@korvanta/constants';

import { useAuth } from './useAuth';
import { useFeatureFlag } from './useFeatureFlag';
import { useStoredPreferences } from './useStoredPreferences';

const NO_PREFERENCES = emptyDealPreferences();
const NO_STORES: readonly string[] = [];

export const useShoppingPreferencesEnabled = (): boolean =>
  useFeatureFlag(FEATURE_FLAG_KEYS.SHOPPING_PREFERENCES) === true;

/** What the shopper wants of deals; nothing while the feature is off. The same object until it changes. */
export function useDealPreferences(): DealPreferences {
  const preferences = useStoredPreferences(DEAL_PREFERENCES_FORMAT, useAuth().user);
  const isEnabled = useShoppingPreferencesEnabled();
  // A blocked store must not show up for the moment that the flags take to load.
  const { featureFlagsReady } = usePostHogContext();
  return isEnabled || !featureFlagsReady ? preferences : NO_PREFERENCES;
}

/** The stores whose deals no list shows, but for the list of what the shopper has liked. */
export function useBlockedStores(likedOnly = false): readonly string[] {
  const { blockedStores } = useDealPreferences();
  return (!likedOnly && blockedStores?.value) || NO_STORES;
}
