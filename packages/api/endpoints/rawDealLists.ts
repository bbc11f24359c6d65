import type { BackendDeal, ProductDeal, WalmartDeal } from '@korvanta/utils';
import { transformBackendDealToProductDeal } from '@korvanta/utils/deals/catalogDeal';
import { transformWalmartDealToProductDeal } from '@korvanta/utils/deals/itemDeal';
import {
  getItemPlatformFromDealHash,
  getItemProductIdFromDealHash,
  isItemPlatform,
} from '@korvanta/utils/deals/itemPlatforms';
import { firstText } from '@korvanta/utils/texts';

import { isPlainRecord } from '../records';
import { required, requiredEntries } from './required';

/** A deal as the backend sends it, in one of its two shapes. */
export type RawDeal = BackendDeal | WalmartDeal;

/** Deals of the items table have a shape of their own; the rest comes as Amazon's deals do. */
export function transformPlatformDeal(raw: RawDeal): ProductDeal {
  if (isItemPlatform(raw.platform) || raw.platform === 'custom' || raw.is_custom) {
    return transformWalmartDealToProductDeal(raw as WalmartDeal);
  }
  const deal = raw as BackendDeal;
  const platform = getItemPlatformFromDealHash(deal.deal_hash);
  if (!platform) return transformBackendDealToProductDeal(deal);
  const asin = deal.asin || getItemProductIdFromDealHash(deal.deal_hash) || '';
  return transformBackendDealToProductDeal({ ...deal, platform, asin });
}

/**
 * A deal of the lists that the main catalog makes. It knows other retailers' products by an `asin` as well; one
 * that has a `product_id` instead comes straight from the items table.
 */
function transformCatalogDeal(raw: RawDeal): ProductDeal {
  const isItem = 'product_id' in raw && raw.product_id && !('asin' in raw && raw.asin);
  return isItem
    ? transformWalmartDealToProductDeal(raw as WalmartDeal)
    : transformBackendDealToProductDeal(raw as BackendDeal);
}

/** One with neither identity nor title could be neither read nor opened. */
const isDeal = (entry: unknown): entry is RawDeal =>
  isPlainRecord(entry) && !!firstText(entry.asin, entry.product_id, entry.deal_hash, entry.title);

/** Whatever is no deal is left out, so that one bad entry doesn't cost the shopper the whole list. */
const transformList = (list: unknown, transform: (raw: RawDeal) => ProductDeal): ProductDeal[] =>
  requiredEntries(list, isDeal, 'deals').map(transform);

/** The one deal that an answer is all about. */
export const platformDeal = (raw: RawDeal): ProductDeal => transformPlatformDeal(required(raw, 'deal'));

export const catalogDeal = (raw: RawDeal): ProductDeal => transformCatalogDeal(required(raw, 'deal'));

export const platformDeals = (list: unknown): ProductDeal[] => transformList(list, transformPlatformDeal);

/** For a list that may never be shown: its deals are transformed only when they are first asked for. */
export function platformDealsOnDemand(list: unknown): () => ProductDeal[] {
  const entries = requiredEntries(list, isDeal, 'deals');
  let deals: ProductDeal[] | undefined;
  return () => (deals ??= entries.map(transformPlatformDeal));
}

export const catalogDeals = (list: unknown): ProductDeal[] => transformList(list, transformCatalogDeal);

/** The answer without the money that the backend writes beside its entries. */
export function withoutMoney<Answer extends object>(
  answer: Answer,
): Omit<Answer, 'currency' | 'marketplace_id'> {
  const { currency, marketplace_id, ...entries } = answer as Answer & Record<string, unknown>;
  return entries as Omit<Answer, 'currency' | 'marketplace_id'>;
}

export type DealsByKey = Record<string, ProductDeal>;

export const transformBulkDeals = (answer: object): DealsByKey =>
  Object.fromEntries(
    Object.entries(withoutMoney(answer))
      .filter(([, raw]) => isPlainRecord(raw))
      .map(([key, raw]) => [key, transformPlatformDeal(raw as RawDeal)]),
  );
