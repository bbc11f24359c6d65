import { trackMarketSwitch } from '@/lib/attribution/marketSwitch';
import { appPreferencesMmkv } from '@/lib/storage';
import { reloadWithRestartRecovery } from '@/lib/updates/reload';
import { getSelectedMarket, MARKETPLACE_STORAGE_KEY, resolveInitialMarket } from '@korvanta/marketplace';

import { clearWidgets } from './clearWidgets';
import { MARKET_RECORDS } from './records';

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
  try {
    await clearWidgets();
    await trackMarketSwitch(current, target, trigger);
    await reloadWithRestartRecovery('market_switch');
  } catch (error) {
    appPreferencesMmkv.set(MARKETPLACE_STORAGE_KEY, current);
    appPreferencesMmkv.remove(MARKET_RECORDS.RESET_PENDING);
    throw error;
  }
}
