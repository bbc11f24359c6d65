import { serviceCalls } from '@/lib/platform/serviceCalls';
import { tiktokCredentials, tiktokEvents } from '@/lib/platform/tiktokEvents';

import { TikTokService, tiktokService } from './TikTokService';
import { setTiktokUserData, trackTiktok } from './trackTiktok';

jest.mock('@/lib/platform/tiktokEvents', () => {
  const { silentTikTokEvents, standInCredentials } = jest.requireActual('@/lib/platform/silentTikTokEvents');
  return { tiktokEvents: silentTikTokEvents, tiktokCredentials: { ...standInCredentials } };
});

const sent = () => serviceCalls.splice(0).map(({ name, properties }) => [name, properties]);

const deal = {
  asin: 'B01',
  title: 'Kettle',
  new_price: 9,
  category: 'home',
  merchant_name: 'Brew',
  rating: 4,
};
const product = {
  CONTENT_TYPE: 'product',
  CURRENCY: 'USD',
  VALUE: 9,
  DESCRIPTION: 'Kettle',
  CONTENTS: [
    {
      CONTENT_ID: 'B01',
      QUANTITY: 1,
      CONTENT_NAME: 'Kettle',
      PRICE: 9,
      CONTENT_CATEGORY: 'home',
      BRAND: 'Brew',
      rating: 4,
    },
  ],
};
const listed = [{ CONTENT_ID: 'B01', QUANTITY: 1 }];
const bare = { CONTENT_TYPE: 'product', CURRENCY: 'USD', CONTENTS: [{ CONTENT_ID: 'B02', QUANTITY: 1 }] };

beforeAll(() => tiktokService.initialize(true));
beforeEach(() => void sent());

test.each([
  ['clicked_deal_card', { deal }, [['VIEW_CONTENT', product]]],
  ['clicked_deal_card', { deal_id: 'B02', title: 'Mug' }, [['VIEW_CONTENT', bare]]],
  ['clicked_deal_card', { asin: 'B02' }, []],
  ['viewed_deal_detail', { deal }, [['VIEW_CONTENT', { CONTENT_TYPE: 'deal', CONTENTS: listed }]]],
  ['blog_search', { query: 'mug' }, [['Search', { query: 'mug' }]]],
  [
    'liked_deal',
    { deal },
    [['ADD_TO_WISHLIST', { CONTENT_TYPE: 'product', CONTENTS: listed, CURRENCY: 'USD', VALUE: 9 }]],
  ],
  ['clicked_external_deal', { deal, retailer: 'Best Buy' }, [['CHECK_OUT', product]]],
  ['user_signed_up', { method: 'apple' }, [['Registration', { method: 'apple' }]]],
  // The next shopper's is another event.
  ['user_signed_up', { method: 'apple' }, [['Registration', { method: 'apple' }]]],
  ['user_signed_up', {}, []],
  ['notification_permission_approved', undefined, [['obtain_push_token', {}]]],
])('%s with %j', (event, properties, expected) => {
  trackTiktok(event, properties);
  expect(sent()).toEqual(expected);
});

test('the shopper is named once there is permission', async () => {
  const service = new TikTokService();
  await service.setUserData({ externalId: ' u1 ', phone: '123' });
  await service.initialize(false);
  expect(sent()).toEqual([]);
  service.setAdvertiserTrackingEnabled(true);
  service.setAdvertiserTrackingEnabled(true);
  expect(sent()).toEqual([['identify', { userId: 'u1', userName: 'u1', phone: '123', email: '' }]]);

  setTiktokUserData('u2', { full_name: 'Ada King', email: ' A@b.c' });
  setTiktokUserData(' ', { full_name: 'Nobody' });
  const ada = { userId: 'u2', userName: 'Ada King', phone: '', email: 'A@b.c' };
  expect(sent()).toEqual([['identify', ada]]);

  setTiktokUserData('u2', { full_name: 'Ada King', email: 'A@b.c' });
  setTiktokUserData('u2');
  setTiktokUserData('u3');
  expect(sent().map(([, properties]) => properties)).toEqual([
    ada,
    ada,
    { userId: 'u3', userName: 'u3', phone: '', email: '' },
  ]);
});

test('a library that never answers counts as started after six seconds', async () => {
  jest.useFakeTimers();
  jest.spyOn(tiktokEvents, 'initialize').mockReturnValueOnce(new Promise(() => {}));
  const service = new TikTokService();
  const start = service.initialize();
  await jest.advanceTimersByTimeAsync(6_000);
  await start;
  expect(service.getDiagnostics()).toMatchObject({
    tiktok_initialized: true,
    tiktok_init_error: 'init callback timed out — proceeding optimistically (SDK active)',
  });
});

test.each([
  ['a start that fails', 'key', 'refused'],
  ['an account without a key', '', 'missing app id or access token'],
])('%s leaves the service off', async (_, clientKey, tiktok_init_error) => {
  tiktokCredentials.clientKey = clientKey;
  jest.spyOn(tiktokEvents, 'initialize').mockRejectedValueOnce(new Error('refused'));
  const service = new TikTokService();
  await service.initialize(true);
  await service.trackSearch('mug');
  expect(service.getDiagnostics()).toMatchObject({ tiktok_initialized: false, tiktok_init_error });
  expect(sent()).toEqual([]);
});
