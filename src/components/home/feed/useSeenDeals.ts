import type { FlashListRef, ViewToken } from '@shopify/flash-list';
import { useNavigation } from 'expo-router';
import { type RefObject, useEffect } from 'react';

import { countSeenCards } from '@/components/interstitials/feedCardRows';
import { useFilters } from '@/hooks/useFilters';
import type { DealList } from '@/hooks/useLoadDeals';
import { useSeenDealViewability } from '@/hooks/useSeenDealViewability';

import type { HomeRow } from '../homeRows';

/** The properties with which the list reports the deals and cards that the shopper has seen whole. */
export function useSeenDeals(
  list: RefObject<FlashListRef<HomeRow> | null>,
  { deals, exploreVariant }: Pick<DealList, 'deals' | 'exploreVariant'>,
) {
  const navigation = useNavigation();
  const { searchQuery, sortBy } = useFilters().values;
  const { updateSeenDealViewability, viewabilityConfig } = useSeenDealViewability({
    searchQuery,
    sortBy,
    exploreVariant,
  });

  // The list tracks rows by their index, and would not report new deals that take the places of old ones.
  const firstDeal = deals[0];
  useEffect(() => {
    if (firstDeal) list.current?.recomputeViewableItems();
  }, [firstDeal, list]);

  function onViewableItemsChanged(change: Record<'changed' | 'viewableItems', ViewToken<HomeRow>[]>) {
    // A list in a background tab also reports its rows as seen.
    const isInFront = navigation.isFocused();
    for (const { item, isViewable } of change.changed) {
      if (item) updateSeenDealViewability(item, isViewable && isInFront);
    }
    countSeenCards(change);
  }
  return { viewabilityConfig, onViewableItemsChanged };
}
