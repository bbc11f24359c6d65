import type { ProductDeal } from './deals/productDeal';
import { retailerMixAnalytics } from './deals/retailerMix';

interface FeedPage {
  slateId: string;
  page: number;
  deals: readonly ProductDeal[];
  /** The number of deals, unless told. */
  pageSize?: number;
  exploreVariant?: string | null;
  /** How many deals came before these. */
  baseRank?: number;
}

/** What `feed_slate_view` says of a page of the feed: which deals the shopper was offered, and where. */
export function buildFeedSlateViewEvent({
  slateId,
  page,
  deals,
  pageSize = deals.length,
  exploreVariant,
  baseRank = (Math.max(page, 1) - 1) * pageSize,
}: FeedPage) {
  const [first] = deals;
  const signals = first?.ranking_signals;
  const feedVariant = exploreVariant || signals?.feed_variant;
  return {
    slate_id: slateId,
    page,
    item_count: deals.length,
    ...retailerMixAnalytics(first),
    ...(feedVariant && { feed_variant: feedVariant }),
    ...(signals?.feed_randomized ? { randomized: true } : {}),
    items: deals.map(({ asin, deal_hash, platform, ranking_signals: served }, index) => ({
      asin,
      deal_hash: deal_hash ?? null,
      retailer: platform || 'amazon',
      served_rank: served?.served_rank ?? baseRank + index + 1,
      ...(typeof served?.original_rank === 'number' && { original_rank: served.original_rank }),
    })),
  };
}
