import { clearJsReloadPending, markJsReloadPending } from '@/lib/navigation/route-state';
import { appPreferencesMmkv, mmkv } from '@/lib/storage';
import {
  DEFAULT_MARKET,
  getSelectedMarket,
  isMarket,
  type Market,
  MARKETPLACE_STORAGE_KEY,
} from '@korvanta/marketplace';

import { marketStart } from './initialize';
import { MARKET_RECORDS, type PendingMarketSwitch } from './records';
import { switchNativeMarketplace } from './switchMarket';

/** The market start that is still to come will find the link's market chosen. */
function chooseBeforeStart(market: Market): void {
  const stored = appPreferencesMmkv.getString(MARKETPLACE_STORAGE_KEY);
  if (stored === market) return;
  const from = isMarket(stored) ? stored : DEFAULT_MARKET;
  appPreferencesMmkv.set(MARKETPLACE_STORAGE_KEY, market);
  if (from === market) return;
  const change: PendingMarketSwitch = { from, to: market, trigger: 'link' };
  appPreferencesMmkv.set(MARKET_RECORDS.RESET_PENDING, true);
  appPreferencesMmkv.set(MARKET_RECORDS.LINK_NOTICE, from);
  appPreferencesMmkv.set(MARKET_RECORDS.PENDING_SWITCH, JSON.stringify(change));
}

/** The link comes back as the first screen after the reload. */
function keepOverReload(href: string): void {
  appPreferencesMmkv.set(MARKET_RECORDS.PENDING_LINK, href);
  markJsReloadPending(mmkv);
}

export const hasLinkWaitingForMarket = (): boolean =>
  !!appPreferencesMmkv.getString(MARKET_RECORDS.PENDING_LINK);

let linkSwitch: Promise<void> | undefined;

async function switchForLink(market: Market): Promise<void> {
  try {
    await switchNativeMarketplace(market, 'link');
  } catch {
    // The shopper stays in the old market, at home.
    appPreferencesMmkv.remove(MARKET_RECORDS.PENDING_LINK);
    appPreferencesMmkv.remove(MARKET_RECORDS.LINK_NOTICE);
    clearJsReloadPending(mmkv);
  } finally {
    linkSwitch = undefined;
  }
}

async function followAfterStart(start: Promise<void>, market: Market, href: string): Promise<void> {
  await start;
  const current = getSelectedMarket();
  if (current === market) return;
  keepOverReload(href);
  appPreferencesMmkv.set(MARKET_RECORDS.LINK_NOTICE, current);
  linkSwitch ??= switchForLink(market);
}

/**
 * Gets ready to open a path that belongs to a market. When true, the caller opens it now; when false, the
 * caller goes home, and the path opens once the app has started in its market.
 */
export function openLinkInNativeMarketplace(market: Market, href: string): boolean {
  const { promise, isMarketChosen } = marketStart;
  if (!promise) {
    chooseBeforeStart(market);
    return true;
  }
  const current = isMarketChosen
    ? getSelectedMarket()
    : appPreferencesMmkv.getString(MARKETPLACE_STORAGE_KEY);
  if (current === market) return true;
  if (!isMarketChosen) keepOverReload(href);
  followAfterStart(promise, market, href).catch(() => {
    // The shopper is told of a failed start where it was asked for.
  });
  return false;
}
