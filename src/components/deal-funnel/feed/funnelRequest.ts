import type { FunnelContinuation } from '@/stores/selected-deal-store';
import type { Market } from '@korvanta/marketplace';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

/** What a deal page opens on, and how it goes on. */
export interface FunnelRequest {
  market: Market;
  asin?: string;
  /** Decides over `asin`. */
  dealHash?: string;
  platform?: string;
  /** The seed alone. */
  singleItem?: boolean;
  collectionSlug?: string;
  brand?: string;
  brandFilterQuery?: string;
  /** Given when the explore feed follows; it may be empty. */
  exploreQuery?: string;
  exploreVariant?: string;
  continuation?: FunnelContinuation | null;
  /** The list that the shopper came from. */
  initialFeed?: readonly ProductDeal[];
  /** The seed, when the app holds it already. */
  requestedDeal?: ProductDeal;
  /** The shopper has filtered the brand's deals, and the seed may not be among them. */
  filtersChanged?: boolean;
  /** Asked for each page: another answer does not start the slides over. */
  getBlockedStores?: () => readonly string[];
}
