import { DEFAULT_MARKET, getMarketplaceCapabilities, marketForMarketplaceId } from '@korvanta/marketplace';

import type { MoneyContext } from './productDeal';

/**
 * The market and currency of a raw record's prices. What the record leaves open comes from the record that
 * holds it; a currency only while the record names no market of its own.
 */
export function catalogMoney(
  raw: { marketplace_id?: string | null; currency?: string | null },
  parent?: MoneyContext,
): MoneyContext {
  const marketplaceId =
    raw.marketplace_id ?? parent?.marketplace_id ?? getMarketplaceCapabilities(DEFAULT_MARKET).marketplace_id;
  const inherited = raw.marketplace_id ? undefined : parent?.currency;
  return {
    marketplace_id: marketplaceId,
    currency: raw.currency ?? inherited ?? marketCurrency(marketplaceId),
  };
}

function marketCurrency(marketplaceId: string): string {
  return getMarketplaceCapabilities(marketForMarketplaceId(marketplaceId) ?? DEFAULT_MARKET).currency;
}
