import { allowedCatalogParams } from '@/lib/deals/blockedStores';
import { type DealPage, fetchDealsPageFromCatalog } from '@/lib/deals/fetchDealsPage';
import { askForLikedPage, stillLiked } from '@/lib/likes/likedPages';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { useLikesStore } from '@/stores/likes-store';
import { api, type DealListCursor } from '@korvanta/api';
import { appendUniqueDealVariants } from '@korvanta/utils/deals/dealKeys';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { resolveRetailerMixVariant } from '@korvanta/utils/deals/retailerMix';

import type { FunnelRequest } from './funnelRequest';

export const PAGE_SIZE = 20;

/** The collection that the shopper came from gave nothing: the next page is the first of the general feed. */
export const COLLECTION_IS_EMPTY = 'collection is empty';

/** The pages that follow the seed, one after the other: of a brand, a collection, the shopper's list or the feed. */
export class FunnelPages {
  private page: number;
  private cursor: DealListCursor | null;
  private collectionSlug: string | undefined;
  private tail;
  private readLikes;

  constructor(private readonly request: FunnelRequest) {
    const { continuation, initialFeed = [], exploreQuery } = request;
    const afterList =
      exploreQuery === undefined
        ? (continuation?.nextPage ?? 1)
        : Math.ceil(initialFeed.length / PAGE_SIZE) + 1;
    this.page = initialFeed.length > 0 ? afterList : 1;
    this.cursor = continuation?.cursor ?? null;
    this.collectionSlug = continuation ? undefined : request.collectionSlug;
    this.tail = continuation?.tail && { ...continuation.tail };
    this.readLikes = continuation?.readLikes;
  }

  /** Liked deals stay available, whichever stores the shopper has blocked. */
  get blockedStores(): readonly string[] {
    const isLikedList =
      !this.tail?.active && /\blikedOnly=true\b/.test(this.request.continuation?.query ?? '');
    return (!isLikedList && this.request.getBlockedStores?.()) || [];
  }

  async firstOfBrand(): Promise<ProductDeal[]> {
    this.page = 1;
    const query = this.query();
    query?.delete('collectionSlug');
    const deals = query ? await fetchDealsPageFromCatalog(query, 'lgbm', null, true) : [];
    this.page = 2;
    return deals;
  }

  /** Empty at the end. A page that fails is the next one again. */
  async next(): Promise<ProductDeal[] | typeof COLLECTION_IS_EMPTY> {
    if (this.tail?.active) return this.nextOfTail();

    const opensCollection = Boolean(this.collectionSlug) && this.page === 1;
    const deals = await this.fetchPage().catch((error) => {
      if (!opensCollection) throw error;
      const message = '[useFunnelFeed] entry collection failed; using the generic feed';
      logger.warn({ context: LOG_CONTEXTS.DEALS }, message, error);
      return undefined;
    });
    if (!deals || (opensCollection && deals.length === 0)) {
      this.collectionSlug = undefined;
      return COLLECTION_IS_EMPTY;
    }

    this.page += 1;
    this.cursor = deals.nextCursor ?? null;
    if (deals.length > 0 || !this.tail?.hasMore) return deals;
    this.tail.active = true;
    return this.nextOfTail();
  }

  /** Without the blocked stores, as in the list that the shopper came from; null where nothing else is left. */
  private query(page = this.page): URLSearchParams | null {
    const { brand, brandFilterQuery, exploreQuery, continuation } = this.request;
    const query = new URLSearchParams(
      (brand ? brandFilterQuery : (exploreQuery ?? continuation?.query)) ?? '',
    );
    query.set('page', String(page));
    if (!continuation) query.set('limit', String(PAGE_SIZE));
    if (this.collectionSlug) {
      query.set('collectionSlug', this.collectionSlug);
      query.set('showCommissionAndCC', 'true');
    }
    if (brand) query.set('brandName', brand);
    // A collection is of all stores, though it names none. What it should not show is taken out of the answer.
    if (this.collectionSlug) return query;
    return allowedCatalogParams(query, this.blockedStores);
  }

  private async fetchPage(): Promise<DealPage> {
    const { readLikes } = this;
    if (!readLikes) return this.fetchNumbered(this.page);
    let { page } = this;
    const getLikes = useLikesStore.getState;
    const deals = await askForLikedPage(getLikes, readLikes, page, (at) => this.fetchNumbered((page = at)));
    this.page = page;
    this.readLikes = stillLiked(appendUniqueDealVariants(readLikes, deals), getLikes().likedKeys);
    return deals;
  }

  private async fetchNumbered(page: number): Promise<DealPage> {
    const query = this.query(page);
    if (!query) return [];
    const { brand, continuation, exploreQuery, exploreVariant, requestedDeal, initialFeed } = this.request;
    const isExplore = exploreQuery !== undefined;
    const servedArm =
      requestedDeal?.ranking_signals?.retailer_mix_variant ??
      initialFeed?.[0]?.ranking_signals?.retailer_mix_variant;
    const arm = isExplore ? resolveRetailerMixVariant(servedArm) : undefined;
    if (continuation) {
      const { exploreVariant: variant, isCollectionPage } = continuation;
      return fetchDealsPageFromCatalog(query, variant, this.cursor, isCollectionPage, arm);
    }
    const isCollectionPage = !isExplore && Boolean(this.collectionSlug || brand);
    return fetchDealsPageFromCatalog(query, exploreVariant, null, isCollectionPage, arm);
  }

  private async nextOfTail(): Promise<ProductDeal[]> {
    const { tail } = this;
    if (!tail?.hasMore) return [];
    const { cursor, filterQuery, excludeLiked } = tail;
    const page = await api.favorites.feed({ limit: PAGE_SIZE, cursor, filterQuery, excludeLiked });
    tail.cursor = page.next_cursor ?? null;
    tail.hasMore = page.has_more && Boolean(page.next_cursor);
    return page.deals;
  }
}
