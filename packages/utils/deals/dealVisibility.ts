import { forgetWithShopper } from '../forgetting';
import { makeRoom } from '../makeRoom';

const KEPT = 500;

/** Remembers since when each product has been on screen. Reading its time forgets the product. */
export interface DealVisibility {
  markVisible(key: string): void;
  markVisibleBatch(keys: readonly string[]): void;
  /** Milliseconds, or null for a deal that has not been seen. */
  getDwellTime(key: string): number | null;
  clear(): void;
}

/** With a `lifeMs`, a table that has grown too large loses the deals that were seen longer ago than that first. */
export function createDealVisibility(lifeMs = Infinity): DealVisibility {
  // Keys are added with the time of now and never moved, so the first are the oldest.
  const firstSeen = new Map<string, number>();

  const markVisibleBatch = (keys: readonly string[]) => {
    const now = Date.now();
    for (const key of keys) if (key && !firstSeen.has(key)) firstSeen.set(key, now);
    if (firstSeen.size > KEPT) makeRoom(firstSeen, KEPT, (since) => now - since > lifeMs);
  };

  return {
    markVisible: (key) => markVisibleBatch([key]),
    markVisibleBatch,
    getDwellTime(key) {
      const since = firstSeen.get(key);
      if (since === undefined) return null;
      firstSeen.delete(key);
      return Date.now() - since;
    },
    clear: () => firstSeen.clear(),
  };
}

/** The table that the whole app shares. */
export const dealVisibilityTracking = createDealVisibility();

forgetWithShopper(dealVisibilityTracking.clear);
