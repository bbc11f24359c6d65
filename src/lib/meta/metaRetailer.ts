import type { EventProperties } from '@korvanta/analytics/client';
import { inferRetailerFromProductUrl } from '@korvanta/utils/deals/retailerIdentity';
import { isRecord } from '@korvanta/utils/isRecord';
import { snakeCase } from '@korvanta/utils/snakeCase';

/** A retailer's name as Meta's reports group it, such as "best_buy". */
export const normalizeMetaRetailer = (name: unknown): string =>
  (typeof name === 'string' && snakeCase(name)) || 'other';

const isBestBuy = ({ retailer, platform, deal_hash, product_url }: EventProperties): boolean =>
  [retailer, platform].some((name) => normalizeMetaRetailer(name).replaceAll('_', '') === 'bestbuy') ||
  (typeof deal_hash === 'string' && deal_hash.startsWith('bestbuy:')) ||
  (typeof product_url === 'string' && inferRetailerFromProductUrl(product_url) === 'bestbuy');

/** Whether an event is about a deal of Best Buy, of which Meta is told nothing. */
export const isBestBuyMetaEvent = (properties?: EventProperties): boolean =>
  [properties, properties?.deal].some((source) => isRecord(source) && isBestBuy(source));
