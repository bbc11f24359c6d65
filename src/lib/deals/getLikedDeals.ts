import { api } from '@korvanta/api';
import { getSelectedMarket, type Market } from '@korvanta/marketplace';
import { chunkItems } from '@korvanta/utils/deals/brandGrouping';
import { getItemPlatformFromDealHash } from '@korvanta/utils/deals/itemPlatforms';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { DEALS_PER_REQUEST, getDealsByAsins } from './getDealsByAsins';

interface LikedEntry {
  deal_hash?: string | null;
  asin?: string | null;
}

const isItemHash = (hash: LikedEntry['deal_hash']): hash is string =>
  !!hash && (getItemPlatformFromDealHash(hash) !== null || /^custom:/i.test(hash));

/** Amazon's deals, found by their product, then those of other retailers, which only their hash finds. */
export async function getLikedDeals(
  entries: readonly LikedEntry[],
  marketplace: Market = getSelectedMarket(),
): Promise<ProductDeal[]> {
  const hashes = [...new Set(entries.map((entry) => entry.deal_hash).filter(isItemHash))];
  const asins = entries.flatMap(({ asin, deal_hash }) => (asin && !isItemHash(deal_hash) ? [asin] : []));
  const [byAsin, ...byHash] = await Promise.all([
    getDealsByAsins(asins, marketplace),
    ...chunkItems(hashes, DEALS_PER_REQUEST).map((chunk) =>
      api.deals.getByHashes(chunk, { marketplace, fallback: false }),
    ),
  ]);
  return [...byAsin, ...byHash.flatMap((answer) => Object.values(answer).filter((deal) => deal != null))];
}
