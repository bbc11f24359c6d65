import { getMarketplaceCapabilities, type Market } from '@korvanta/marketplace';

import type { Deal } from './deal';
import { filterDeals } from './filters';
import { inMoneyOf } from './money';
import { nameIn } from './products';
import { sortDeals } from './sorting';
import { collections } from '../seed/collections';
import type { CollectionSeed } from '../seed/collectionSeed';

/** The title of a collection in the market's language and money. */
export const titleIn = (market: Market, title: string): string => inMoneyOf(market, nameIn(market, title));

/** The collection under its plain slug or under the one of the market's own board ("ca_ending_soon"). */
export function findCollection(slug: string, market: Market): CollectionSeed | undefined {
  const { board_prefix: prefix } = getMarketplaceCapabilities(market);
  const plain = prefix && slug.startsWith(prefix) ? slug.slice(prefix.length) : slug;
  return collections.find((collection) => collection.slug === plain);
}

export function collectionDeals(collection: CollectionSeed, running: Deal[], now: number): Deal[] {
  const found = filterDeals(running, collection.query, now);
  return sortDeals(found, collection.query.sortBy).slice(0, collection.size);
}
