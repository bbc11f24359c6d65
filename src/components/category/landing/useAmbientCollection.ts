import { useQuery } from '@tanstack/react-query';

import type { CategoryLandingConfig } from '@/constants/categoryLandings';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { collectionsQuery } from '@/lib/collections/collectionsQuery';
import { queryClient } from '@/lib/queryClient';
import type { Collection } from '@korvanta/api';

import { getAmbientCollection } from '../ambientColor';

/** The collection that the address brings, or names by its slug; until that is found, the landing's own. */
export function useAmbientCollection(
  config: CategoryLandingConfig,
  { slug, collection, color }: Record<string, string | undefined>,
): Collection {
  const looksUp = !!slug && !collection;
  const { data } = useQuery(
    { ...collectionsQuery(useSelectedMarket(), { types: [], includeDeals: false }), enabled: looksUp },
    queryClient,
  );
  const found = looksUp ? data?.find((known) => known.slug === slug) : undefined;
  return getAmbientCollection(config, color, collection, found);
}
