import type { FlashListRef, ViewToken } from '@shopify/flash-list';
import { type RefObject, useEffect } from 'react';

import { useFilters } from '@/hooks/useFilters';
import type { DealList } from '@/hooks/useLoadDeals';
import { useSeenDealViewability } from '@/hooks/useSeenDealViewability';

import type { HomeRow } from '../homeRows';

/** The properties with which the list reports the deals that the shopper has looked at. */
export function useSeenDeals(
  list: RefObject<FlashListRef<HomeRow> | null>,
  { deals, exploreVariant }: Pick<DealList, 'deals' | 'exploreVariant'>,
) {
  const { searchQuery, sortBy } = useFilters().values;
  const { updateSeenDealViewability, viewabilityConfig } = useSeenDealViewability({
    searchQuery,
    sortBy,
    exploreVariant,
  });

  // The list goes by places, and would say nothing of new deals in the places of the old.
  const firstDeal = deals[0];
  useEffect(() => {
    if (firstDeal) list.current?.recomputeViewableItems();
  }, [firstDeal, list]);

  const onViewableItemsChanged = ({ changed }: { changed: ViewToken<HomeRow>[] }) =>
    changed.forEach(({ item, isViewable }) => item && updateSeenDealViewability(item, isViewable));
  return { viewabilityConfig, onViewableItemsChanged };
}
