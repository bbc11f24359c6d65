import { capturePostHogEvent, flushPostHog } from '@/lib/analytics/postHogRegistry';
import { appsFlyerService } from '@/lib/appsflyer/AppsFlyerService';
import { firebaseAnalyticsService } from '@/lib/firebase/FirebaseAnalyticsService';

import { trackMarketSwitch } from './marketSwitch';

jest.mock('@/lib/analytics/postHogRegistry');
jest.mock('@/lib/appsflyer/AppsFlyerService', () => ({ appsFlyerService: { trackEvent: jest.fn() } }));
jest.mock('@/lib/firebase/FirebaseAnalyticsService', () => ({
  firebaseAnalyticsService: { logEvent: jest.fn() },
}));

test('a change of market is reported to three services, and waits three seconds at most', async () => {
  jest.useFakeTimers();
  jest.mocked(flushPostHog).mockReturnValue(new Promise(() => {}));
  const onDone = jest.fn();
  void trackMarketSwitch('US', 'CA', 'settings').then(onDone);
  const event = [
    'market_switched',
    { from_market: 'US', to_market: 'CA', trigger: 'settings', platform_os: 'android' },
  ];
  expect(jest.mocked(appsFlyerService.trackEvent).mock.calls).toEqual([event]);
  expect(jest.mocked(firebaseAnalyticsService.logEvent).mock.calls).toEqual([event]);
  expect(jest.mocked(capturePostHogEvent).mock.calls).toEqual([
    [event[0], { ...Object(event[1]), $set: { selected_market: 'CA' } }],
  ]);

  await jest.advanceTimersByTimeAsync(2_999);
  expect(onDone).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(onDone).toHaveBeenCalled();
});

test('a service that throws stops no switch', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(appsFlyerService.trackEvent).mockImplementationOnce(() => {
    throw new Error('gone');
  });
  await expect(trackMarketSwitch('US', 'CA', 'settings')).resolves.toBeUndefined();
});
