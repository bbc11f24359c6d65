import { api } from '@korvanta/api';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { forgetWithShopper } from '@korvanta/utils/forgetting';
import { servedRank } from '@korvanta/utils/servedSlate';

const SEND_AFTER_MS = 3_000;
const RETRY_AFTER_MS = 30_000;
const BATCH_SIZE = 50;
const MOST_SEARCHES = 200;

// Search id to rank, the least recently changed first.
const bestRanks = new Map<string, number>();
const pendingRanks = new Map<string, number>();
let timer: ReturnType<typeof setTimeout> | undefined;
let departures = 0;

// What could not be sent would go out in the name of whoever is there next.
forgetWithShopper(() => {
  departures += 1;
  pendingRanks.clear();
});

function putNewest(ranks: Map<string, number>, searchId: string, rank: number): void {
  ranks.delete(searchId);
  ranks.set(searchId, rank);
  if (ranks.size > MOST_SEARCHES) ranks.delete(ranks.keys().next().value!);
}

function scheduleSend(delayMs: number): void {
  timer ??= setTimeout(() => void flushSearchSeenDepth(), delayMs);
}

/** Notes how deep into its search the shopper has looked; the deepest rank is sent a little later. */
export function recordSearchResultSeen(deal: ProductDeal): void {
  const searchId = deal.ranking_signals?.search_id;
  const rank = servedRank(deal);
  if (!searchId || !rank || rank <= (bestRanks.get(searchId) ?? 0)) return;
  putNewest(bestRanks, searchId, rank);
  putNewest(pendingRanks, searchId, rank);
  scheduleSend(SEND_AFTER_MS);
}

/** Sends at once. Never fails: what could not be sent waits for the next try. */
export async function flushSearchSeenDepth(): Promise<void> {
  clearTimeout(timer);
  timer = undefined;
  const batch = [...pendingRanks].slice(0, BATCH_SIZE);
  if (batch.length === 0) return;
  for (const [searchId] of batch) pendingRanks.delete(searchId);

  const departuresBefore = departures;
  let delayMs = SEND_AFTER_MS;
  try {
    const items = batch.map(([search_id, max_seen_rank]) => ({ search_id, max_seen_rank }));
    await api.dealImpressions.recordSearchDepth({ items }, { retries: 1, skipFallback: true });
  } catch {
    if (departures !== departuresBefore) return;
    delayMs = RETRY_AFTER_MS;
    for (const [searchId, rank] of batch) {
      putNewest(pendingRanks, searchId, Math.max(rank, pendingRanks.get(searchId) ?? 0));
    }
  }
  if (pendingRanks.size > 0) scheduleSend(delayMs);
}
