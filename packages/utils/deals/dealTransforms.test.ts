import { transformBackendDealToProductDeal } from './catalogDeal';
import { transformWalmartDealToProductDeal } from './itemDeal';
import { transformRemoteDealToProductDeal } from './remoteDeal';
import type { BackendDeal, RemoteDeal, WalmartDeal } from './sentFields';
import { stripSubscribeAndSave } from './subscribeAndSave';

const US = { marketplace_id: 'ATVPDKIKX0DER', currency: 'USD' };
const UK = { marketplace_id: 'A1F83G8C2ARO7P', currency: 'GBP' };
const DE = { marketplace_id: 'A1PA6795UKMFR9', currency: 'EUR' };

const catalog = transformBackendDealToProductDeal;
const item = transformWalmartDealToProductDeal;

describe('catalog deals', () => {
  test('the whole record of a small deal, with nothing set that the catalog did not send', () => {
    const deal = catalog({
      asin: 'B0CHX1W1XY',
      title: 'Wireless earbuds',
      list_price: 99.99,
      discounted_price: 59.99,
      discount_percentage: 40,
      promo_code: null,
      created_at: '2026-03-01T08:00:00',
      expired_at: '2026-03-02T08:00:00Z',
    });

    expect(JSON.parse(JSON.stringify(deal))).toStrictEqual({
      ...US,
      id: 'B0CHX1W1XY',
      asin: 'B0CHX1W1XY',
      parent_asin: null,
      smart_slug: null,
      title: 'Wireless earbuds',
      summarized_title: 'Wireless earbuds',
      list_price: 99.99,
      retail_price: 99.99,
      new_price: 59.99,
      percentage: 40,
      promo_code: null,
      discounts: [],
      codes: [],
      coupon_value: '',
      quality_badges: [],
      available_sizes: [],
      is_clip_coupon: false,
      is_lightning: false,
      is_amazon_choice: false,
      is_bestseller: false,
      is_good_deal: false,
      is_manual: false,
      bitwise_type: 0,
      added_at: '2026-03-01T08:00:00',
      start_time: '2026-03-01T08:00:00.000Z',
      end_time: '2026-03-02T08:00:00.000Z',
      expired_at: '2026-03-02T08:00:00Z',
      num_variations: null,
      variations_list: null,
      likes_count: 0,
      comments_count: 0,
      external_provider_commission: 0,
      external_provider_owed_per_sale: 0,
    });
  });

  test.each<[string, BackendDeal, object]>([
    [
      'a list price of 0 gives way to the retail price',
      { list_price: 0, retail_price: 39.99, price: 29.99 },
      { retail_price: 39.99, list_price: 39.99 },
    ],
    [
      'and a null one, without a retail price, to the price',
      { list_price: null, price: 29.99 },
      { retail_price: 29.99, list_price: 29.99 },
    ],
    [
      'the careful estimate is paid, unless it is 0',
      { pessimistic_discounted_price: 0, discounted_price: 12.5 },
      { new_price: 12.5 },
    ],
    ['the price is paid when nothing else is known', { price: 20 }, { new_price: 20, price: 20 }],
    ['a free product stays free', { discounted_price: 0, price: 20 }, { new_price: 0 }],
    ['also when only its price says so', { price: 0 }, { new_price: 0 }],
    [
      'flags sent as numbers',
      { is_lightning_deal: 1, is_amazon_choice: 1 },
      { is_lightning: true, is_amazon_choice: true },
    ],
    [
      'flags sent as 0',
      { is_lightning_deal: 0, is_amazon_choice: 0 },
      { is_lightning: false, is_amazon_choice: false },
    ],
    ['flags sent as booleans', { is_lightning_deal: true }, { is_lightning: true }],
    ['no creation time', {}, { added_at: '', start_time: null }],
    [
      'attributes that say nothing',
      { size: ' N/A ', color: ' Sage ', available_sizes: ['S', 'select', ' M '] },
      { color: 'Sage', available_sizes: ['S', 'M'] },
    ],
    [
      'retailers that carry the product too',
      { linked_retailers: [' Walmart ', 'walmart', '', 7, 'Target'] as string[] },
      { linked_retailers: ['walmart', 'target'] },
    ],
  ])('%s', (_, raw, expected) => expect(catalog(raw)).toMatchObject(expected));

  test('fields without content are absent', () => {
    const deal = catalog({ price: 5, variants: [], linked_retailers: [], size: 'none', brand: '' });
    const { list_price, retail_price, variants, linked_retailers, size, brand } = deal;
    expect([list_price, retail_price, variants, linked_retailers, size, brand]).toEqual(
      Array(6).fill(undefined),
    );
  });

  test('variants and offers are in the money of the deal, unless they name a market', () => {
    const deal = catalog({
      ...UK,
      variants: [{ asin: 'same' }, { asin: 'german', marketplace_id: DE.marketplace_id }],
      condition_offers: [{ condition: 'renewed' }, { currency: 'USD' }],
    });
    expect(deal.variants).toMatchObject([UK, DE]);
    expect(deal.condition_offers).toEqual([
      { condition: 'renewed', ...UK },
      { ...UK, currency: 'USD' },
    ]);
  });

  test('gaps and wrong kinds in a broken reply are left out', () => {
    const broken = {
      variants: [null, { asin: 'A' }],
      condition_offers: [null],
      discounts: 'coupon',
      codes: [null, 'SAVE20'],
      created_at: 1767225600,
    };
    expect(catalog(broken as unknown as BackendDeal)).toMatchObject({
      asin: '',
      variants: [{ asin: 'A' }],
      condition_offers: [],
      discounts: [],
      codes: ['SAVE20'],
      added_at: '',
    });
    expect(item({ platform: 7, variants: 'none' } as unknown as WalmartDeal)).toMatchObject({
      merchant_name: '',
      variants: undefined,
    });
  });
});

describe('item deals', () => {
  test.each<[string, WalmartDeal, object]>([
    [
      'extra discounts are coupons, named once',
      { discounts: ['extra_discount', 'coupon', 'extra_discount'] },
      { discounts: ['coupon'] },
    ],
    [
      'Walmart Cash is claimed like a coupon',
      { walmart_cash: { amount: 5 } },
      { discounts: ['coupon'], is_clip_coupon: true, walmart_cash: { amount: 5, ...US } },
    ],
    [
      'the discount is worked out when it is not sent',
      { discounted_price: 15, list_price: 20 },
      { price: 15, new_price: 15, retail_price: 20, percentage: 25 },
    ],
    ['a discount of 0 stays', { discount_percentage: 0, price: 10, list_price: 20 }, { percentage: 0 }],
    ['the platform names the merchant', { platform: ' Walmart ' }, { merchant_name: 'Walmart' }],
    [
      'the brand names the merchant of a custom deal',
      { is_custom: true, platform: 'other', brand_name: "Lowe's" },
      { merchant_name: "Lowe's", brand: "Lowe's" },
    ],
    ['nobody does', { is_custom: true, platform: 'other' }, { merchant_name: '' }],
    [
      'badges stand for missing flags',
      { badges: ['name_brand', 'lowest_price_3_months'] },
      { is_name_brand: true, lowest_price_3_months: true },
    ],
    ['an empty list of variants stays', { variants: [] }, { variants: [] }],
  ])('%s', (_, raw, expected) => expect(item(raw)).toMatchObject(expected));

  test('variants know nothing of the deal that holds them', () => {
    expect(item({ ...UK, variants: [{ product_id: '1' }] }).variants).toMatchObject([US]);
  });
});

test('remote deals', () => {
  const deal = transformRemoteDealToProductDeal({
    ...UK,
    asin: 'B0',
    price: 50,
    pessimistic_discounted_price: 0,
    discounted_price: 30,
    commission: 4,
    coupon_value: '$5',
    price_min_3_months: 25,
    variants: [{ asin: 'B1' }],
  } as RemoteDeal);
  expect(deal).toMatchObject({
    retail_price: 50,
    new_price: 30,
    discounted_price: 30,
    commission: 4,
    is_clip_coupon: true,
    variants: [{ id: 'B1', ...UK }],
  });
  expect([deal.price, deal.price_min_3_months, deal.likes_count]).toEqual(Array(3).fill(undefined));
});

test('taking Subscribe & Save off a list', () => {
  const deals = [catalog({ sns_base_price: 8, sns_base_discount: '10%', sns_coupon_value: '5%' })];
  stripSubscribeAndSave(deals);
  expect(deals[0]).toMatchObject({ sns_base_discount: '', sns_coupon_value: '' });
  expect(deals[0]).not.toHaveProperty('sns_base_price');
});
