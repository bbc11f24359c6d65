import { appsFlyerService } from '@/lib/appsflyer/AppsFlyerService';
import { metaService } from '@/lib/meta/MetaService';
import { metaEvents } from '@/lib/platform/metaEvents';
import { recordServiceCall, serviceCalls } from '@/lib/platform/serviceCalls';
import type { ProductAnalyticsClient } from '@korvanta/analytics/client';
import { api } from '@korvanta/api';

import { createAnalytics } from './createAnalytics';
import { startMarketingServices } from './startMarketingServices';

jest.mock('./backendSession', () => ({ readBackendSession: async () => ({ userId: 'shopper-1' }) }));
jest.mock('@/lib/platform/trackingPermission', () => ({
  getTrackingPermission: async () => ({ status: 'granted', granted: true }),
}));
jest.mock('@/lib/platform/tiktokEvents', () => {
  const { silentTikTokEvents, standInCredentials } = jest.requireActual('@/lib/platform/silentTikTokEvents');
  return { tiktokEvents: silentTikTokEvents, tiktokCredentials: standInCredentials };
});

const calls = () => serviceCalls.splice(0).map(({ service, name }) => `${service} ${name}`);

/** A client that notes its calls beside those of the other services. */
const client = {
  capture: (event: string, properties: object) => recordServiceCall('posthog', event, { ...properties }),
  identify: (userId: string) => recordServiceCall('posthog', 'identify', { userId }),
  reset: () => recordServiceCall('posthog', 'reset'),
} as unknown as ProductAnalyticsClient;

const record = jest.spyOn(api.dealInteractions, 'record');

beforeAll(async () => {
  await startMarketingServices(client);
  expect(calls()).toEqual(['meta fb_mobile_activate_app']);
});

beforeEach(() => {
  jest.useFakeTimers();
  record.mockReset().mockResolvedValue({ accepted: true });
});

test('an event reaches the five services one after the other, each in its own words', async () => {
  const accepted = createAnalytics(client).track('clicked_external_deal', {
    deal: { asin: 'B01', deal_hash: 'h1', unset: undefined },
  });
  expect(calls()).toEqual([]);
  jest.advanceTimersByTime(100);
  const [captured] = serviceCalls;
  expect(captured?.properties).toMatchObject({ interaction_type: 'amazon_link_click', retailer: 'amazon' });
  expect(captured?.properties.deal).toEqual({ asin: 'B01', deal_hash: 'h1' });
  expect(calls()).toEqual([
    'posthog clicked_external_deal',
    'appsflyer clicked_external_deal',
    'appsflyer clicked_amazon_link',
    'meta fb_mobile_initiated_checkout',
    'firebase click_to_amazon',
    'firebase begin_checkout',
    'tiktok CHECK_OUT',
  ]);
  await expect(accepted).resolves.toBe(true);
  expect(record).toHaveBeenCalledWith(
    expect.objectContaining({ deal_hash: 'h1' }),
    expect.objectContaining({ headers: { 'X-User-Id': 'shopper-1' }, retries: 2, timeout: 3_000 }),
  );
});

test('a service that fails does not keep the event from the others', () => {
  jest.spyOn(client, 'capture').mockImplementationOnce(() => {
    throw new Error('broken');
  });
  jest.spyOn(appsFlyerService, 'trackEvent').mockImplementationOnce(() => {
    throw new Error('broken');
  });
  jest.spyOn(metaEvents, 'logEvent').mockImplementationOnce(() => {
    throw new Error('broken');
  });
  createAnalytics(client).track('liked_deal', { deal: { asin: 'B01' } });
  jest.runAllTimers();
  expect(calls()).toEqual(['firebase add_to_wishlist', 'tiktok ADD_TO_WISHLIST']);
});

test.each([
  ['refuses', () => Promise.resolve({ accepted: false })],
  ['is down', () => Promise.reject(new Error('offline'))],
])('a purchase counts as not saved when the backend %s', async (_, answer) => {
  record.mockImplementation(answer);
  const event = { deal_hash: 'h1', response: 'bought' };
  await expect(createAnalytics(null).track('deal_feedback_positive', event)).resolves.toBe(false);
});

test('no properties make it throw, and without a client the marketing services still get the event', () => {
  const unreadable = Object.defineProperty({}, 'deal', {
    enumerable: true,
    get: () => {
      throw new Error('unreadable');
    },
  });
  const { track } = createAnalytics(null);
  expect(() => track('viewed_deal_detail', unreadable)).not.toThrow();
  expect(track('user_logged_out')).toBeUndefined();
  jest.runAllTimers();
  expect(calls()).toEqual(expect.arrayContaining(['appsflyer user_logged_out', 'firebase logout']));
});

test('everybody learns who the shopper is, and those who can forget it do', () => {
  const analytics = createAnalytics(client);
  analytics.identify('u1', { email: 'a@b.c' });
  expect(calls()).toEqual([
    'posthog identify',
    'appsflyer setCustomerUserId',
    'meta setUserId',
    'meta setUserData',
    'firebase setUserId',
    'tiktok identify',
  ]);
  jest.spyOn(metaService, 'resetUser').mockImplementationOnce(() => {
    throw new Error('broken');
  });
  analytics.reset();
  expect(calls()).toEqual(['posthog reset', 'tiktok logout']);
});
