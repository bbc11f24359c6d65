import { askForLikedPage, stillLiked } from '@/lib/likes/likedPages';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { takeEarlySearchPage } from '@/lib/search/searchPrefetch';
import { type DealListCursor, getDealErrorDiagnostics, getLastSearchCorrection } from '@korvanta/api';
import { appendUniqueDealVariants } from '@korvanta/utils/deals/dealKeys';
import { getDealsSearchId } from '@korvanta/utils/searchSession';

import { takeEarlyHomePage } from '../earlyHomePage';
import type { DealListContinuation, DealPage } from '../fetchDealsPage';
import { saveLastPageToCache } from '../homeLastPage';
import { FallbackLoader, hasBrandFallback } from './FallbackLoader';
import type { FeedRanking } from './feedRanking';
import type { DealListInputs } from './listInputs';
import {
  buildMainPageQuery,
  fetchAllowedPage,
  isCollectionPage,
  isLastPage,
  mainFiltersOf,
  MAX_SKIPPED_PAGES,
} from './listPages';
import { createDealListStore, type DealListStore } from './listState';
import { reportPage } from './reportPage';

const LOG = { context: LOG_CONTEXTS.DEALS };

const normalize = (searchQuery: string) => searchQuery.trim().toLowerCase();
/** What a list is asked, whichever of its pages. */
const questionOf = (inputs: DealListInputs) => buildMainPageQuery(inputs, 1).toString();

const AT_REST = { loading: false, isReloading: false, isRefreshing: false, isLoadingMore: false };

interface PageRequest {
  page: number;
  /** The page replaces the list. */
  isFirstPage: boolean;
  query: URLSearchParams;
  inputs: DealListInputs;
}

/**
 * Pages one list of deals for as long as its screen lives. Loads are not queued: the newest owns the state, and
 * the answer to an older one is dropped.
 */
export class DealListLoader {
  readonly store: DealListStore;
  readonly fallback: FallbackLoader;
  readonly continuationRef: { current: DealListContinuation | null } = { current: null };

  private readonly ownSequence = { current: 0 };
  private lastRequest?: PageRequest;
  private answeredQuestion?: string;
  private cursor: DealListCursor | null = null;
  private skippedPages = 0;
  /** The search that the shopper wants as it was typed. */
  private spellOverride: string | null = null;
  private nextTriggerReason: string | null = null;
  private hasScreen = true;
  /** The shopper has asked for the list that is on its way, or lacks one after a failure: it lands in any case. */
  private isAwaited = true;
  /** What the first page was asked for with. */
  private firstPage?: { ranking: FeedRanking; blockedStores: string };

  constructor(private inputs: DealListInputs) {
    this.store = createDealListStore(inputs.initialLoadingMore);
    this.fallback = new FallbackLoader(
      this.store,
      () => this.inputs,
      () => this.hasScreen,
    );
  }

  /** For as long as the screen is there. What arrives later was never shown, and must not be reported as if it were. */
  readonly attachScreen = (): (() => void) => {
    this.hasScreen = true;
    return () => {
      this.hasScreen = false;
    };
  };

  /** What the next load goes by. */
  setInputs(inputs: DealListInputs): void {
    this.inputs = inputs;
  }

  /** Starts anew when the blocked stores have changed, or when the flags bring another ranking in time. */
  followInputs(): void {
    if (!this.firstPage) return;
    const { blockedStores, ranking, filters, platform } = this.inputs;
    const isPlainFeed = !filters.searchQuery.trim() && !platform && !isCollectionPage(this.inputs);
    const isRankedAnew =
      ranking.exploreVariant !== this.firstPage.ranking.exploreVariant ||
      ranking.retailerMixVariant !== this.firstPage.ranking.retailerMixVariant;
    if (
      blockedStores.join() !== this.firstPage.blockedStores ||
      (isPlainFeed && isRankedAnew && this.store.getState().currentPage === 1)
    ) {
      void this.loadDeals(1);
    }
  }

  /**
   * Page 1, or any page with `reset`, replaces the list; others are appended. Never fails. For a list that the shopper
   * has not asked for, `isKept` tells when it is there whether the former one stays.
   */
  readonly loadDeals = async (page: number, reset = false, isKept?: () => boolean): Promise<void> => {
    const { inputs } = this;
    const sequence = inputs.loadSeq ?? this.ownSequence;
    const number = ++sequence.current;
    const isWanted = () => this.hasScreen && sequence.current === number;
    const request = this.begin(page, page === 1 || reset);
    if (request.isFirstPage && !isKept) this.isAwaited = true;

    try {
      const deals = await this.fetchPage(request);
      if (!isWanted()) return;
      if (!this.isAwaited && isKept?.()) return this.goOnWithFormerList();
      // A pull that has run past the end of the list begins it again.
      if (reset && page > 1 && deals.length === 0) return await this.loadDeals(1);
      const shouldSkip = this.land(request, deals);
      if (shouldSkip) return await this.loadDeals(page + 1);
    } catch (error) {
      if (!isWanted()) return;
      logger.error(LOG, '[useDealsLoader] Failed to load deals:', {
        ...getDealErrorDiagnostics(error),
        page,
        platform: inputs.platform ?? null,
        collection: inputs.selectedCollection?.slug,
        filterCount: Object.keys(inputs.filters).length,
        query: request.query.toString(),
      });
      if (!this.isAwaited && isKept?.()) return this.goOnWithFormerList();
      this.isAwaited = true;
      // Loaded deals stay after a failure, unless they belong to other filters.
      const isOutdated = request.isFirstPage && questionOf(inputs) !== this.answeredQuestion;
      this.store.setState({ hasError: true, hasMore: false, ...(isOutdated && { deals: [] }) });
    }
    this.store.setState(AT_REST);
  };

  /** The next page of the main list, after its end of the fallback; nothing while another is on its way. */
  readonly loadMoreDeals = async (): Promise<void> => {
    const state = this.store.getState();
    if (state.loading || state.isReloading || state.isLoadingMore || state.isLoadingFallback) return;
    if (state.hasMore) {
      this.store.setState({ isLoadingMore: true });
      await this.loadDeals(state.currentPage + 1);
    } else if (state.hasFallbackMore && this.fallback.isShown()) {
      await this.fallback.load(state.fallbackPage);
    }
  };

  /** For a pull: the deals stay until page `page` has come to replace them. */
  readonly refresh = (page = 1): Promise<void> => {
    this.store.setState({ isRefreshing: true });
    return this.loadDeals(page, true);
  };

  /** Asks again for the page that failed; a second press while it runs does nothing. */
  readonly retry = async (): Promise<void> => {
    if (!this.lastRequest || !this.store.getState().hasError) return;
    const { page, isFirstPage } = this.lastRequest;
    this.store.setState({ isLoadingMore: !isFirstPage });
    await this.loadDeals(page, isFirstPage);
  };

  /** Searches for what the shopper typed, declining the catalog's correction. */
  readonly searchInsteadFor = (searchQuery: string): Promise<void> => {
    this.spellOverride = normalize(searchQuery);
    this.nextTriggerReason = 'spell_override';
    return this.loadDeals(1);
  };

  readonly setNextSearchTriggerReason = (reason: string): void => {
    this.nextTriggerReason = reason;
  };

  private begin(page: number, isFirstPage: boolean): PageRequest {
    const { inputs } = this;
    const { deals, searchCorrection: correction, isRefreshing } = this.store.getState();
    const search = normalize(mainFiltersOf(inputs).searchQuery);
    const query = buildMainPageQuery(inputs, page);

    if (isFirstPage) {
      if (this.spellOverride !== search) this.spellOverride = null;
      this.firstPage = { ranking: inputs.ranking, blockedStores: inputs.blockedStores.join() };
      this.cursor = null;
      this.skippedPages = 0;
    } else {
      const isCorrected = correction?.mode === 'auto' && normalize(correction.query) === search;
      if (isCorrected) query.set('query', correction.correctedQuery);
      const searchId = getDealsSearchId(deals);
      if (searchId) query.set('searchId', searchId);
    }
    if (search && search === this.spellOverride) query.set('spellcheck', 'false');
    logger.debug(LOG, '[useDealsLoader] API params from filters:', query.toString());

    this.store.setState({
      currentPage: page,
      hasError: false,
      isReloading: isFirstPage,
      ...(!isRefreshing && { loading: true }),
    });
    return (this.lastRequest = { page, isFirstPage, query, inputs });
  }

  private goOnWithFormerList(): void {
    const { nextPage, cursor } = this.continuationRef.current!;
    this.cursor = cursor;
    this.store.setState({ ...AT_REST, currentPage: nextPage - 1 });
    if (this.inputs.savesHomeLastPage) void saveLastPageToCache(nextPage - 1);
  }

  private async fetchPage({ query, isFirstPage, inputs }: PageRequest): Promise<DealPage> {
    const { cursor } = this;
    const homePage = isFirstPage && inputs.savesHomeLastPage ? takeEarlyHomePage(query, inputs) : null;
    if (homePage) return homePage;
    const earlyPage = isFirstPage ? takeEarlySearchPage(query, inputs) : null;
    const earlyDeals = earlyPage && (await earlyPage);
    if (earlyDeals) return earlyDeals;
    const { isInExperiment, retailerMixVariant } = inputs.ranking;
    const ask = () =>
      fetchAllowedPage(query, inputs, {
        cursor,
        isCollectionPage: isCollectionPage(inputs),
        mix: isInExperiment ? false : retailerMixVariant,
      });
    const { readLikes, nextPage = 1 } = this.continuationRef.current ?? {};
    if (isFirstPage || !inputs.getLikes || !readLikes) return ask();
    return askForLikedPage(inputs.getLikes, readLikes, nextPage, (page) => {
      query.set('page', String(page));
      return ask();
    });
  }

  /** Takes a page in, and tells whether to go straight on to the next because it brought nothing new. */
  private land({ page, isFirstPage, query, inputs }: PageRequest, fetchedDeals: DealPage): boolean {
    const filters = mainFiltersOf(inputs);
    const earlierDeals = isFirstPage ? [] : this.store.getState().deals;
    const deals = appendUniqueDealVariants(earlierDeals, fetchedDeals);
    const newDeals = deals.slice(earlierDeals.length);
    const isLast = isLastPage(fetchedDeals, filters, inputs);
    this.skippedPages = newDeals.length > 0 ? 0 : this.skippedPages + 1;
    const hasMore = !isLast && this.skippedPages <= MAX_SKIPPED_PAGES;

    this.isAwaited = false;
    this.cursor = fetchedDeals.nextCursor ?? null;
    this.continuationRef.current = {
      query: query.toString(),
      nextPage: Number(query.get('page')) + 1,
      cursor: this.cursor,
      exploreVariant: inputs.ranking.exploreVariant,
      isCollectionPage: isCollectionPage(inputs),
      // The first page does not wait for presses, and can hold deals that are about to leave the list.
      ...(inputs.getLikes && {
        readLikes: isFirstPage ? deals : stillLiked(deals, inputs.getLikes().likedKeys),
      }),
    };
    this.store.setState({ deals, hasMore });
    if (inputs.savesHomeLastPage) void saveLastPageToCache(page);

    if (isFirstPage) {
      const typed = filters.searchQuery.trim();
      const correction = typed ? getLastSearchCorrection(typed) : null;
      this.answeredQuestion = questionOf(inputs);
      this.store.setState({
        searchCorrection: correction && { ...correction, query: typed },
      });
      // Similar brands wait for the end of the brand's own deals.
      this.fallback.reset(isLast || !hasBrandFallback(inputs));
    } else if (isLast && hasBrandFallback(inputs)) {
      void this.fallback.load(1);
    }

    const triggerReason = isFirstPage ? this.nextTriggerReason : null;
    if (isFirstPage) this.nextTriggerReason = null;
    const baseRank = earlierDeals.length;
    reportPage({ page, isFirstPage, fetchedDeals, newDeals, baseRank, triggerReason }, inputs);
    return hasMore && newDeals.length === 0;
  }
}
