import { afterInteractions } from '@/lib/platform/afterInteractions';

import type { ViewedDeal } from './topDealEvents';
import { topDealsKey } from '../feed/unreadTopDeals';

const GLIMPSE_MS = 250;
const LONGEST_MS = 30 * 60_000;

/** Measures how long each deal is on screen. Time in the background does not count. */
export function createDwellTracker(report: (viewed: ViewedDeal, dwellMs: number) => void) {
  let shown: ViewedDeal | undefined;
  let since: number | undefined;
  let isInFront = true;

  function endMeasurement(deferred = false) {
    const viewed = shown;
    const dwellMs = since === undefined ? 0 : Math.min(Date.now() - since, LONGEST_MS);
    since = undefined;
    if (!viewed || dwellMs < GLIMPSE_MS) return;
    if (deferred) afterInteractions(() => report(viewed, dwellMs));
    else report(viewed, dwellMs);
  }

  return {
    /** Nothing, for a card between the deals. */
    markDealVisible(viewed: ViewedDeal | undefined) {
      if (viewed && shown?.slug === viewed.slug && topDealsKey(shown.deal) === topDealsKey(viewed.deal))
        return;
      endMeasurement();
      shown = viewed;
      if (isInFront) since = Date.now();
    },
    flushDealDwell(deferred = false) {
      endMeasurement(deferred);
      shown = undefined;
    },
    followAppState(state: string) {
      isInFront = state === 'active';
      if (isInFront) since ??= Date.now();
      else endMeasurement();
    },
  };
}
