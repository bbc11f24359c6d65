import { trackMarketSwitch } from '@/lib/attribution/marketSwitch';
import { appPreferencesMmkv, readJson } from '@/lib/storage';
import { DEFAULT_MARKET, getSelectedMarket, isMarket, type Market } from '@korvanta/marketplace';

import { MARKET_RECORDS, type PendingMarketSwitch } from './records';

/** Why the app runs in another market than the shopper may expect. */
export interface MarketSwitchNotice {
  reason: 'geo' | 'link';
  from: Market;
  to: Market;
}

/** What to tell the shopper after this start, once. */
export function consumeMarketSwitchNotice(): MarketSwitchNotice | null {
  const isPlacedByCountry = appPreferencesMmkv.getBoolean(MARKET_RECORDS.GEO_NOTICE) === true;
  const leftForLink = appPreferencesMmkv.getString(MARKET_RECORDS.LINK_NOTICE);
  appPreferencesMmkv.remove(MARKET_RECORDS.GEO_NOTICE);
  appPreferencesMmkv.remove(MARKET_RECORDS.LINK_NOTICE);

  const to = getSelectedMarket();
  if (isMarket(leftForLink)) return leftForLink === to ? null : { reason: 'link', from: leftForLink, to };
  return isPlacedByCountry && to !== DEFAULT_MARKET ? { reason: 'geo', from: DEFAULT_MARKET, to } : null;
}

/** Reports the change of market that happened before anybody could be told. Never fails. */
export async function flushPendingMarketSwitch(): Promise<void> {
  const key = MARKET_RECORDS.PENDING_SWITCH;
  const change = readJson(appPreferencesMmkv, key) as PendingMarketSwitch | undefined;
  appPreferencesMmkv.remove(key);
  if (change) await trackMarketSwitch(change.from, change.to, change.trigger);
}
