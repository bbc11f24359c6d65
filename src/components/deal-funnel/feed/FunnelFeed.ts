import { createStore } from 'zustand';

import { visibleDeals } from '@/lib/deals/blockedStores';
import { dealsOfAnswer } from '@/lib/deals/fetchDealsPage';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { useDislikesStore } from '@/stores/dislikes-store';
import { api, isApiError } from '@korvanta/api';
import { encodeDealHash } from '@korvanta/utils/deals/dealHash';
import { getProductKey, isSameProduct } from '@korvanta/utils/deals/dealKeys';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { preserveRetailerMixAttribution } from '@korvanta/utils/deals/retailerMix';

import { buildInitialItems, type FunnelItem, type FunnelOrigin, swappedIn, takeUnseen } from './funnelItems';
import { COLLECTION_IS_EMPTY, FunnelPages, PAGE_SIZE } from './FunnelPages';
import type { FunnelRequest } from './funnelRequest';
import type { VariantCache } from './VariantCache';

interface FunnelState {
  items: FunnelItem[];
  /** The seed is still on its way. */
  isLoading: boolean;
  error: string | null;
  /** The backend has failed, as against a deal that it does not know. */
  canRetry: boolean;
  hasMore: boolean;
  loadingMore: boolean;
  /** The collection was empty, and the general feed follows in its place. */
  isCollectionFallback: boolean;
  loadingVariantHashes: ReadonlySet<string>;
}

const DEALS = { context: LOG_CONTEXTS.DEALS };
const SIMILAR_COUNT = 10;
const PAGE_ATTEMPTS = 3;
const RETRIES = 3;
const RETRY_DELAY_MS = 1500;
const VARIANT_STEP = 10;

let feedCount = 0;

/**
 * The slides of one deal page for one request. Another request gets another feed, so that nothing which arrives
 * late can mix into it. The operations never change.
 */
export class FunnelFeed {
  readonly id = ++feedCount;
  readonly store;
  private readonly pages;
  private seen = new Set<string>();
  private seed: ProductDeal | undefined;
  private hasStarted = false;
  private isRunning = false;
  private isReadyForPaging = false;
  private retryCount = 0;
  private retryTimer: ReturnType<typeof setTimeout> | undefined;
  private variantWindow = 2 * VARIANT_STEP;

  constructor(
    private readonly request: FunnelRequest,
    private readonly variants: VariantCache,
  ) {
    this.pages = new FunnelPages(request);
    this.seed = request.requestedDeal;
    this.store = createStore<FunnelState>(() => ({
      items: this.firstItems(),
      isLoading: !this.seed,
      error: null,
      canRetry: false,
      hasMore: !request.singleItem,
      loadingMore: false,
      isCollectionFallback: false,
      loadingVariantHashes: variants.loadingHashes(),
    }));
  }

  /** Begins to load the slides. Call the returned function to stop. */
  start = (): (() => void) => {
    this.isRunning = true;
    this.variants.onChange = () =>
      this.store.setState(({ items }) => ({
        items: this.variants.applyTo(items),
        loadingVariantHashes: this.variants.loadingHashes(),
      }));
    this.setItems(this.items);
    if (!this.hasStarted) {
      this.hasStarted = true;
      this.loadFirst();
    }
    return () => {
      this.isRunning = false;
      clearTimeout(this.retryTimer);
    };
  };

  /** After a start that failed or brought nothing. */
  retry = (): void => {
    const { error, items, isLoading } = this.store.getState();
    if (isLoading || (!error && items.length > 0)) return;
    this.store.setState({ error: null, isLoading: true });
    this.loadFirst();
  };

  loadMore = async (): Promise<void> => {
    const { hasMore, loadingMore } = this.store.getState();
    if (!this.isRunning || !this.isReadyForPaging || !hasMore || loadingMore) return;
    clearTimeout(this.retryTimer);
    this.store.setState({ loadingMore: true });
    const succeeded = await this.appendNextPage().catch((error) => {
      logger.error(DEALS, '[useFunnelFeed] explore page failed:', error);
      return false;
    });
    this.store.setState({ loadingMore: false });
    if (succeeded) this.retryCount = 0;
    else if (this.isRunning && this.retryCount < RETRIES) {
      this.retryCount += 1;
      this.retryTimer = setTimeout(this.loadMore, RETRY_DELAY_MS * this.retryCount);
    }
  };

  /** A variant that has a slide of its own trades places, so that no deal stands in the list twice. */
  swapDeal = (index: number, deal: ProductDeal): void => {
    const former = this.items[index]?.deal;
    if (!former) return;
    this.seen.add(getProductKey(deal));
    this.setItems(
      this.items.map((item, at) => {
        if (at === index) return { ...item, deal: swappedIn(deal, former) };
        return isSameProduct(item.deal, deal) ? { ...item, deal: former } : item;
      }),
    );
  };

  insertAfter = (index: number, deal: ProductDeal, origin: FunnelOrigin): void => {
    this.seen.add(getProductKey(deal));
    this.setItems([...this.items.slice(0, index + 1), { deal, origin }, ...this.items.slice(index + 1)]);
  };

  /** Variants are loaded for the next 10 to 19 slides. */
  trackActiveIndex = (index: number): void => {
    const needed = (Math.floor(index / VARIANT_STEP) + 2) * VARIANT_STEP;
    if (needed <= this.variantWindow) return;
    this.variantWindow = needed;
    this.setItems(this.items);
  };

  private get items(): FunnelItem[] {
    return this.store.getState().items;
  }

  private setItems(items: FunnelItem[]): void {
    this.store.setState({ items: this.variants.applyTo(items) });
    if (this.isRunning) this.variants.load(this.items.slice(0, this.variantWindow), this.request.market);
  }

  private firstItems(): FunnelItem[] {
    const items = buildInitialItems(this.seed, this.request.initialFeed, !this.request.singleItem);
    // The next page can begin with liked deals from before the pressed one.
    const before = this.request.continuation?.readLikes ?? [];
    this.seen = new Set([...items.map(({ deal }) => deal), ...before].map(getProductKey));
    return items;
  }

  /** Returns how many of the deals were new. Only the deal that was asked for may be hidden or of a blocked store. */
  private append(deals: ProductDeal[], origin: FunnelOrigin): number {
    const added = takeUnseen(origin === 'seed' ? deals : this.wanted(deals), origin, this.seen);
    if (added.length > 0) this.setItems([...this.items, ...added]);
    return added.length;
  }

  private wanted(deals: ProductDeal[]): ProductDeal[] {
    const { dislikedAsins } = useDislikesStore.getState();
    const allowed = visibleDeals(deals, this.pages.blockedStores);
    return allowed.filter(({ asin }) => !dislikedAsins.has(asin));
  }

  private loadFirst(): void {
    (this.request.brand ? this.startBrand() : this.startDeal()).catch((error) => this.fail(error));
  }

  private fail(error: unknown): void {
    if (this.isRunning) logger.error(DEALS, '[useFunnelFeed] seed fetch failed:', error);
    this.store.setState({
      error: (error instanceof Error && error.message) || 'Failed to load deal',
      canRetry: isApiError(error) && error.statusCode !== 404,
      isLoading: false,
    });
  }

  private async fetchSeed(): Promise<ProductDeal | undefined> {
    const { dealHash, asin, platform, market: marketplace } = this.request;
    if (dealHash) return api.deals.getByHash(encodeDealHash(dealHash), true, { platform }, { marketplace });
    if (!asin) return undefined;
    return dealsOfAnswer(await api.deals.list({ asins: [asin], limit: 1, platform }, { marketplace }))[0];
  }

  private async startBrand(): Promise<void> {
    const needsSeed = !this.request.requestedDeal && !this.request.filtersChanged;
    const [page, seed] = await Promise.all([
      this.pages.firstOfBrand(),
      needsSeed &&
        this.fetchSeed().catch((error) => {
          const message = '[useFunnelFeed] brand seed fetch failed; opening at the top of the brand feed';
          logger.warn(DEALS, message, error);
        }),
    ]);
    if (seed) this.append([seed], 'seed');
    this.append(page, 'fyp');
    this.isReadyForPaging = true;
    this.store.setState({ hasMore: !this.request.singleItem && page.length >= PAGE_SIZE, isLoading: false });
  }

  private async startDeal(): Promise<void> {
    const { requestedDeal, singleItem, collectionSlug, exploreQuery, initialFeed } = this.request;
    const startsWithSimilar =
      !singleItem && !collectionSlug && exploreQuery === undefined && !initialFeed?.length;
    const earlySimilar = startsWithSimilar && requestedDeal ? this.appendSimilar(requestedDeal) : undefined;

    const seed = await this.resolveSeed();
    if (!seed) throw new Error('No seed deal available');
    this.seed = seed;
    // A shelf may list a deal without its ASIN, and only the catalog's record can be liked and bought.
    const isSeed = (deal: ProductDeal) =>
      isSameProduct(deal, seed) || (!!seed.deal_hash && deal.deal_hash === seed.deal_hash);
    const refreshed = (item: FunnelItem) =>
      item.origin === 'seed' && isSeed(item.deal) ? { ...item, deal: seed } : item;
    this.seen.add(getProductKey(seed));
    this.setItems(requestedDeal ? this.items.map(refreshed) : this.firstItems());
    this.store.setState({ isLoading: false });

    if (startsWithSimilar && this.isRunning) await (earlySimilar ?? this.appendSimilar(seed));
    this.isReadyForPaging = true;
    await this.loadMore();
  }

  /** The deal as the catalog has it now, else as the shopper pressed it. */
  private async resolveSeed(): Promise<ProductDeal | undefined> {
    const { requestedDeal, asin, dealHash, collectionSlug, market } = this.request;
    if (requestedDeal) {
      const fresh = await this.fetchSeed().catch((error) => {
        logger.warn(DEALS, '[useFunnelFeed] seed refresh failed; using selected deal', error);
      });
      return fresh ? preserveRetailerMixAttribution(fresh, requestedDeal) : requestedDeal;
    }
    if (asin || dealHash || collectionSlug) return this.fetchSeed();
    return (await api.collections.getItems({ slug: 'top_50', page: 1, limit: 5 }, { marketplace: market }))
      .deals[0];
  }

  private async appendSimilar({ title, asin }: ProductDeal): Promise<number> {
    try {
      const options = { marketplace: this.request.market };
      return this.append(
        await api.deals.getSimilar({ title, asin, limit: SIMILAR_COUNT }, options),
        'similar',
      );
    } catch (error) {
      logger.error(DEALS, '[useFunnelFeed] similar fetch failed:', error);
      return 0;
    }
  }

  /** False when several pages in a row held nothing new. */
  private async appendNextPage(): Promise<boolean> {
    for (let attempt = 0; attempt < PAGE_ATTEMPTS && this.isRunning; attempt += 1) {
      const page = await this.pages.next();
      if (page === COLLECTION_IS_EMPTY) {
        this.store.setState({ isCollectionFallback: true });
        if (this.seed && !this.request.initialFeed?.length && (await this.appendSimilar(this.seed)))
          return true;
      } else if (page.length === 0) {
        this.store.setState({ hasMore: false });
        return true;
      } else if (this.append(page, 'fyp')) return true;
    }
    return false;
  }
}
