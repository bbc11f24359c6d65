import { useEffect, useMemo, useState } from 'react';
import { useStore } from 'zustand';

import { useBlockedStores } from '@/hooks/useDealPreferences';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { useStableHandler } from '@/hooks/useStableHandler';
import { clearMemoryGauge, setMemoryGauge } from '@/lib/memory/marks';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { FunnelFeed } from './feed/FunnelFeed';
import { isRequestedDeal } from './feed/funnelItems';
import type { FunnelRequest } from './feed/funnelRequest';
import { VariantCache } from './feed/VariantCache';

interface FunnelFeedInputs extends Omit<
  FunnelRequest,
  'market' | 'brand' | 'requestedDeal' | 'filtersChanged' | 'getBlockedStores'
> {
  brandName?: string;
  /** The deal that was pressed before the page opened; it is the seed when it is the one asked for. */
  initialDeal?: ProductDeal | null;
}

/** The slides of a deal page. They start over when an input changes, lists and records by their identity. */
export function useFunnelFeed(inputs: FunnelFeedInputs) {
  const { asin, dealHash, platform, singleItem, collectionSlug, brandFilterQuery = '', initialDeal } = inputs;
  const { exploreQuery, exploreVariant, continuation, initialFeed } = inputs;
  const market = useSelectedMarket();
  const blockedStores = useBlockedStores();
  const getBlockedStores = useStableHandler(() => blockedStores);
  const [variants] = useState(() => new VariantCache());
  const [firstFilterQuery] = useState(brandFilterQuery);
  const brand = inputs.brandName?.trim() || undefined;
  const filtersChanged = Boolean(brand) && brandFilterQuery !== firstFilterQuery;
  const requestedDeal =
    (!filtersChanged && isRequestedDeal(initialDeal, asin, dealHash) && initialDeal) || undefined;

  const feed = useMemo(() => {
    const seed = { asin, dealHash, platform, singleItem, requestedDeal };
    const list = { collectionSlug, exploreQuery, exploreVariant, continuation, initialFeed };
    const scope = { market, brand, brandFilterQuery, filtersChanged, getBlockedStores };
    return new FunnelFeed({ ...scope, ...seed, ...list }, variants);
  }, [
    asin,
    dealHash,
    platform,
    singleItem,
    requestedDeal,
    collectionSlug,
    exploreQuery,
    exploreVariant,
    continuation,
    initialFeed,
    market,
    brand,
    brandFilterQuery,
    filtersChanged,
    getBlockedStores,
    variants,
  ]);
  useEffect(() => feed.start(), [feed]);

  const state = useStore(feed.store);
  const itemCount = state.items.length;
  useEffect(() => {
    setMemoryGauge('funnel_feed_items', itemCount);
    return () => clearMemoryGauge('funnel_feed_items');
  }, [itemCount]);

  const { id, retry, loadMore, swapDeal, insertAfter, trackActiveIndex } = feed;
  return { ...state, id, retry, loadMore, swapDeal, insertAfter, trackActiveIndex };
}
