import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

import { enqueueSeenDeal, flushSeenDealImpressions } from '@/lib/analytics/seenDeals';
import { isPersonalizedExperimentArm } from '@korvanta/constants';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

type SeenDeal = Pick<ProductDeal, 'asin' | 'deal_hash'>;

const SEEN_AFTER_MS = 1_000;
const RANKINGS = ['lgbm', 'lgbm_b'];

/** What is read of a row of the feed: `listItem` holds one deal, `gridItem` several, other kinds none. */
interface FeedRow {
  _type: string;
  item?: SeenDeal;
  items?: readonly SeenDeal[];
}

interface Feed {
  searchQuery?: string | null;
  sortBy?: string | null;
  exploreVariant?: string | null;
  /** The recommended order counts too, whichever ranking stands behind it. */
  countsRecommended?: boolean;
}

function dealsOf({ _type, item, items = [] }: FeedRow): readonly SeenDeal[] {
  if (_type === 'listItem' && item) return [item];
  return _type === 'gridItem' ? items : [];
}

const isRanked = ({ searchQuery, sortBy, exploreVariant, countsRecommended }: Feed): boolean =>
  !searchQuery?.trim() &&
  ((!!countsRecommended && sortBy === 'recommended') ||
    [sortBy, exploreVariant].some(
      (arm) => arm && (RANKINGS.includes(arm) || isPersonalizedExperimentArm(arm)),
    ));

/** The deals of one screen that are fully visible, but not yet for a second. */
function createWatch() {
  const timers = new Map<string, ReturnType<typeof setTimeout>>();
  const forget = (hash: string) => {
    clearTimeout(timers.get(hash));
    timers.delete(hash);
  };
  return {
    start({ deal_hash: hash, asin }: SeenDeal) {
      if (!hash || timers.has(hash)) return;
      const seen = () => {
        timers.delete(hash);
        enqueueSeenDeal(hash, asin);
      };
      timers.set(hash, setTimeout(seen, SEEN_AFTER_MS));
    },
    stop: ({ deal_hash: hash }: SeenDeal) => hash && forget(hash),
    stopAll: () => [...timers.keys()].forEach(forget),
  };
}

const viewabilityConfig = { itemVisiblePercentThreshold: 100 };

/**
 * Notes the deals of a ranked feed that a shopper has really looked at: fully visible for a second. They are sent
 * as soon as the app leaves the front, as a phone stops its timers then and may never start them again.
 */
export function useSeenDealViewability(feed: Feed) {
  const [watch] = useState(createWatch);
  useEffect(() => watch.stopAll, [watch]);
  useEffect(() => {
    const appState = AppState.addEventListener(
      'change',
      (state) => state !== 'active' && void flushSeenDealImpressions(),
    );
    return () => appState.remove();
  }, []);

  const updateSeenDealViewability = (row: FeedRow, isViewable: boolean): void => {
    if (!isViewable) dealsOf(row).forEach(watch.stop);
    else if (isRanked(feed)) dealsOf(row).forEach(watch.start);
  };
  return { updateSeenDealViewability, viewabilityConfig };
}
