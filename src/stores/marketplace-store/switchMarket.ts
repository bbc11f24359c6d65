import { trackMarketSwitch } from '@/lib/attribution/marketSwitch';
import { appPreferencesMmkv } from '@/lib/storage';
import { reloadWithRestartRecovery } from '@/lib/updates/reload';
import {
  getSelectedMarket,
  type Market,
  MARKETPLACE_STORAGE_KEY,
  resolveInitialMarket,
} from '@korvanta/marketplace';

import { clearWidgets } from './clearWidgets';
import { MARKET_RECORDS } from './records';

type NamePage = (market: Market) => string | null;

const pages = new Set<NamePage>();

/**
 * For a page that only another market can show: a change of market leads back to the path that it names for the new
 * one, and begins at home where it names none. Returns what ends this.
 */
export function returnAfterMarketSwitch(namePage: NamePage): () => void {
  pages.add(namePage);
  return () => void pages.delete(namePage);
}

/** Keeps that page over the start. A link that waits for its own market goes first. */
function keepPage(market: Market): string | undefined {
  if (appPreferencesMmkv.contains(MARKET_RECORDS.PENDING_LINK)) return undefined;
  const page = [...pages].map((namePage) => namePage(market)).find(Boolean);
  if (!page) return undefined;
  appPreferencesMmkv.set(MARKET_RECORDS.PENDING_LINK, page);
  return page;
}

/**
 * Moves the app to another market, which takes a start from the beginning: it completes when that is under
 * way. After a failure the shopper is in the old market as before.
 */
export async function switchNativeMarketplace(market: string, trigger = 'settings'): Promise<void> {
  const current = getSelectedMarket();
  const target = resolveInitialMarket(market, null);
  if (target === current) return;
  appPreferencesMmkv.set(MARKET_RECORDS.RESET_PENDING, true);
  appPreferencesMmkv.set(MARKETPLACE_STORAGE_KEY, target);
  const page = keepPage(target);
  try {
    await clearWidgets();
    await trackMarketSwitch(current, target, trigger);
    await reloadWithRestartRecovery('market_switch');
  } catch (error) {
    appPreferencesMmkv.set(MARKETPLACE_STORAGE_KEY, current);
    appPreferencesMmkv.remove(MARKET_RECORDS.RESET_PENDING);
    // Meanwhile a link may have taken its place.
    if (page && appPreferencesMmkv.getString(MARKET_RECORDS.PENDING_LINK) === page) {
      appPreferencesMmkv.remove(MARKET_RECORDS.PENDING_LINK);
    }
    throw error;
  }
}
