import { useQuery } from '@tanstack/react-query';
import { useLocalSearchParams } from 'expo-router';

import { ScreenFilters } from '@/components/filters/ScreenFilters';
import type { CategoryLandingConfig } from '@/constants/categoryLandings';
import { useMarketplaceCapabilities, useSelectedMarket } from '@/hooks/useMarketplace';
import { marketBoardSlug } from '@/lib/market-boards/boards';
import { firstRouteParams } from '@/lib/navigation/routeParams';
import { queryClient } from '@/lib/queryClient';
import { PROMO_ONLY_FILTER_LOCKS, PROMO_ONLY_OFFERS } from '@korvanta/collections/promo-category-filters';

import { aislesQuery } from './aisle/aisleQueries';
import { CATEGORY_LOCK } from './categoryFilters';
import { CategoryLandingContent } from './landing/CategoryLandingContent';
import { useAmbientCollection } from './landing/useAmbientCollection';

/** The first page of one category: its aisles, its top products and all its deals; for promo codes, the deals alone. */
export function CategoryLanding({ config: builtIn }: { config: CategoryLandingConfig }) {
  const params = firstRouteParams(useLocalSearchParams());
  const capabilities = useMarketplaceCapabilities();
  const config = { ...builtIn, collectionSlug: marketBoardSlug(builtIn.collectionSlug, capabilities) };
  const ambientCollection = useAmbientCollection(config, params);
  const { data: aisles } = useQuery(aislesQuery(useSelectedMarket(), config.slug), queryClient);
  const promoOnly = params.has_promo_code === 'true';

  return (
    <ScreenFilters
      key={promoOnly ? 'promo codes' : 'all deals'}
      initialFilters={{
        categories: [config.category],
        subcategories: aisles?.map(({ name }) => name) ?? [],
        ...(promoOnly && { specialOffers: PROMO_ONLY_OFFERS, store: 'amazon' }),
      }}
      lockedFilters={{ ...CATEGORY_LOCK, ...(promoOnly && PROMO_ONLY_FILTER_LOCKS) }}
    >
      <CategoryLandingContent
        config={config}
        ambientCollection={ambientCollection}
        aisles={aisles}
        promoOnly={promoOnly}
      />
    </ScreenFilters>
  );
}
