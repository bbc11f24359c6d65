import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { api } from '@korvanta/api';
import { appendUniqueDealVariants, withoutKnownVariants } from '@korvanta/utils/deals/dealKeys';
import {
  type FilterState,
  haveFiltersChanged,
  mergeFiltersWithDefaults,
} from '@korvanta/utils/deals/filterState';

import type { DealListContinuation } from '../fetchDealsPage';
import type { DealListInputs } from './listInputs';
import { buildPageQuery, fetchAllowedPage, isLastPage, MAX_SKIPPED_PAGES } from './listPages';
import { type DealListStore, FRESH_FALLBACK } from './listState';

const LOG = { context: LOG_CONTEXTS.DEALS };

type FallbackInputs = Pick<DealListInputs, 'filters' | 'initialFilters' | 'fallbackMode'>;

export const hasBrandFallback = ({ fallbackMode, filters }: FallbackInputs): boolean =>
  !!fallbackMode && fallbackMode !== 'explore' && filters.brandName.trim() !== '';

export function shouldShowFallback(inputs: FallbackInputs, isMainListEmpty: boolean): boolean {
  const { fallbackMode, filters, initialFilters } = inputs;
  if (hasBrandFallback(inputs) || fallbackMode === 'explore') return true;
  const haveChanged = haveFiltersChanged(filters, initialFilters);
  if (fallbackMode === 'always') return haveChanged;
  const isOwnSearch = filters.searchQuery !== (initialFilters?.searchQuery ?? '');
  return fallbackMode === 'onSearchQuery' && isOwnSearch && (haveChanged || isMainListEmpty);
}

/** The second list, which keeps a screen useful when the shopper's filters leave little of the first. */
export class FallbackLoader {
  readonly continuationRef: { current: DealListContinuation | null } = { current: null };
  private sequence = 0;
  /** The search found nothing within the screen's own filters, and goes on without them. */
  private isSearchAlone = false;
  private skippedPages = 0;

  constructor(
    private readonly store: DealListStore,
    private readonly getInputs: () => DealListInputs,
    private readonly hasScreen: () => boolean,
  ) {}

  isShown(): boolean {
    return shouldShowFallback(this.getInputs(), this.store.getState().deals.length === 0);
  }

  /** Empties a list that is shown, and drops the page that is on its way. */
  reset(loadsFirstPage: boolean): void {
    if (!this.isShown()) return;
    this.sequence += 1;
    this.isSearchAlone = false;
    this.skippedPages = 0;
    this.store.setState(FRESH_FALLBACK);
    if (loadsFirstPage) void this.load(1);
  }

  /** Never fails: a page that does ends the list. Once the screen has gone, nothing more is asked for. */
  async load(page: number): Promise<void> {
    if (!this.hasScreen()) return;
    const inputs = this.getInputs();
    const filters = hasBrandFallback(inputs) ? undefined : this.filtersOf(inputs);
    if (filters === null) return;
    const sequence = ++this.sequence;
    const isLatest = () => sequence === this.sequence;
    this.store.setState({ isLoadingFallback: true });
    try {
      await (filters ? this.loadFiltered(filters, page, isLatest) : this.loadSimilarBrands(page, isLatest));
    } catch (error) {
      if (!isLatest()) return;
      logger.error(LOG, 'Failed to load fallback deals:', error);
      this.store.setState({ hasFallbackMore: false });
    }
    if (isLatest()) this.store.setState({ isLoadingFallback: false });
  }

  private filtersOf({ filters, initialFilters, fallbackMode }: DealListInputs): FilterState | null {
    if (!initialFilters) return null;
    if (fallbackMode === 'explore') return filters;
    const own = this.isSearchAlone ? mergeFiltersWithDefaults() : initialFilters;
    const { preferredSizes, sortBy, searchQuery } = filters;
    return { ...own, preferredSizes, sortBy, searchQuery: searchQuery || own.searchQuery };
  }

  private async loadSimilarBrands(page: number, isLatest: () => boolean): Promise<void> {
    const brand = this.getInputs().filters.brandName.trim();
    const { deals, nextPage } = await api.deals.getBrandSimilar({ brand, page });
    if (!isLatest()) return;
    this.continuationRef.current = null;
    this.store.setState(({ fallbackDeals }) => ({
      fallbackDeals: page === 1 ? deals : appendUniqueDealVariants(fallbackDeals, deals),
      hasFallbackMore: nextPage != null,
      fallbackPage: nextPage ?? page,
    }));
  }

  private async loadFiltered(filters: FilterState, page: number, isLatest: () => boolean): Promise<void> {
    const inputs = this.getInputs();
    const { fallbackMode: mode, platform, maxFallbackTotalItems = Infinity } = inputs;
    const collection = mode === 'explore' ? null : inputs.selectedCollection;
    const query = buildPageQuery(filters, page, { platform });
    if (collection && !collection.isFilteredView && !this.isSearchAlone) {
      query.set('collectionSlug', collection.slug);
      query.set('showCommissionAndCC', 'true');
    }
    logger.log(LOG, '[useDealsLoader] Loading fallback deals:', { page, mode });
    const isCollectionPage = !!collection;
    const deals = await fetchAllowedPage(query, inputs, { isCollectionPage });
    if (!isLatest()) return;

    const foundNothing = page === 1 && deals.length === 0;
    if (foundNothing && inputs.filters.searchQuery && mode !== 'explore' && !this.isSearchAlone) {
      this.isSearchAlone = true;
      logger.log(LOG, '[useDealsLoader] Updated fallback filters:', this.filtersOf(inputs));
      return this.load(1);
    }

    this.continuationRef.current = {
      query: query.toString(),
      nextPage: page + 1,
      cursor: null,
      exploreVariant: inputs.ranking.exploreVariant,
      isCollectionPage,
    };
    const { deals: mainDeals, fallbackDeals: former } = this.store.getState();
    const fallbackDeals = page === 1 ? deals : [...former, ...deals];
    // The list leaves out what it has shown above: such a page gives nothing to scroll towards the next.
    const hasNews = withoutKnownVariants([...mainDeals, ...(page === 1 ? [] : former)], deals).length > 0;
    this.skippedPages = hasNews ? 0 : this.skippedPages + 1;
    const hasFallbackMore =
      !isLastPage(deals, filters, inputs) &&
      this.skippedPages <= MAX_SKIPPED_PAGES &&
      fallbackDeals.length < maxFallbackTotalItems;
    this.store.setState({ fallbackDeals, fallbackPage: page + 1, hasFallbackMore });
    if (hasFallbackMore && !hasNews) return this.load(page + 1);
  }
}
