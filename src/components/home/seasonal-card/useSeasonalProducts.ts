import { useQuery } from '@tanstack/react-query';

import { useSelectedMarket } from '@/hooks/useMarketplace';
import { SEASONAL_COLLECTIONS_OPTIONS } from '@/lib/seasonal/seasonal-collections';
import type { Collection } from '@korvanta/api';
import { getCarouselCollections } from '@korvanta/collections/catalog';
import { isExpiredGiveawayCollection } from '@korvanta/collections/seasonalRules';
import type { Market } from '@korvanta/marketplace';

import { snapOffsetsOf } from '../seasonal/railItems';
import { SEASONAL_CARD_CONSTANTS } from '../seasonal/railLayout';
import { useGiveawayExpiryTick } from '../seasonal/useSeasonalCollections';

type SeasonalListItem = { kind: 'category'; category: Collection } | { kind: 'viewAll' };

interface Options {
  /** Borrows another market's collections, and makes them over. */
  localize?: { sourceMarket: Market; cards(collections: Collection[]): Promise<Collection[]> };
}

/** The seasonal collections for a rail of one's own: without the device's cache, previews or offers. */
export function useSeasonalProducts({ localize }: Options = {}) {
  const market = useSelectedMarket();
  const {
    data: seasonalCategories = [],
    isFetching: isLoading,
    error,
    refetch,
  } = useQuery({
    queryKey: ['seasonal-products', market, localize?.sourceMarket],
    async queryFn() {
      const marketplace = localize?.sourceMarket ?? market;
      const found = await getCarouselCollections({
        ...SEASONAL_COLLECTIONS_OPTIONS,
        includeDeals: !localize,
        marketplace,
      });
      return localize ? localize.cards(found) : found;
    },
    refetchOnWindowFocus: false,
  });
  const now = useGiveawayExpiryTick(seasonalCategories);

  const cards = seasonalCategories
    .filter(
      (category) =>
        (category.deals?.length || category.metadata?.graphic) && !isExpiredGiveawayCollection(category, now),
    )
    .map((category): SeasonalListItem => ({ kind: 'category', category }));
  const listData: SeasonalListItem[] = cards.length === 0 && isLoading ? [] : [...cards, { kind: 'viewAll' }];
  return { seasonalCategories, isLoading, error, refetch, listData };
}

/** For cards at their unscaled size. */
export const calculateSnapOffsets = (items: readonly SeasonalListItem[]): number[] =>
  snapOffsetsOf(
    items.map((item) => {
      const width = item.kind === 'category' ? Number(item.category.metadata?.graphic?.width) : 0;
      return width > 0 ? width : SEASONAL_CARD_CONSTANTS.CARD_WIDTH;
    }),
  );
