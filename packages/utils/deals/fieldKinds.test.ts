import { transformBackendDealToProductDeal } from './catalogDeal';
import { transformWalmartDealToProductDeal } from './itemDeal';
import type { ProductDeal } from './productDeal';
import { transformRemoteDealToProductDeal } from './remoteDeal';

describe.each<[string, (raw: never) => ProductDeal]>([
  ['catalog', transformBackendDealToProductDeal],
  ['item', transformWalmartDealToProductDeal],
  ['remote', transformRemoteDealToProductDeal],
])('a careless %s deal', (_, transform) => {
  test.each<[object, object]>([
    [{ discounted_price: '12.99' }, { new_price: 12.99 }],
    [{ image: ['a'] }, { image: undefined }],
    [
      { title: 7, promo_code: { code: 'A' } },
      { title: '', promo_code: undefined },
    ],
    [
      { is_deal: 'no', image_ids: ['a', 7] },
      { is_deal: undefined, image_ids: ['a'] },
    ],
    [
      { currency: 840, editorials: [{ title: {} }, { title: 'A summary', slug: 7 }] },
      { currency: 'USD', editorials: [{}, { title: 'A summary' }] },
    ],
    [
      { condition_offers: [null, { discounted_price: '5', condition: 1 }] },
      { condition_offers: [{ discounted_price: 5, currency: 'USD', marketplace_id: 'ATVPDKIKX0DER' }] },
    ],
    [
      { variants: [{ discounted_price: '3' }, 'red'] },
      { variants: [expect.objectContaining({ new_price: 3 })] },
    ],
  ])('%j', (raw, deal) => expect(transform(raw as never)).toEqual(expect.objectContaining(deal)));
});
