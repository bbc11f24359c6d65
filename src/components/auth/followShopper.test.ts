import type { User } from '@supabase/supabase-js';

import { createAnalytics } from '@/lib/analytics/createAnalytics';
import { endDeviceSession } from '@/lib/auth/deviceSession';
import { mmkv } from '@/lib/storage';
import type { ProductAnalyticsClient } from '@korvanta/analytics/client';
import { getCrashUser } from '@korvanta/utils/crashReporter';

import { identifyShopper, signShopperOut } from './followShopper';

jest.mock('@/lib/auth/deviceSession', () => ({ endDeviceSession: jest.fn() }));
jest.mock('@/lib/supabase', () => ({}));
jest.mock('./ProfileFollower', () => ({}));
jest.mock('@/lib/notifications/pushToken', () => ({ unlinkPushTokenFromCurrentUser() {} }));
jest.mock('@/lib/support-chat/sessionData', () => ({ syncCrispSoon() {} }));

const user = { id: 'mia', user_metadata: { name: 'Mia' } } as unknown as User;
const analytics = { ...createAnalytics(null), track: jest.fn(), identify: jest.fn(), reset: jest.fn() };
const identify = () =>
  identifyShopper({
    user,
    analytics,
    posthog: {} as ProductAnalyticsClient,
    signal: new AbortController().signal,
  });

beforeEach(() => {
  jest.clearAllMocks();
  mmkv.clearAll();
});

test('a shopper is identified once, and again after a sign-out in which a step fails', async () => {
  await identify();
  await identify();
  expect(analytics.identify.mock.calls).toEqual([['mia', { email: '', full_name: 'Mia' }]]);
  expect(getCrashUser()).toEqual({ id: 'mia', username: 'Mia' });

  analytics.reset.mockImplementationOnce(() => {
    throw new Error('broken');
  });
  await signShopperOut(analytics);
  expect(endDeviceSession).toHaveBeenCalledTimes(1);
  expect(getCrashUser()).toBeNull();
  await identify();
  expect(analytics.identify).toHaveBeenCalledTimes(2);
});

test('a run that a sign-out overtakes writes no mark', async () => {
  let signingOut: Promise<void> | undefined;
  analytics.identify.mockImplementationOnce(() => (signingOut = signShopperOut(analytics)));
  await identify();
  expect(mmkv.getAllKeys()).toEqual([]);
  await signingOut;
});
