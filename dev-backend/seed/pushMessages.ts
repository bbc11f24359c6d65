import { randomUUID } from 'node:crypto';

import type { Market } from '@korvanta/marketplace';

import type { Backend } from '../backend';

/** The pushes that the control page offers, by the name on their buttons. Each call is another send. */
export function pushMessages({ catalog }: Backend, market: Market) {
  const deal = catalog.listed(market).find(({ retailer }) => retailer === 'amazon');
  const aboutDeal = (more: object = {}) => ({
    title: market === 'DE' ? 'Ein Deal für dich' : 'A deal for you',
    body: deal?.title,
    data: { asin: deal?.productId, dealHash: deal?.hash, sentNotificationId: randomUUID(), ...more },
  });
  return {
    'a deal': aboutDeal(),
    'a deal with a foreign link': aboutDeal({ url: 'https://elsewhere.example/offer' }),
    'a deal of another country': aboutDeal({ marketplace: market === 'DE' ? 'US' : 'DE' }),
    'a deal with a receipt': aboutDeal({ badgeReceipt: randomUUID() }),
    'the top deals': aboutDeal({ url: '/(tabs)/top' }),
    'a forum post': { title: 'New in the community', data: { url: 'korvanta://community/posts/post-1' } },
    'one without a target': { title: 'Good morning!', data: { dealHash: 'generic_morning' } },
  };
}
