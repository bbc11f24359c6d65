import { storesOfAll } from '@/lib/marketplace/marketStores';
import { FAVORITE_STORE_KEYS, HOME_DEPOT_WEB_DOMAIN } from '@korvanta/constants';
import { getItemPlatformFromDealHash } from '@korvanta/utils/deals/itemPlatforms';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { parseUrl, resolveCustomDealRetailer } from '@korvanta/utils/deals/retailerIdentity';
import { parseStoreSelection } from '@korvanta/utils/deals/storeFilters';

type SoldDeal = Pick<ProductDeal, 'platform' | 'deal_hash' | 'is_custom' | 'product_url'>;

function retailerOf(deal: SoldDeal): string {
  const platform = deal.platform?.trim().toLowerCase() || getItemPlatformFromDealHash(deal.deal_hash);
  if (!deal.is_custom && platform !== 'custom') return platform ?? 'amazon';

  const retailer = FAVORITE_STORE_KEYS.find((key) => key === platform) ?? resolveCustomDealRetailer(deal);
  if (retailer !== 'other') return retailer;
  const host = parseUrl(deal.product_url)?.hostname.toLowerCase();
  return `.${host}`.endsWith(`.${HOME_DEPOT_WEB_DOMAIN}`) ? 'homedepot' : retailer;
}

export const isDealAllowed = (deal: SoldDeal, blockedStores: readonly string[]): boolean =>
  !blockedStores.includes(retailerOf(deal));

/** The list without the deals of blocked stores; the same object while no store is blocked. */
export const visibleDeals = <Deal extends SoldDeal>(
  deals: Deal[],
  blockedStores: readonly string[],
): Deal[] =>
  blockedStores.length === 0 ? deals : deals.filter((deal) => isDealAllowed(deal, blockedStores));

/** The query without the blocked stores; null where they are all it asks for, and no request is to be made. */
export function allowedCatalogParams(
  query: URLSearchParams,
  blockedStores: readonly string[],
): URLSearchParams | null {
  if (blockedStores.length === 0) return query;
  const platform = query.get('platform')?.trim().toLowerCase();
  if (platform) return blockedStores.includes(platform) ? null : query;

  // Without a store the catalog lists Amazon alone.
  const selection = parseStoreSelection(query.get('store') ?? 'amazon');
  const stores = selection.includes('all') ? storesOfAll() : selection;
  const allowed = stores.filter((store) => !blockedStores.includes(store));
  if (allowed.length === 0) return null;
  if (allowed.length === stores.length) return query;
  const narrowed = new URLSearchParams(query.toString());
  narrowed.set('store', allowed.join(','));
  return narrowed;
}
