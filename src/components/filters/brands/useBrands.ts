import { queryOptions, useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import { useBlockedStores } from '@/hooks/useDealPreferences';
import { useSelectedMarket } from '@/hooks/useMarketplace';
import { allowedCatalogParams } from '@/lib/deals/blockedStores';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { api } from '@korvanta/api';
import { sortBrandsByName } from '@korvanta/utils/deals/brandGrouping';
import { buildBackendParamsFromFilters } from '@korvanta/utils/deals/dealListQuery';
import type { FilterState } from '@korvanta/utils/deals/filterState';

import { matchingBrands, withFirst } from './brandLists';

const LIMITS = { preview: 12, selected: 10, expanded: 500, search: 50 };
const TYPING_PAUSE = 250;

/** Without a filter query all of the list's stores are blocked, and there are no brands. */
function brandsQuery(market: string, filterQuery: string | undefined, scope: keyof typeof LIMITS, text = '') {
  return queryOptions({
    queryKey: ['filter-brands', market, filterQuery, scope, text.toLowerCase()],
    staleTime: Infinity,
    networkMode: 'always',
    async queryFn() {
      if (filterQuery === undefined) return [];
      const query = { ...Object.fromEntries(new URLSearchParams(filterQuery)), ...(text && { query: text }) };
      try {
        return sortBrandsByName(await api.brands.list({ ...query, topBrandsLimit: LIMITS[scope] }));
      } catch (error) {
        const what = scope === 'preview' || scope === 'selected' ? 'brand preview' : 'expanded brands';
        logger.error({ context: LOG_CONTEXTS.FILTERS }, `Error fetching ${what}:`, error);
        throw error;
      }
    },
  });
}

/** The brands that have deals under the other filters: the largest few, or many and a search among them. */
export function useBrands(
  values: FilterState,
  selectedBrand: string,
  isExpanded: boolean,
  searchText: string,
) {
  const market = useSelectedMarket();
  const blockedStores = useBlockedStores();
  const otherFilters = buildBackendParamsFromFilters({ ...values, brandName: '' });
  const filterQuery = allowedCatalogParams(otherFilters, blockedStores)?.toString();

  const typed = searchText.trim();
  const [settled, setSettled] = useState('');
  useEffect(() => {
    const pause = setTimeout(() => setSettled(typed), TYPING_PAUSE);
    return () => clearTimeout(pause);
  }, [typed]);

  // A name would take the place of the list's own search text; the long list is limited to that search already.
  const isSearch = !!otherFilters.get('query');
  const needsAll = isExpanded && (!typed || isSearch);

  const preview = useQuery(brandsQuery(market, filterQuery, 'preview'));
  const needsLookup =
    !!selectedBrand && !!preview.data && !preview.data.some(({ brand_name }) => brand_name === selectedBrand);
  const lookup = useQuery({
    ...(isSearch
      ? brandsQuery(market, filterQuery, 'expanded')
      : brandsQuery(market, filterQuery, 'selected', selectedBrand)),
    enabled: needsLookup,
  });
  const all = useQuery({ ...brandsQuery(market, filterQuery, 'expanded'), enabled: needsAll });
  const search = useQuery({
    ...brandsQuery(market, filterQuery, 'search', typed),
    enabled: !isSearch && !!typed && typed === settled,
  });

  const found = lookup.data?.find(
    ({ brand_name }) => brand_name.toLowerCase() === selectedBrand.toLowerCase(),
  );
  const list = withFirst((isExpanded && all.data) || preview.data || [], found);
  return {
    brands: matchingBrands(list, selectedBrand, typed.toLowerCase(), search.data),
    listLength: list.length,
    // A brand that is picked from the open list is in it already.
    isLoading: preview.isPending || (lookup.isLoading && !isExpanded),
    /** More of them are on their way. */
    isGrowing: preview.isPending || (needsAll && all.isPending),
    hasFailed: preview.isError || (needsLookup && lookup.isError),
  };
}
