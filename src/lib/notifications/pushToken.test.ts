import { syncPushTokenWithCurrentUser } from './pushToken';

const US = 'ATVPDKIKX0DER';
const mockRpc = jest.fn();
const mockAnalytics = { deviceId: undefined as string | undefined, becomeReady: () => {} };

jest.mock('@/lib/supabase', () => ({ supabase: { rpc: (...call: unknown[]) => mockRpc(...call) } }));
jest.mock('@/lib/logger', () => ({ LOG_CONTEXTS: {}, logger: { warn: jest.fn(), error: jest.fn() } }));
jest.mock('@/lib/analytics/postHogRegistry', () => ({
  getPostHogDistinctId: () => mockAnalytics.deviceId,
  whenPostHogReady: (step: () => void) => (mockAnalytics.becomeReady = step),
}));
jest.mock('@/lib/platform/notifications', () => ({
  getNotificationPermission: async () => ({ status: 'granted' }),
  requestNotificationPermission: async () => ({ status: 'granted' }),
  getPushToken: async () => 'token',
  getDevicePushToken: async () => ({}),
  readDeviceName: () => 'Phone',
}));

beforeEach(() => {
  jest.useFakeTimers();
  mockRpc.mockReset().mockResolvedValue({ data: true, error: null });
});
afterEach(() => jest.useRealTimers());

test('a device id that comes after the token is sent after it, three times at most until it is taken', async () => {
  await syncPushTokenWithCurrentUser(US);
  expect(mockRpc.mock.lastCall[1]).toMatchObject({ p_push_token: 'token', p_device_id: null });

  mockRpc.mockClear().mockResolvedValue({ data: null, error: { code: '500' } });
  mockAnalytics.deviceId = 'device';
  mockAnalytics.becomeReady();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(mockRpc).toHaveBeenCalledTimes(3);

  mockRpc.mockClear().mockResolvedValue({ data: true, error: null });
  mockAnalytics.becomeReady();
  await jest.advanceTimersByTimeAsync(60_000);
  mockAnalytics.becomeReady();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(mockRpc.mock.calls).toEqual([
    ['reassign_push_token', { p_push_token: 'token', p_device_id: 'device', p_marketplace_id: US }],
  ]);
});

test('a backend that does not know device ids gets the token without one', async () => {
  mockRpc.mockResolvedValueOnce({ data: null, error: { code: 'PGRST202' } });
  expect(await syncPushTokenWithCurrentUser(US)).toBe('token');
  expect(mockRpc.mock.calls.map(([, sent]) => 'p_device_id' in sent)).toEqual([true, false]);
});
