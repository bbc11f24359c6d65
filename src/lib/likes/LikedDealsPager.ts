import { queryOptions } from '@tanstack/react-query';
import { createStore } from 'zustand/vanilla';

import { getLikedDeals } from '@/lib/deals/getLikedDeals';
import { queryClient } from '@/lib/queryClient';
import { mmkv } from '@/lib/storage';
import { STORAGE_KEYS_DEALS } from '@korvanta/constants';
import { getMarketplaceCapabilities, type Market } from '@korvanta/marketplace';
import { chunkItems } from '@korvanta/utils/deals/brandGrouping';
import { isDealExpired } from '@korvanta/utils/deals/dealExpiry';
import { dedupeDealsByKey } from '@korvanta/utils/deals/dealKeys';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { writeDeviceCopy } from './deviceCopy';

export const LIKED_DEALS_PAGE_SIZE = 24;
const LONGEST_DEVICE_COPY = 1_000_000;

export interface LikedReference {
  asin: string;
  deal_hash: string | null;
}

type References = readonly LikedReference[];

const signatureOf = (references: References) =>
  references.map(({ asin, deal_hash: hash }) => `${asin}\u0001${hash ?? ''}`).join('\u0000');

/** Turns one shopper's likes in one market into deals, a page at a time, and asks for none of them twice. */
export class LikedDealsPager {
  readonly store = createStore(() => ({
    deals: [] as readonly ProductDeal[],
    loading: false,
    /** There is a first answer, from wherever, or nothing to ask. */
    settled: false,
    error: false,
    visibleCount: LIKED_DEALS_PAGE_SIZE,
  }));

  /** By product. A like that the catalog does not know is remembered without a deal. */
  private readonly resolved = new Map<string, { hash: string | null; deal?: ProductDeal }>();
  private readonly marketplaceId: string;
  private references?: References;
  private passes = 0;
  /** How many likes were revealed last: each time twice as many, for as long as all their deals have ended. */
  private step = LIKED_DEALS_PAGE_SIZE;

  constructor(
    private readonly ownerId: string | undefined,
    private readonly market: Market,
  ) {
    this.marketplaceId = getMarketplaceCapabilities(market).marketplace_id;
  }

  show(references: References): Promise<void> {
    this.references = references;
    return this.load();
  }

  /** Until the next `show`, nothing is applied or asked for. */
  readonly pause = (): void => {
    this.references = undefined;
    this.passes += 1;
  };

  readonly loadMore = async (): Promise<void> => {
    const { loading, error, visibleCount } = this.store.getState();
    if (loading || error || visibleCount >= (this.references?.length ?? 0)) return;
    this.step = this.hasLastStepEnded() ? 2 * this.step : LIKED_DEALS_PAGE_SIZE;
    this.store.setState({ visibleCount: visibleCount + this.step });
    await this.load();
  };

  readonly load = async (): Promise<void> => {
    if (!this.references) return;
    const pass = ++this.passes;
    const before = this.store.getState();
    const visible = this.references.slice(0, before.visibleCount);
    const firstPage = visible.slice(0, LIKED_DEALS_PAGE_SIZE);
    const pending = visible.filter(({ asin, deal_hash }) => this.resolved.get(asin)?.hash !== deal_hash);

    const known = this.remembered(visible);
    const kept = known.length === 0 && pending.length > 0 ? this.keptPage(firstPage) : undefined;
    // A kept page stays while the likes change under it, until the catalog has answered once.
    const standIn = kept ?? (this.resolved.size === 0 ? before.deals : undefined);
    this.store.setState({
      deals: standIn ? this.inOrder(firstPage, standIn) : known,
      loading: pending.length > 0,
      settled: before.settled || !!kept || known.length > 0 || pending.length === 0,
      error: false,
    });

    try {
      for (const chunk of chunkItems(pending, this.step)) {
        const deals = this.inOrder(chunk, await queryClient.fetchQuery(this.pageQuery(chunk)));
        if (pass !== this.passes) return;
        for (const { asin, deal_hash: hash } of chunk)
          this.resolved.set(asin, { hash, deal: deals.find((deal) => deal.asin === asin) });
        this.store.setState({ deals: this.remembered(visible), settled: true });
      }
    } catch {
      if (pass === this.passes) this.store.setState({ loading: false, settled: true, error: true });
      return;
    }
    this.store.setState({ loading: false });
    writeDeviceCopy(this.deviceKey(), {
      ownerId: this.ownerId,
      marketplace_id: this.marketplaceId,
      key: signatureOf(firstPage),
      deals: this.remembered(firstPage),
    });
    // There is nothing to scroll towards the next.
    if (this.hasLastStepEnded()) await this.loadMore();
  };

  private hasLastStepEnded(): boolean {
    const { visibleCount } = this.store.getState();
    const revealed = this.references?.slice(visibleCount - this.step, visibleCount) ?? [];
    return this.remembered(revealed).length === 0;
  }

  private pageQuery(chunk: References) {
    return queryOptions({
      queryKey: ['liked-deal-page', this.ownerId, this.market, chunk],
      queryFn: () => getLikedDeals(chunk, this.market),
      staleTime: 30_000,
      gcTime: 60_000,
      // Without a network the page fails, and is not waited for.
      networkMode: 'always',
    });
  }

  private deviceKey(): string {
    return `${STORAGE_KEYS_DEALS.LIKED_DEALS_CACHE}:first-page-v1:${this.marketplaceId}:${this.ownerId}`;
  }

  private remembered(references: References): ProductDeal[] {
    const deals = references.flatMap(({ asin, deal_hash }) => {
      const entry = this.resolved.get(asin);
      return entry?.deal && entry.hash === deal_hash ? [entry.deal] : [];
    });
    return this.inOrder(references, deals);
  }

  /** The running deals of this marketplace, in the order of the likes. */
  private inOrder(references: References, deals: readonly ProductDeal[]): ProductDeal[] {
    const usable = deals.filter(
      (deal) => deal?.marketplace_id === this.marketplaceId && !isDealExpired(deal.expired_at),
    );
    const byProduct = new Map(usable.map((deal) => [deal.asin, deal]));
    return dedupeDealsByKey(references.flatMap(({ asin }) => byProduct.get(asin) ?? []));
  }

  /** The first page as an earlier visit left it, in the query cache or on the device. */
  private keptPage(firstPage: References): ProductDeal[] | undefined {
    const cached = queryClient.getQueryData(this.pageQuery(firstPage).queryKey);
    if (cached) return cached;
    try {
      const text = mmkv.getString(this.deviceKey());
      if (!text || text.length > LONGEST_DEVICE_COPY) return undefined;
      const { ownerId, marketplace_id, key, deals } = JSON.parse(text);
      const isThisPage =
        ownerId === this.ownerId && marketplace_id === this.marketplaceId && key === signatureOf(firstPage);
      return isThisPage && Array.isArray(deals) && deals.length <= LIKED_DEALS_PAGE_SIZE ? deals : undefined;
    } catch {
      return undefined;
    }
  }
}
