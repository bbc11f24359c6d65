import { useQuery } from '@tanstack/react-query';

import type { CategoryLandingConfig } from '@/constants/categoryLandings';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { collectionsQuery } from '@/lib/collections/collectionsQuery';
import { isBareRecord, readLinkedCollection } from '@/lib/collections/linkedRecord';
import { queryClient } from '@/lib/queryClient';
import type { Collection } from '@korvanta/api';

import { getAmbientCollection } from '../ambientColor';

/** The collection that the address brings, or only names; until that is found, the landing's own. */
export function useAmbientCollection(
  config: CategoryLandingConfig,
  { slug, collection, color }: Record<string, string | undefined>,
): Collection {
  const { record } = readLinkedCollection(collection ?? '');
  const looksUp = !!slug && (!collection || (!!record && isBareRecord(record)));
  const { data } = useQuery(
    { ...collectionsQuery(useSelectedMarket(), { types: [], includeDeals: false }), enabled: looksUp },
    queryClient,
  );
  const found = looksUp ? data?.find((known) => known.slug === slug) : undefined;
  return getAmbientCollection(config, color, collection, found);
}
