import { storage } from '@/lib/storage';
import { api, type SeenDealImpression } from '@korvanta/api';
import { forgetWithShopper } from '@korvanta/utils/forgetting';

import { getSeenPrincipalHeaders } from './seenPrincipal';

export const FAILED_QUEUE_KEY = 'korvanta_seen_deals_failed_queue';
const FLUSH_AFTER_MS = 2_000;
const FLUSH_AT = 50;
const LARGEST_BATCH = 100;
const FAILED_KEPT = 250;
const VISIBLE_MS = 1_000;

/** Every deal counts once for as long as the app runs. */
const seenHashes = new Set<string>();
/** The deals that wait to be sent, in the order they were seen. */
const pending = new Map<string, SeenDealImpression>();
let timer: ReturnType<typeof setTimeout> | undefined;
let departures = 0;

// What could not be sent would count for whoever is there next, and be kept out of their feeds.
forgetWithShopper(() => {
  departures += 1;
  pending.clear();
});

let lastAccess: Promise<unknown> = Promise.resolve();

/** Reads or changes the stored queue of failed impressions, one access after the other. Never fails. */
async function withFailedQueue(
  change: (stored: SeenDealImpression[]) => SeenDealImpression[],
): Promise<void> {
  const access = lastAccess.then(async () => {
    const text = await storage.getItem(FAILED_QUEUE_KEY);
    const next = change(readQueue(text));
    if (next.length > 0) await storage.setItem(FAILED_QUEUE_KEY, JSON.stringify(next));
    else if (text !== null) await storage.removeItem(FAILED_QUEUE_KEY);
  });
  lastAccess = access.catch(() => {});
  await lastAccess;
}

function readQueue(text: string | null): SeenDealImpression[] {
  try {
    const stored: unknown = JSON.parse(text ?? '[]');
    return Array.isArray(stored) ? stored.filter((item) => item?.deal_hash && item.seen_at) : [];
  } catch {
    return [];
  }
}

/** What is kept of the failed impressions, oldest first. */
const newest = (items: SeenDealImpression[]): SeenDealImpression[] =>
  items.sort((one, other) => one.seen_at.localeCompare(other.seen_at)).slice(-FAILED_KEPT);

/** Fills the next batch up with what could not be sent before. */
const takeBackFailed = (): Promise<void> =>
  withFailedQueue((stored) => {
    const room = Math.max(LARGEST_BATCH - pending.size, 0);
    for (const item of stored.slice(0, room)) pending.set(item.deal_hash, item);
    return stored.slice(room);
  });

function takeBatch(): SeenDealImpression[] {
  const items = [...pending.values()].slice(0, LARGEST_BATCH);
  for (const item of items) pending.delete(item.deal_hash);
  return items;
}

/**
 * Sends one batch of seen deals, without waiting for more of them. A batch that fails stays on the device and
 * goes out with a later one. Never fails.
 */
export async function flushSeenDealImpressions(): Promise<void> {
  clearTimeout(timer);
  timer = undefined;
  await takeBackFailed();
  if (pending.size === 0) return;
  const headers = await getSeenPrincipalHeaders();
  const items = takeBatch();
  if (items.length === 0) return;
  const departuresBefore = departures;
  try {
    const options = { headers, retries: 1, skipFallback: true };
    await api.dealImpressions.markSeen({ source: 'explore', items }, options);
  } catch {
    if (departures !== departuresBefore) return;
    await withFailedQueue((stored) => newest([...stored, ...items]));
  }
}

/** Notes that the shopper has really looked at a deal. */
export function enqueueSeenDeal(dealHash: string | null | undefined, asin?: string | null): void {
  if (!dealHash || seenHashes.has(dealHash)) return;
  seenHashes.add(dealHash);
  pending.set(dealHash, {
    deal_hash: dealHash,
    ...(asin && { asin }),
    seen_at: new Date().toISOString(),
    visible_ms: VISIBLE_MS,
  });
  if (pending.size >= FLUSH_AT) void flushSeenDealImpressions();
  else timer ??= setTimeout(() => void flushSeenDealImpressions(), FLUSH_AFTER_MS);
}
