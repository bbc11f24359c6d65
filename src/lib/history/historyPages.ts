import type { ProductDeal } from '@korvanta/utils';

/** Whose history it is: "user:" or "anon:", then the id. */
export type UserHistoryPrincipal = string;

export type UserHistoryKind = 'recentlyViewed' | 'skipped';

interface HistoryItem {
  deal_hash?: string | null;
  at?: string | null;
}

export interface HistoryCursor {
  before: string;
  beforeHash: string;
}

/** The largest page that is asked of the backend. */
export const USER_HISTORY_FETCH_CAP = 120;

export function headersForHistoryPrincipal(
  principal: UserHistoryPrincipal,
): Record<string, string> | undefined {
  const [, kind, id] = /^(user|anon):(.+)$/.exec(principal) ?? [];
  return id ? { [kind === 'user' ? 'X-User-Id' : 'X-Anonymous-Id']: id } : undefined;
}

/** More entries than deals are wanted: many of those seen have ended since. */
export const historyFetchLimit = (wanted: number): number =>
  wanted <= 0 ? USER_HISTORY_FETCH_CAP : Math.min(USER_HISTORY_FETCH_CAP, 3 * wanted);

export const historyHashes = (items: readonly HistoryItem[]): string[] =>
  items.flatMap((item) => item?.deal_hash || []);

export function nextHistoryBefore(items: readonly HistoryItem[]): HistoryCursor | undefined {
  const last = items.at(-1);
  return last?.at && last.deal_hash ? { before: last.at, beforeHash: last.deal_hash } : undefined;
}

/** Each hash once; one without a deal is left out. */
export function orderDealsByHashes(deals: readonly ProductDeal[], hashes: readonly string[]): ProductDeal[] {
  const byHash = new Map(deals.map((deal) => [deal.deal_hash, deal]));
  return [...new Set(hashes)].flatMap((hash) => byHash.get(hash) ?? []);
}

/** Adds a page's deals to `result` and their hashes to `taken`, until there are enough. Gives how many it added. */
export function appendHydratedHistoryDeals(
  result: ProductDeal[],
  deals: readonly ProductDeal[],
  hashes: readonly string[],
  wanted: number,
  taken: Set<string>,
): number {
  const untaken = hashes.filter((hash) => !taken.has(hash));
  const added = orderDealsByHashes(deals, untaken).slice(0, Math.max(wanted - result.length, 0));
  for (const deal of added) if (deal.deal_hash) taken.add(deal.deal_hash);
  result.push(...added);
  return added.length;
}

/** The list itself when nothing has to be cut. */
export function sliceUserHistoryDeals(deals: ProductDeal[] | undefined, count: number): ProductDeal[] {
  if (!deals || count <= 0) return [];
  return deals.length <= count ? deals : deals.slice(0, count);
}
