import { createStore } from 'zustand';

import { allowedCatalogParams } from '@/lib/deals/blockedStores';
import { fetchDealsPageFromCatalog } from '@/lib/deals/fetchDealsPage';
import { getCollectionFilterParams } from '@/lib/deals/getCollectionFilterParams';
import { topPicksSource } from '@/lib/deals/topPicksSource';
import { getEtDateString } from '@/lib/etTime';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import type { CollectionItems, DealListCursor } from '@korvanta/api';
import { fetchCollectionItems } from '@korvanta/collections/catalog';
import { getDealKey } from '@korvanta/utils/deals/dealKeys';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import {
  buildExploreSearchParams,
  dedupeAppend,
  type ExploreFilters,
  hasMoreExplorePages,
  preserveViewedDealOnRefresh,
  resolveExploreFilters,
} from './topDealsFeed';
import { topPicksBoard } from './topPicksBoard';

export interface CollectionFeed {
  /** The curated deals, then those of the explore feed; blocked stores are still in it. */
  deals: ProductDeal[];
  /** The first page has arrived or failed. */
  fetched: boolean;
  hasFailed: boolean;
  loadingMore: boolean;
  /** Null once the curated deals are all there. */
  nextPage: number | null;
  /** From the first page after the curated deals on. */
  explore?: { filters: ExploreFilters; page: number; cursor: DealListCursor | null; hasMore: boolean };
  /** How many deals stand before the first of the explore feed. */
  boundaryIndex: number | null;
  fetchedDate: string;
}

interface Shopper {
  blockedStores: readonly string[];
  exploreVariant: string;
}

/** Fresh deals wait for its answer, so that they do not land in the middle of a swipe. */
type ViewedDeal = () => ProductDeal | undefined | Promise<ProductDeal | undefined>;

export const UNLOADED_FEED: CollectionFeed = {
  deals: [],
  fetched: false,
  hasFailed: false,
  loadingMore: false,
  nextPage: null,
  boundaryIndex: null,
  fetchedDate: '',
};

const PAGE_SIZE = 50;
const EXPLORE_PAGES_AT_ONCE = 3;
const DEALS = { context: LOG_CONTEXTS.DEALS };

/** The deals of each collection of the tab: its own page by page, then the explore feed without end. */
export class CollectionFeeds {
  readonly store = createStore<ReadonlyMap<string, CollectionFeed>>(() => new Map());
  private readonly firstLoads = new Map<string, Promise<boolean>>();
  /** The one further page of a collection whose answer is still wanted. */
  private readonly wantedPages = new Map<string, symbol>();

  constructor() {
    // The app has asked for today's best deals since it started, so the tab need not load them a second time.
    const kept = topPicksSource.getKept();
    if (!kept) return;
    const fetchedDate = getEtDateString(new Date(kept.storedAt));
    this.change(topPicksBoard(), { ...withPage([], 1, kept.response), fetched: true, fetchedDate });
  }

  of(slug: string): CollectionFeed {
    return this.store.getState().get(slug) ?? UNLOADED_FEED;
  }

  /** Loads a collection that has no deals yet. Never fails. */
  async open(slug: string): Promise<void> {
    if (this.of(slug).deals.length === 0) await this.loadAnew(slug, () => undefined);
  }

  /** Whether the deals were replaced. A shopper who has scrolled past the curated deals keeps the list for the day. */
  async refresh(slug: string, getViewedDeal: ViewedDeal): Promise<boolean> {
    const { explore, fetchedDate } = this.of(slug);
    return explore && fetchedDate === getEtDateString() ? false : this.loadAnew(slug, getViewedDeal);
  }

  /** For a deal that the list lacks. The collection is loading meanwhile; after a failure it has its deals back. */
  async reload(slug: string, getViewedDeal: ViewedDeal): Promise<void> {
    const loaded = this.loadAnew(slug, getViewedDeal);
    this.change(slug, { fetched: false });
    await loaded;
  }

  /** Never fails: a page that does not come is the next one again. */
  async loadMore(slug: string, shopper: Shopper): Promise<void> {
    const feed = this.of(slug);
    if (feed.loadingMore || !feed.fetchedDate || feed.explore?.hasMore === false) return;
    const page = Symbol(slug);
    this.wantedPages.set(slug, page);
    this.change(slug, { loadingMore: true });
    const loading = feed.nextPage
      ? nextOfCollection(slug, feed, feed.nextPage)
      : nextToExplore(slug, feed, shopper);
    const grown = await loading.catch((error) => {
      logger.error(DEALS, '[TopDeals] Failed to load more deals:', error);
      return {};
    });
    if (this.wantedPages.get(slug) === page) this.change(slug, { ...grown, loadingMore: false });
  }

  private change(slug: string, change: Partial<CollectionFeed>) {
    this.store.setState((feeds) => new Map(feeds).set(slug, { ...this.of(slug), ...change }), true);
  }

  private loadAnew(slug: string, getViewedDeal: ViewedDeal): Promise<boolean> {
    const load =
      this.firstLoads.get(slug) ??
      this.replaceDeals(slug, getViewedDeal).finally(() => this.firstLoads.delete(slug));
    this.firstLoads.set(slug, load);
    return load;
  }

  private async replaceDeals(slug: string, getViewedDeal: ViewedDeal) {
    const hadDeals = this.of(slug).deals.length > 0;
    const isCurated = (position: number) => position < (this.of(slug).boundaryIndex ?? Infinity);
    this.change(slug, { hasFailed: false, fetched: hadDeals });
    let viewed: ProductDeal | undefined;
    let position = -1;
    let fresh: CollectionFeed = {
      ...UNLOADED_FEED,
      fetched: true,
      nextPage: 1,
      fetchedDate: getEtDateString(),
    };
    try {
      // Loads as many pages as the shopper has seen: a deal of a later page would otherwise be taken for one that has
      // ended.
      while (fresh.nextPage) {
        const before = fresh.deals.length;
        fresh = { ...fresh, ...(await nextOfCollection(slug, fresh, fresh.nextPage, hadDeals)) };
        viewed = await getViewedDeal();
        position = viewed ? this.of(slug).deals.map(getDealKey).indexOf(getDealKey(viewed)) : -1;
        if (fresh.deals.length === before || position < fresh.deals.length || !isCurated(position)) break;
      }
    } catch (error) {
      logger.error(DEALS, '[TopDeals] Failed to load a collection:', error);
      this.change(slug, { fetched: true, hasFailed: true });
      return false;
    }

    const kept = viewed && isCurated(position) ? { ...viewed, isExpired: true } : viewed;
    this.wantedPages.delete(slug);
    this.change(slug, {
      ...fresh,
      explore: undefined,
      deals: preserveViewedDealOnRefresh(fresh.deals, kept, position < 0 ? fresh.deals.length : position),
    });
    return true;
  }
}

const withPage = (deals: ProductDeal[], page: number, answer: CollectionItems) => ({
  deals: [...deals, ...dedupeAppend(deals, answer.deals)],
  nextPage: answer.has_next ? page + 1 : null,
});

async function nextOfCollection(slug: string, { deals }: CollectionFeed, page: number, forceRefresh = false) {
  // The app itself asks for this page too, at the same moments.
  const isTopPicks = slug === topPicksBoard() && page === 1;
  const answer = isTopPicks
    ? (await topPicksSource.get({ forceRefresh })).response
    : await fetchCollectionItems(slug, { page, limit: PAGE_SIZE });
  return withPage(deals, page, answer);
}

async function nextToExplore(slug: string, feed: CollectionFeed, { blockedStores, exploreVariant }: Shopper) {
  const filters =
    feed.explore?.filters ?? resolveExploreFilters(slug, await getCollectionFilterParams({ slug }));
  let explore = feed.explore ?? { filters, page: 1, cursor: null, hasMore: true };
  let added: ProductDeal[] = [];

  // Its first pages tend to repeat the curated deals.
  for (let asked = 0; asked < EXPLORE_PAGES_AT_ONCE && explore.hasMore && added.length === 0; asked += 1) {
    const query = allowedCatalogParams(buildExploreSearchParams(filters, explore.page), blockedStores);
    if (!query) return { explore: { ...explore, hasMore: false } };
    const page = await fetchDealsPageFromCatalog(query, exploreVariant, explore.cursor);
    const hasMore = hasMoreExplorePages(page.length, page.hasMore);
    explore = { filters, page: explore.page + 1, cursor: page.nextCursor ?? null, hasMore };
    added = dedupeAppend(feed.deals, page);
  }
  if (added.length === 0) return { explore };
  return {
    explore,
    deals: [...feed.deals, ...added],
    boundaryIndex: feed.boundaryIndex ?? feed.deals.length,
  };
}
