import type { User } from '@supabase/supabase-js';

import { createAnalytics } from '@/lib/analytics/createAnalytics';
import { setUpdateRequestHeadersOverride } from '@/lib/platform/updates';
import { mmkv } from '@/lib/storage';
import type { ProductAnalyticsClient } from '@korvanta/analytics/client';
import { getCrashUser } from '@korvanta/utils/crashReporter';
import {
  getSearchClickAnalytics,
  markSearchResultClick,
  startSearchSession,
} from '@korvanta/utils/searchSession';
import { lastServedSlateId, rememberServedSlate } from '@korvanta/utils/servedSlate';

import { forgetShopper, identifyShopper } from './followShopper';

jest.mock('@/lib/supabase', () => ({ supabase: { auth: { storageKey: 'session' } } }));
jest.mock('@/lib/platform/updates', () => ({
  ...jest.requireActual<object>('@/lib/platform/updates'),
  setUpdateRequestHeadersOverride: jest.fn(),
}));
jest.mock('./ProfileFollower', () => ({}));
jest.mock('@/lib/support-chat/sessionData', () => ({ syncCrispSoon() {} }));

const user = { id: 'mia', user_metadata: { name: 'Mia' } } as unknown as User;
const analytics = { ...createAnalytics(null), track: jest.fn(), identify: jest.fn(), reset: jest.fn() };
const showGuest = jest.fn();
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

test('a shopper is identified once, and again after a departure in which a step fails', async () => {
  await identify();
  await identify();
  expect(analytics.identify.mock.calls).toEqual([['mia', { email: '', full_name: 'Mia' }]]);
  expect(getCrashUser()).toEqual({ id: 'mia', username: 'Mia' });

  analytics.reset.mockImplementationOnce(() => {
    throw new Error('broken');
  });
  await forgetShopper(analytics, showGuest);
  expect(getCrashUser()).toBeNull();
  await identify();
  expect(analytics.identify).toHaveBeenCalledTimes(2);
});

test('a run that a departure overtakes writes no mark', async () => {
  let forgetting: Promise<void> | undefined;
  analytics.identify.mockImplementationOnce(() => (forgetting = forgetShopper(analytics, showGuest)));
  await identify();
  expect(mmkv.getAllKeys()).toEqual([]);
  await forgetting;
});

test('the update channel that an admin chose leaves with them', async () => {
  mmkv.set('ota_channel_override', 'staging');
  await forgetShopper(analytics, showGuest);
  expect(jest.mocked(setUpdateRequestHeadersOverride).mock.calls).toEqual([[null]]);
});

test('a guest comes once analytics has forgotten the shopper, and the searches that led them to a deal', async () => {
  markSearchResultClick({ asin: 'B1', searchId: startSearchSession({ query: 'rash cream' }) });
  rememberServedSlate('h1', 'slate');
  expect(getSearchClickAnalytics('B1')).toMatchObject({ search_query: 'rash cream' });
  let known: unknown;
  showGuest.mockImplementationOnce(() => {
    known = [analytics.reset.mock.calls.length, getSearchClickAnalytics('B1'), lastServedSlateId('h1')];
  });
  await forgetShopper(analytics, showGuest);
  expect(known).toEqual([1, {}, undefined]);
});
