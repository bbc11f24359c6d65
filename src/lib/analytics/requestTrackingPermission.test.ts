import { appsFlyerService } from '@/lib/appsflyer/AppsFlyerService';
import { syncDeviceAdIds } from '@/lib/meta/adIds';
import { appAttribution } from '@/lib/platform/appAttribution';
import { askTrackingPermission } from '@/lib/platform/trackingPermission';
import { api } from '@korvanta/api';

import { requestTrackingPermission } from './requestTrackingPermission';

// A development build counts as a test run, which is never asked.
jest.mock('@/lib/revyl/runtime', () => ({ isRevylTestRuntime: () => false }));
jest.mock('@/lib/platform/getDeviceId', () => ({ getDeviceId: async () => 'phone-1' }));
jest.mock('@/lib/platform/trackingPermission', () => ({
  getTrackingPermission: async () => ({ status: 'undetermined', granted: false }),
  askTrackingPermission: jest.fn(async () => ({ status: 'denied', granted: false })),
}));

test('nothing starts before the one question, and a refusal sends no identifier', async () => {
  const start = jest.spyOn(appAttribution, 'start');
  const register = jest.spyOn(api.attribution, 'registerAdIds').mockResolvedValue({ success: true });
  await appsFlyerService.initialize({ deferStart: true });
  await syncDeviceAdIds();
  expect([start.mock.calls, register.mock.calls]).toEqual([[], []]);

  await Promise.all([requestTrackingPermission(jest.fn()), requestTrackingPermission(jest.fn())]);
  await syncDeviceAdIds(false);
  expect(askTrackingPermission).toHaveBeenCalledTimes(1);
  expect(start).toHaveBeenCalledTimes(1);
  expect(register.mock.calls).toEqual([
    [{ device_id: 'phone-1', platform: 'android', tracking_granted: false }],
  ]);
});
