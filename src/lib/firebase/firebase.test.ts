import { serviceCalls } from '@/lib/platform/serviceCalls';
import { silentFirebaseAnalytics } from '@/lib/platform/silentFirebaseAnalytics';

import { FirebaseAnalyticsService, firebaseAnalyticsService } from './FirebaseAnalyticsService';
import { trackFirebase } from './trackFirebase';

const sent = () => serviceCalls.splice(0).map(({ name, properties }) => [name, properties]);

const deal = { asin: 'B01', title: 'Kettle', new_price: 9 };
const viewed = { currency: 'USD', value: 9, items: [{ item_id: 'B01', item_name: 'Kettle', price: 9 }] };

beforeAll(() => firebaseAnalyticsService.initialize());
beforeEach(() => void sent());

test.each([
  ['user_signed_up', {}, [['sign_up', { method: 'unknown' }]]],
  ['user_logged_in', { method: 'google' }, [['login', { method: 'google' }]]],
  ['user_logged_out', undefined, [['logout', {}]]],
  ['clicked_deal_card', { deal }, [['view_item', viewed]]],
  ['liked_deal', { deal }, [['add_to_wishlist', viewed]]],
  ['viewed_deal_detail', { deal: {} }, []],
  ['clicked_external_deal', {}, [['click_to_amazon', { retailer: 'amazon' }]]],
  [
    'clicked_external_deal',
    { deal_id: 'B02', retailer: 'walmart', source: 'home' },
    [
      ['click_to_amazon', { deal_id: 'B02', source: 'home', retailer: 'walmart' }],
      ['begin_checkout', { currency: 'USD', items: [{ item_id: 'B02' }] }],
    ],
  ],
  ['performed_search', { query: 'mug' }, [['view_search_results', { search_term: 'mug' }]]],
  [
    'performed_search',
    { query: '🫖'.repeat(101) },
    [['view_search_results', { search_term: '🫖'.repeat(100) }]],
  ],
  [
    'liked_deal',
    { deal: { asin: 'B01', title: 'K'.repeat(101) } },
    [['add_to_wishlist', { currency: 'USD', items: [{ item_id: 'B01', item_name: 'K'.repeat(100) }] }]],
  ],
  ['performed_search', { query: '' }, []],
  ['blog_search', { query: 'mug' }, []],
])('%s with %j', (event, properties, expected) => {
  trackFirebase(event, properties);
  expect(sent()).toEqual(expected);
});

test('before it has started everything is dropped but the choice about tracking', async () => {
  const setConsent = jest.spyOn(silentFirebaseAnalytics, 'setConsent');
  const service = new FirebaseAnalyticsService();
  service.setUserId('u1');
  service.logScreenView('home');
  await service.setTrackingConsent(true);
  expect(setConsent).not.toHaveBeenCalled();

  await service.initialize(false);
  expect(setConsent).toHaveBeenLastCalledWith({
    analytics_storage: true,
    ad_storage: true,
    ad_user_data: true,
    ad_personalization: true,
  });
  service.logScreenView('home');
  expect(sent()).toEqual([['screen_view', { screen_name: 'home', screen_class: 'home' }]]);
});
