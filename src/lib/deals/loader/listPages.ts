import type { DealListCursor } from '@korvanta/api';
import { shouldUseCollectionSlugForDeals } from '@korvanta/collections/collectionQuery';
import { buildBackendParamsFromFilters } from '@korvanta/utils/deals/dealListQuery';
import { type FilterState, haveFiltersChanged } from '@korvanta/utils/deals/filterState';
import type { RetailerMixVariant } from '@korvanta/utils/deals/retailerMix';

import { allowedCatalogParams } from '../blockedStores';
import { type DealPage, fetchDealsPageFromCatalog } from '../fetchDealsPage';
import type { DealListInputs, DealListOptions } from './listInputs';

export const PAGE_SIZE = 20;
/** How many pages in a row are passed over for bringing nothing new, before a list counts as ended. */
export const MAX_SKIPPED_PAGES = 3;

export const isCollectionPage = (options: DealListOptions): boolean =>
  !!(options.selectedCollection || options.isCategoryPage || options.likedOnly);

/** The filters that make the main list. */
export const mainFiltersOf = ({ filters, initialFilters, ignoreFiltersForMainDeals }: DealListInputs) =>
  ignoreFiltersForMainDeals && initialFilters
    ? { ...initialFilters, preferredSizes: filters.preferredSizes }
    : filters;

export function buildPageQuery(filters: FilterState, page: number, { limit, platform }: DealListOptions) {
  const query = buildBackendParamsFromFilters(filters);
  query.set('page', String(page));
  query.set('limit', String(limit ?? PAGE_SIZE));
  if (platform) {
    query.set('platform', platform);
    query.delete('store');
  }
  return query;
}

export function buildMainPageQuery(inputs: DealListInputs, page: number): URLSearchParams {
  const { selectedCollection, filters, initialFilters } = inputs;
  const query = buildPageQuery(mainFiltersOf(inputs), page, inputs);
  if (inputs.likedOnly) query.set('likedOnly', 'true');
  if (selectedCollection) {
    if (shouldUseCollectionSlugForDeals(selectedCollection, haveFiltersChanged(filters, initialFilters))) {
      query.set('collectionSlug', selectedCollection.slug);
    }
    query.set('showCommissionAndCC', 'true');
  }
  return query;
}

/** A list of all stores may come in short pages before its end; that of one store does not. */
export const isLastPage = (deals: DealPage, filters: FilterState, { platform }: DealListOptions): boolean =>
  deals.length === 0 || ((!!platform || filters.store !== 'all') && deals.length < PAGE_SIZE);

/** A page without the blocked stores; where nothing else is asked for, an empty one without a request. */
export async function fetchAllowedPage(
  query: URLSearchParams,
  { blockedStores, ranking }: Pick<DealListInputs, 'blockedStores' | 'ranking'>,
  paging: { isCollectionPage: boolean; cursor?: DealListCursor | null; mix?: RetailerMixVariant | false },
): Promise<DealPage> {
  const allowed = allowedCatalogParams(query, blockedStores);
  if (!allowed) return [];
  const { cursor, isCollectionPage, mix } = paging;
  return fetchDealsPageFromCatalog(allowed, ranking.exploreVariant, cursor, isCollectionPage, mix);
}
