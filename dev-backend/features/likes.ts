import { randomUUID } from 'node:crypto';

import { HOUR } from '../clock';
import { defineFeature } from '../feature';
import { shoppers } from '../seed/shoppers';

/** Liked and disliked deals; the first shopper already likes a few. */
export default defineFeature(({ catalog, clock }) => ({
  tables: {
    liked_products: {
      rows: catalog
        .running('US')
        .filter(({ retailer, score }) => retailer === 'amazon' && score > 0.93)
        .map((deal, index) => ({
          id: `like-${index}`,
          asin: deal.productId,
          marketplace_id: deal.wire.marketplace_id,
          merchant: deal.wire.merchant_id,
          deal_hash: deal.hash,
          user_id: shoppers[0]?.id,
          liked_at: clock.iso(-index * HOUR),
        })),
      key: 'id',
      read: 'own',
      write: 'own',
      defaults: () => ({ id: randomUUID(), liked_at: clock.iso() }),
    },
    disliked_products: {
      rows: [],
      key: 'id',
      read: 'own',
      write: 'own',
      defaults: () => ({ id: randomUUID(), disliked_at: clock.iso() }),
    },
  },
}));
