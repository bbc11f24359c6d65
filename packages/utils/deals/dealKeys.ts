import type { ProductDeal } from './productDeal';

/** What identifies a deal in a list, any part of which may be missing. */
export type KeyedDeal = Partial<Pick<ProductDeal, 'id' | 'asin' | 'deal_hash'>>;

/** The deal's key in a list; empty for a deal without any, unless its index is given. */
export function getDealKey(deal: KeyedDeal, index?: number): string {
  const key = deal.id || deal.asin || deal.deal_hash;
  if (key) return String(key);
  return index === undefined ? '' : `deal-${index}`;
}

/** Keeps the first deal of each key, and every deal that has none. */
export function dedupeDealsByKey<Deal extends KeyedDeal>(
  deals: readonly Deal[],
  options?: { onDuplicate?: (deal: Deal, key: string) => void },
): Deal[] {
  const seen = new Set<string>();
  return deals.filter((deal) => {
    const key = getDealKey(deal);
    if (key && seen.has(key)) {
      options?.onDuplicate?.(deal, key);
      return false;
    }
    seen.add(key);
    return true;
  });
}

/**
 * A new list with the incoming deals that it lacks. Deals of one product are different variants when their
 * hashes differ; without a hash they count as the same.
 */
export function appendUniqueDealVariants<Deal extends KeyedDeal>(
  existing: readonly Deal[],
  incoming: readonly Deal[],
): Deal[] {
  const hashesByProduct = new Map<string, Set<string>>();

  const record = (deal: Deal) => {
    const product = productIdentity(deal);
    if (!product) return;
    const hashes = hashesByProduct.get(product) ?? new Set();
    hashesByProduct.set(product, hashes.add(deal.deal_hash ?? ''));
  };
  const isKnown = (deal: Deal) => {
    const hashes = hashesByProduct.get(productIdentity(deal));
    return hashes !== undefined && (!deal.deal_hash || hashes.has('') || hashes.has(deal.deal_hash));
  };

  existing.forEach(record);
  const result = [...existing];
  for (const deal of incoming) {
    if (isKnown(deal)) continue;
    record(deal);
    result.push(deal);
  }
  return result;
}

/** The incoming deals that `appendUniqueDealVariants` would append. */
export const withoutKnownVariants = <Deal extends KeyedDeal>(
  known: readonly Deal[],
  incoming: readonly Deal[],
): Deal[] => (incoming.length === 0 ? [] : appendUniqueDealVariants(known, incoming).slice(known.length));

function productIdentity(deal: KeyedDeal): string {
  const product = deal.id || deal.asin;
  if (product) return String(product);
  return deal.deal_hash ? `#${deal.deal_hash}` : '';
}

/** What tells one product from another on the deal page; empty for a deal that nothing identifies. */
export const getProductKey = (deal: KeyedDeal): string =>
  deal.asin || deal.deal_hash || String(deal.id ?? '');

/** An empty key equals nothing. */
export const isSameProduct = (one: KeyedDeal, other: KeyedDeal): boolean =>
  getProductKey(one) !== '' && getProductKey(one) === getProductKey(other);
