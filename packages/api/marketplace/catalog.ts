import {
  DEFAULT_MARKET,
  getMarketplaceCapabilities,
  type Market,
  type MarketplaceCapabilities,
} from '@korvanta/marketplace';

import { isPlainRecord } from '../records';
import type { QueryParams, QueryValue } from '../types';
import { type ConfiguredClient, getLiveDescriptor } from './liveDescriptors';

const CATALOG_ROOT =
  /^\/(deals|collections|name_brands|price_history|search_suggestions|ai_search|trending_searches)(\/|$)/;
const CATALOG_PATHS = [
  '/food-deals/calendar',
  '/user/favorites/feed',
  '/user/recently-viewed',
  '/user/skipped-deals',
];

/** Whether a path belongs to the catalog, whose requests and replies are tied to a market. */
export function isCatalogPath(path: string): boolean {
  const [pathname = ''] = path.split('?', 1);
  return CATALOG_ROOT.test(pathname) || CATALOG_PATHS.includes(pathname);
}

const CREATOR_PARAMS = [
  'hasCreatorConnectionDeal',
  'hasCommissionDeal',
  'mixInCommissionDeal',
  'showCommissionAndCC',
  'hasEpcDeal',
  'hasCollabDeal',
  'commissionTypes',
];

const PROMO_CODES_ONLY = 'promo_codes_only';

const toList = (value: QueryValue) => (Array.isArray(value) ? value : String(value).split('|'));

/** The market's own retailer, when the query asks for one that the market hasn't got. */
function servedStore(store: QueryValue, { retailers }: MarketplaceCapabilities): QueryValue {
  const isServed = retailers.length !== 1 && (store === 'all' || retailers.includes(store as string));
  return !store || isServed ? store : retailers[0];
}

/** The query of a catalog request without what the market doesn't serve. */
export function catalogQueryParams<Params extends QueryParams | undefined>(
  client: ConfiguredClient,
  params: Params,
  market: Market,
): Params | QueryParams {
  if (!params) return params;
  const descriptor = getLiveDescriptor(client, market) ?? getMarketplaceCapabilities(market);
  const { promo_codes, creator_campaigns, custom_retailers, verified_low_price } = descriptor.features;
  if (promo_codes && creator_campaigns && custom_retailers && verified_low_price) return params;

  const query: Record<string, QueryValue> = { ...params };
  if (!verified_low_price) delete query.lowestPrice3Months;
  if (!promo_codes) {
    delete query.hasPromoCode;
    if (query.category === PROMO_CODES_ONLY) delete query.category;
    if (query.categories !== undefined && query.categories !== null) {
      query.categories = toList(query.categories).filter((category) => category !== PROMO_CODES_ONLY);
    }
  }
  if (!creator_campaigns) for (const name of CREATOR_PARAMS) delete query[name];
  if (!custom_retailers) {
    if ('store' in query) query.store = servedStore(query.store, descriptor);
    if (!descriptor.retailers.includes('walmart')) delete query.hasWalmartCash;
  }
  return query;
}

const DEFAULT_CURRENCY = getMarketplaceCapabilities(DEFAULT_MARKET).currency;

const PRICE_KEY = /(^|_)(price|amount)(_|$)|^coupon_value$/;
const textOr = <Fallback>(value: unknown, fallback: Fallback) =>
  typeof value === 'string' ? value : fallback;

/**
 * Writes market and currency into every record that holds a price, as the nearest record above it names them. Changes
 * the value in place and returns it.
 */
export function preserveCatalogCurrency<T>(
  value: T,
  inheritedCurrency: string = DEFAULT_CURRENCY,
  inheritedMarketplaceId?: string,
): T {
  if (Array.isArray(value)) {
    for (const element of value) {
      preserveCatalogCurrency(element, inheritedCurrency, inheritedMarketplaceId);
    }
    return value;
  }
  if (!isPlainRecord(value)) return value;
  const record: Record<string, unknown> = value;
  const currency = textOr(record.currency, inheritedCurrency);
  const marketplaceId = textOr(record.marketplace_id, inheritedMarketplaceId);
  let hasPrice = false;
  for (const key in record) {
    hasPrice ||= PRICE_KEY.test(key);
    const nested = record[key];
    if (typeof nested === 'object' && nested !== null) {
      preserveCatalogCurrency(nested, currency, marketplaceId);
    }
  }
  if (hasPrice) {
    record.currency = currency;
    if (marketplaceId) record.marketplace_id = marketplaceId;
  }
  return value;
}

/** A list can't say whose prices it holds, so the backend wraps it in a record that does. */
function isCatalogEnvelope(data: Record<string, unknown>): boolean {
  return (
    Object.keys(data).length === 3 &&
    'data' in data &&
    typeof data.currency === 'string' &&
    typeof data.marketplace_id === 'string' &&
    data.marketplace_id !== '' &&
    !isPlainRecord(data.data)
  );
}

/** A catalog reply without its envelope, every price with its money. */
export function normalizeCatalogResponse(data: unknown): unknown {
  if (!isPlainRecord(data)) return preserveCatalogCurrency(data);
  const currency = textOr(data.currency, DEFAULT_CURRENCY);
  const marketplaceId = textOr(data.marketplace_id, undefined);
  return preserveCatalogCurrency(isCatalogEnvelope(data) ? data.data : data, currency, marketplaceId);
}
