import { randomUUID } from 'node:crypto';

import { type Market, marketForMarketplaceId } from '@korvanta/marketplace';

import type { Deal } from '../catalog/deal';
import { HOUR } from '../clock';
import { defineFeature } from '../feature';
import { collector, shoppers } from '../seed/shoppers';
import type { Row } from '../supabase/Database';

/** Liked and disliked deals. Two devices may send the same one, so a product can have several rows. */
export default defineFeature(({ catalog, clock }) => {
  const atAmazon = (market: Market) =>
    catalog.running(market).filter(({ retailer }) => retailer === 'amazon');
  const likesOf = (userId: string | undefined, deals: Deal[]) =>
    deals.map((deal, index) => ({
      id: randomUUID(),
      asin: deal.productId,
      marketplace_id: deal.wire.marketplace_id,
      merchant: deal.wire.merchant_id,
      deal_hash: deal.hash,
      user_id: userId,
      liked_at: clock.iso(-index * HOUR),
    }));

  const inTheUs = atAmazon('US');
  const spread = inTheUs.filter((_, index) => index % 7 === 3);
  const collected = likesOf(collector.id, [...spread.slice(0, 54), ...atAmazon('DE').slice(0, 6)]).map(
    // Some of her deals have ended, and the catalog no longer knows them.
    (like, index) =>
      index % 14 === 5 ? { ...like, asin: `B0ENDED0${index}`, deal_hash: `ended-${index}` } : like,
  );

  const count = (like: Row, change: number) => {
    const market = marketForMarketplaceId(String(like.marketplace_id));
    const wire = market && catalog.byProduct(String(like.asin), market)?.wire;
    if (wire) wire.likes_count = Math.max(0, Number(wire.likes_count ?? 0) + change);
  };

  return {
    tables: {
      liked_products: {
        rows: [
          ...likesOf(
            shoppers[0]?.id,
            inTheUs.filter(({ score }) => score > 0.93),
          ),
          ...collected,
        ],
        key: 'id',
        read: 'own',
        write: 'own',
        defaults: () => ({ id: randomUUID(), liked_at: clock.iso() }),
        trigger: count,
      },
      disliked_products: {
        rows: [],
        key: 'id',
        read: 'own',
        write: 'own',
        defaults: () => ({ id: randomUUID(), disliked_at: clock.iso() }),
      },
    },
  };
});
