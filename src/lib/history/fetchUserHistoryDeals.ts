import { getDealsByHashes, pricedDeals } from '@/lib/deals/getDealsByHashes';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { api } from '@korvanta/api';
import type { ProductDeal } from '@korvanta/utils';

import {
  appendHydratedHistoryDeals,
  headersForHistoryPrincipal,
  type HistoryCursor,
  historyFetchLimit,
  historyHashes,
  nextHistoryBefore,
  type UserHistoryKind,
  type UserHistoryPrincipal,
} from './historyPages';

/** One load gives up after so many entries, however few of their deals are left. */
export const USER_HISTORY_MAX_SCAN = 5000;
/** Behind so many pages in a row whose deals have all ended, hardly any is still running. */
const MAX_ENDED_PAGES = 3;

/** The deals of a history that can still be bought, newest first. A failure halfway gives what is there by then. */
export async function fetchUserHistoryDeals(
  kind: UserHistoryKind,
  wanted: number,
  principal: UserHistoryPrincipal,
): Promise<ProductDeal[]> {
  const headers = headersForHistoryPrincipal(principal);
  if (!headers) return [];
  const readPage = kind === 'recentlyViewed' ? api.userHistory.recentlyViewed : api.userHistory.skippedDeals;
  const limit = historyFetchLimit(wanted);
  const result: ProductDeal[] = [];
  const taken = new Set<string>();
  let scanned = 0;
  let endedPages = 0;
  let cursor: HistoryCursor | undefined;

  try {
    do {
      const page = await readPage({ limit, ...cursor, hydrate: true }, { headers });
      const items = page.items ?? [];
      const hashes = historyHashes(items);
      if (hashes.length === 0) break;
      scanned += hashes.length;
      const deals = page.deals ? pricedDeals(page.deals) : await getDealsByHashes(hashes);
      const added = appendHydratedHistoryDeals(result, deals, hashes, wanted, taken);
      endedPages = added > 0 ? 0 : endedPages + 1;

      const next = nextHistoryBefore(items);
      const isStuck = next?.before === cursor?.before && next?.beforeHash === cursor?.beforeHash;
      cursor = hashes.length < limit || isStuck ? undefined : next;
    } while (
      cursor &&
      result.length < wanted &&
      endedPages < MAX_ENDED_PAGES &&
      scanned < USER_HISTORY_MAX_SCAN
    );
  } catch (error) {
    logger.warn({ context: LOG_CONTEXTS.DEALS }, `Failed to load ${kind} history:`, error);
    if (result.length === 0) throw error;
  }
  return result;
}
