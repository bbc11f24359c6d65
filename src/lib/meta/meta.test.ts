import { metaEvents } from '@/lib/platform/metaEvents';
import { serviceCalls } from '@/lib/platform/serviceCalls';
import { getMetaUserData } from '@korvanta/analytics/userData';

import { normalizeMetaRetailer } from './metaRetailer';
import { MetaService, metaService } from './MetaService';
import { resetMetaUser, setMetaUserData, trackMeta } from './trackMeta';

const sent = () => serviceCalls.splice(0).map(({ name, properties }) => [name, properties] as const);

const deal = { asin: 'B01', title: 'Kettle', new_price: 0, retail_price: 25, currency: 'EUR', merchant: '' };
const product = {
  fb_content_type: 'product',
  fb_content_id: 'B01',
  fb_currency: 'EUR',
  fb_content: '[{"id":"B01","quantity":1,"item_price":25}]',
  _valueToSum: 25,
  fb_product_title: 'Kettle',
  fb_retail_price: 25,
};

beforeAll(() => metaService.initialize(true));
beforeEach(() => void sent());

test.each([
  ['clicked_deal_card', { deal }, 'fb_mobile_content_view', product],
  [
    'clicked_deal_card',
    { asin: 'B02', title: 'Mug', price: 4 },
    'fb_mobile_content_view',
    {
      fb_content_type: 'product',
      fb_content_id: 'B02',
      fb_currency: 'USD',
      fb_content: '[{"id":"B02","quantity":1,"item_price":4}]',
      _valueToSum: 4,
      fb_product_title: 'Mug',
    },
  ],
  [
    'viewed_deal_detail',
    { deal },
    'fb_mobile_content_view',
    { fb_content_type: 'deal', fb_content_id: 'B01', _valueToSum: 0 },
  ],
  [
    'performed_search',
    { query: 'mug' },
    'fb_mobile_search',
    { fb_search_string: 'mug', fb_success: '1', _valueToSum: 0 },
  ],
  [
    'liked_deal',
    { deal_id: 'B01', price: 3 },
    'fb_mobile_add_to_wishlist',
    { fb_content_type: 'product', fb_content_id: 'B01', fb_currency: 'USD', _valueToSum: 3 },
  ],
  [
    'clicked_external_deal',
    { deal, retailer: ' Best-Seller Shop! ', event_id: 'e1' },
    'fb_mobile_initiated_checkout',
    { ...product, fb_num_items: 1, retailer: 'best_seller_shop', event_id: 'e1' },
  ],
  [
    'user_signed_up',
    { method: 'apple' },
    'fb_mobile_complete_registration',
    { fb_registration_method: 'apple', _valueToSum: 0 },
  ],
  ['notification_permission_approved', undefined, 'fb_mobile_obtain_push_token', { _valueToSum: 0 }],
])('%s with %j', (event, properties, name, parameters) => {
  trackMeta(event, properties);
  expect(sent()).toEqual([[name, parameters]]);
});

test.each([
  ['clicked_external_deal', { deal: { ...deal, platform: 'Best-Buy' } }],
  ['clicked_external_deal', { deal: { ...deal, deal_hash: 'bestbuy:1' } }],
  ['clicked_external_deal', { deal, retailer: 'BEST BUY' }],
  ['performed_search', { query: '' }],
  ['clicked_deal_card', { deal: {} }],
  ['user_logged_in', { method: 'apple' }],
])('Meta hears nothing of %s with %j', (event, properties) => {
  trackMeta(event, properties);
  expect(sent()).toEqual([]);
});

test('retailers without a readable name are grouped', () =>
  expect([' Walmart ', 'Best Buy!', '?!', undefined].map(normalizeMetaRetailer)).toEqual([
    'walmart',
    'best_buy',
    'other',
    'other',
  ]));

test.each([
  [{ full_name: ' Ada  King Lovelace ' }, { firstName: 'ada', lastName: 'king lovelace' }],
  [
    { name: 'Ada', email: ' A@B.c ', phone: '+1 (23) 4' },
    { firstName: 'ada', email: 'a@b.c', phone: '1234' },
  ],
  [
    { birthday: '1990-02-03', gender: 'F ' },
    { dateOfBirth: '19900203', gender: 'f' },
  ],
  [{ birthday: '90-02-03', gender: 'x', city: ' New York' }, { city: 'newyork' }],
  [{ created_at: '2026-01-01', email: ' ' }, undefined],
])('what Meta may match %j by', (traits, data) => expect(getMetaUserData(traits)).toEqual(data));

test('before it has started events are dropped, while the shopper and the activation wait', async () => {
  const service = new MetaService();
  service.logEvent('lost');
  service.setUserId('gone');
  service.resetUser();
  service.setUserId('u1');
  service.activateApp();
  service.activateApp();
  expect(sent()).toEqual([]);

  await service.initialize();
  service.activateApp();
  expect(sent()).toEqual([
    ['setUserId', { userId: null }],
    ['setUserData', expect.objectContaining({ email: '' })],
    ['setUserId', { userId: 'u1' }],
    ['fb_mobile_activate_app', { _valueToSum: 0 }],
  ]);
});

test('what is not known of the next shopper takes the place of what was known before', () => {
  setMetaUserData({ email: 'a@b.c', phone: '123' });
  setMetaUserData({ email: 'd@e.f' });
  resetMetaUser();
  const known = sent().flatMap(([name, data]) => (name === 'setUserData' ? [data] : []));
  expect(known.map(({ email, phone }) => [email, phone])).toEqual([
    ['a@b.c', '123'],
    ['d@e.f', ''],
    ['', ''],
  ]);
});

test('a start that fails can be tried again, and an event that fails stays without effect', async () => {
  const service = new MetaService();
  jest.spyOn(metaEvents, 'initialize').mockRejectedValueOnce(new Error('no network'));
  await service.initialize();
  expect(await service.getDiagnostics()).toMatchObject({ meta_initialized: false });
  await service.initialize();
  expect(await service.getDiagnostics()).toMatchObject({ meta_initialized: true });

  jest.spyOn(metaEvents, 'logEvent').mockImplementationOnce(() => {
    throw new Error('broken');
  });
  expect(() => service.logEvent('any')).not.toThrow();
});

test('reports name the advertising id only with permission', async () => {
  const service = new MetaService();
  const advertiserId = jest.spyOn(metaEvents, 'getAdvertiserId').mockResolvedValue('ad-1');
  await service.setAdvertiserTrackingEnabled(true);
  expect(await service.getDiagnostics()).toMatchObject({ meta_idfa: 'ad-1', meta_has_idfa: true });
  await service.setAdvertiserTrackingEnabled(false);
  expect(await service.getDiagnostics()).toMatchObject({ meta_idfa: 'null' });

  advertiserId.mockResolvedValue('00000000-0000-0000-0000-000000000000');
  expect(await service.getDiagnostics()).toMatchObject({ meta_has_idfa: false });
  advertiserId.mockRejectedValue(new Error('unavailable'));
  const signals = await service.getClickSignals('');
  expect(signals).toMatchObject({ event_id: '', application_tracking_enabled: true });
  expect(signals).not.toHaveProperty('madid');
  expect(signals.extinfo).toHaveLength(16);
});
