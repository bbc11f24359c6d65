import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { api } from '@korvanta/api';
import type { Market } from '@korvanta/marketplace';
import { isWalmartDeal } from '@korvanta/utils/deals/dealRetailer';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import type { FunnelItem } from './funnelItems';

const BATCH_SIZE = 50;

/** The other sizes and colours of a page's deals, each asked for once. */
export class VariantCache {
  private readonly known = new Map<string, ProductDeal[]>();
  private readonly inFlight = new Set<string>();
  /** Called whenever a request starts or ends. */
  onChange?: () => void;

  loadingHashes = (): ReadonlySet<string> => new Set(this.inFlight);

  /** The items with the variants that are known; the same list when that changes nothing. */
  applyTo(items: FunnelItem[]): FunnelItem[] {
    const newsFor = ({ deal }: FunnelItem) =>
      deal.variants ? undefined : this.known.get(deal.deal_hash ?? '');
    if (!items.some(newsFor)) return items;
    return items.map((item) =>
      newsFor(item) ? { ...item, deal: { ...item.deal, variants: newsFor(item) } } : item,
    );
  }

  load(items: readonly FunnelItem[], market: Market): void {
    const wanted = items.flatMap(({ deal }) => {
      const hash = deal.deal_hash;
      if (!hash || !deal.num_variations || deal.variants || this.known.has(hash) || this.inFlight.has(hash))
        return [];
      this.inFlight.add(hash);
      return { deal_hash: hash, ...(isWalmartDeal(deal) && { platform: 'walmart' }) };
    });
    if (wanted.length > 0) this.onChange?.();
    while (wanted.length > 0) void this.loadBatch(wanted.splice(0, BATCH_SIZE), market);
  }

  private async loadBatch(batch: { deal_hash: string }[], marketplace: Market): Promise<void> {
    const hashes = batch.map((entry) => entry.deal_hash);
    try {
      const answer = await api.deals.getVariantsByHashes(batch, { marketplace });
      for (const hash of hashes) if (answer[hash]) this.known.set(hash, answer[hash]);
    } catch (error) {
      logger.warn({ context: LOG_CONTEXTS.DEALS }, '[useFunnelFeed] failed to load variants', error);
      const status = (error as { statusCode?: number } | undefined)?.statusCode;
      // A request that was refused would be refused again; after a passing failure the next change asks again.
      if (status && status < 500 && status !== 408) for (const hash of hashes) this.known.set(hash, []);
    }
    for (const hash of hashes) this.inFlight.delete(hash);
    this.onChange?.();
  }
}
