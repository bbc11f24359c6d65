import { storage } from '@/lib/storage';
import type { ProductAnalyticsClient } from '@korvanta/analytics/client';
import { getMarketplaceCapabilities } from '@korvanta/marketplace';

import { TrackingService } from './TrackingService';

const service = new TrackingService();
const { affiliate, marketplace_id: us } = getMarketplaceCapabilities('US');
const canada = getMarketplaceCapabilities('CA').marketplace_id;

beforeEach(() => service.clearTrackingId());

test('links carry the campaign’s tracking id, else the default one, and only in the default market', async () => {
  expect(await service.getTrackingId(us)).toBe(affiliate.android);
  expect(await service.getCampaignTrackingId()).toBeNull();

  await service.storeCampaignTrackingId('spring', 'social', 'spring-20');
  expect([await service.getTrackingId(), await service.getCampaignTrackingId(canada)]).toEqual([
    'spring-20',
    null,
  ]);
  expect(await service.getCampaignData()).toMatchObject({ campaign: 'spring', trackingId: 'spring-20' });
  await expect(service.getTrackingId(canada)).rejects.toThrow('affiliate_unavailable');
  await expect(service.getCampaignTrackingId('nowhere')).rejects.toThrow('affiliate_unavailable');

  await service.storeCampaignTrackingId('plain', 'social');
  expect(await service.getCampaignTrackingId()).toBe(affiliate.android);
});

test('a confirmed id outlives what a link brings, but not damage', async () => {
  expect(await service.getConfirmedTrackingId()).toBeNull();
  await service.rememberConfirmedTrackingId('confirmed-20');
  await service.storeCampaignTrackingId('c', 'm', 'stranger-20');
  expect(await service.getConfirmedTrackingId()).toBe('confirmed-20');

  await storage.setItem('amazon_confirmed_tracking_id', '{');
  expect(await service.getConfirmedTrackingId()).toBeNull();
});

test('who the device is to analytics, and what it is', async () => {
  expect([service.getPostHogUserId(), service.getPostHogAnonymousId()]).toEqual([null, null]);
  const client = { getDistinctId: () => '', getAnonymousId: () => 'anon' };
  service.setPostHogInstance(client as ProductAnalyticsClient);
  expect([service.getPostHogUserId(), service.getPostHogAnonymousId()]).toEqual([null, 'anon']);
  expect(await service.getDeviceInfo()).toMatchObject({ platform: 'android', isTablet: false });
});
