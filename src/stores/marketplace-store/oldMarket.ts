import { FAILED_QUEUE_KEY } from '@/lib/analytics/seenDeals';
import { clearAllDealCaches } from '@/lib/dealCaches';
import { keepRouteForFirstScreen } from '@/lib/navigation/launch';
import { LAST_ROUTE_STATE_KEY } from '@/lib/navigation/route-state';
import { legacyStore } from '@/lib/platform/legacyStore';
import { appPreferencesMmkv, storage } from '@/lib/storage';
import {
  STORAGE_KEYS_DEALS,
  STORAGE_KEYS_FILTERS,
  STORAGE_KEYS_SEARCH,
  STORAGE_KEYS_UI,
} from '@korvanta/constants';

import { clearWidgets } from './clearWidgets';
import { MARKET_RECORDS } from './records';

/** Beginnings of keys; the sets of filters are those of every member on this phone. */
const PREFIXES = [...Object.values(STORAGE_KEYS_DEALS), STORAGE_KEYS_FILTERS.SAVED_PREFIX];

/** What else only makes sense in the market where it was made. */
const OWN_KEYS = [
  STORAGE_KEYS_SEARCH.HISTORY,
  STORAGE_KEYS_FILTERS.SAVED,
  STORAGE_KEYS_UI.SCROLL_POSITION,
  STORAGE_KEYS_UI.TOP_DEALS_SEEN_HASHES,
  LAST_ROUTE_STATE_KEY,
  FAILED_QUEUE_KEY,
];

async function clearOldMarket(): Promise<void> {
  // The legacy store is on its way out; one that can't be read must not keep the app from starting.
  const legacyKeys = await legacyStore.getAllKeys().catch(() => []);
  const keys = [...(await storage.getAllKeys()), ...legacyKeys];
  await clearAllDealCaches();
  const marketKeys = keys.filter((key) => PREFIXES.some((prefix) => key.startsWith(prefix)));
  await storage.multiRemove([...new Set([...marketKeys, ...OWN_KEYS])]);
  await clearWidgets();
}

/** Hands the link that waited for its market to the root, which opens it as the first screen. */
function restorePendingLink(): void {
  const link = appPreferencesMmkv.getString(MARKET_RECORDS.PENDING_LINK);
  if (!link) return;
  appPreferencesMmkv.remove(MARKET_RECORDS.PENDING_LINK);
  keepRouteForFirstScreen(link);
}

/** Clears away what the market before this one left, and opens the link that led to the change. */
export async function leaveOldMarket(): Promise<void> {
  const isReset = appPreferencesMmkv.getBoolean(MARKET_RECORDS.RESET_PENDING) === true;
  if (isReset) await clearOldMarket();
  restorePendingLink();
  if (isReset) appPreferencesMmkv.remove(MARKET_RECORDS.RESET_PENDING);
}
