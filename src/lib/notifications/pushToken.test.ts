import { mmkv } from '@/lib/storage';

import { askUnaskedShopper, syncPushTokenWithCurrentUser, unlinkPushTokenFromCurrentUser } from './pushToken';

const US = 'ATVPDKIKX0DER';
const mockRpc = jest.fn();
const mockSpeakers: string[] = [];
const mockAnalytics = { deviceId: undefined as string | undefined, becomeReady: () => {} };

jest.mock('@/lib/supabase', () => ({
  supabase: {
    rpc(...call: unknown[]) {
      const answer = mockRpc(...call);
      return Object.assign(answer, {
        setHeader: (_: string, value: string) => (mockSpeakers.push(value), answer),
      });
    },
  },
}));
const mockSession = { accessToken: 'mia' };
jest.mock('@/lib/analytics/backendSession', () => ({
  readAccessToken: async () => mockSession.accessToken,
}));
const mockActivity = { tell: (_: object) => {}, isFollowed: false };
jest.mock('@/lib/navigation/followAppActivity', () => ({
  followAppActivity(tell: typeof mockActivity.tell) {
    Object.assign(mockActivity, { tell, isFollowed: true });
    return () => (mockActivity.isFollowed = false);
  },
}));
jest.mock('@/lib/logger', () => ({ LOG_CONTEXTS: {}, logger: { warn: jest.fn(), error: jest.fn() } }));
jest.mock('@/lib/analytics/postHogRegistry', () => ({
  getPostHogDistinctId: () => mockAnalytics.deviceId,
  whenPostHogReady: (step: () => void) => (mockAnalytics.becomeReady = step),
}));
const mockPermission = { status: 'granted' };
const mockAsk = jest.fn(async () => Object.assign(mockPermission, { status: 'granted' }));
jest.mock('@/lib/platform/notifications', () => ({
  getNotificationPermission: async () => mockPermission,
  requestNotificationPermission: () => mockAsk(),
  getPushToken: async () => 'token',
  getNativeDevicePushToken: async () => ({}),
  getDeviceName: () => 'Phone',
}));

beforeEach(() => {
  jest.useFakeTimers();
  mockRpc.mockReset().mockResolvedValue({ data: true, error: null });
});
afterEach(() => jest.useRealTimers());

test.each([
  ['denied', 0],
  ['undetermined', 1],
])(
  'a shopper whose permission is %s is asked %i times, and the backend then hears of it',
  async (status, times) => {
    mockPermission.status = status;
    mockAsk.mockClear();
    await askUnaskedShopper(US);
    expect(mockAsk).toHaveBeenCalledTimes(times);
    await jest.advanceTimersByTimeAsync(0);
    expect(mockRpc).toHaveBeenCalledTimes(times);
  },
);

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

test('a sign-out waits two seconds for a silent backend, which then hears of it until it answers', async () => {
  mmkv.set('PUSH_TOKEN', 'token');
  mockRpc.mockReturnValue(new Promise(() => {}));
  const left = jest.fn();
  void unlinkPushTokenFromCurrentUser().then(left);
  await jest.advanceTimersByTimeAsync(1_999);
  expect(left).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(left).toHaveBeenCalled();

  mockRpc.mockClear().mockResolvedValue({ data: true, error: null, status: 200 });
  await syncPushTokenWithCurrentUser(US);
  await syncPushTokenWithCurrentUser(US);
  const procedures = mockRpc.mock.calls.map(([name]) => name);
  expect(procedures).toEqual(['unlink_push_token', 'reassign_push_token', 'reassign_push_token']);
});

test('each of several shoppers lets go of the token, and one who is back by then gets it again', async () => {
  const answered = { data: true, error: null, status: 200 };
  let answerLate = (_: typeof answered) => {};
  mockRpc.mockResolvedValueOnce({ data: null, error: {}, status: 0 });
  await unlinkPushTokenFromCurrentUser();
  mockSession.accessToken = 'theo';
  mockRpc.mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)));
  void unlinkPushTokenFromCurrentUser();
  await jest.advanceTimersByTimeAsync(2_000);

  mockSpeakers.length = 0;
  mockRpc.mockClear().mockResolvedValue(answered);
  await syncPushTokenWithCurrentUser(US);
  expect(mockSpeakers).toEqual(['Bearer mia', 'Bearer theo']);
  expect(mockRpc).toHaveBeenCalledTimes(3);
  answerLate(answered);
  await jest.advanceTimersByTimeAsync(0);
  expect(mockRpc.mock.calls.slice(3)).toEqual([['reassign_push_token', expect.anything()]]);
});

test('a token whose registration failed is registered as soon as the network or the app is back', async () => {
  mockRpc.mockResolvedValue({ data: null, error: { code: '' } });
  await syncPushTokenWithCurrentUser(US);
  for (const event of [{ type: 'background' }, { type: 'network', isOnline: false }])
    mockActivity.tell(event);
  await jest.advanceTimersByTimeAsync(0);
  expect(mockRpc).toHaveBeenCalledTimes(1);

  mockActivity.tell({ type: 'foreground' });
  await jest.advanceTimersByTimeAsync(0);
  expect([mockRpc.mock.calls.length, mockActivity.isFollowed]).toEqual([2, true]);

  mockRpc.mockResolvedValue({ data: true, error: null });
  mockActivity.tell({ type: 'network', isOnline: true });
  await jest.advanceTimersByTimeAsync(0);
  expect([mockRpc.mock.calls.length, mockActivity.isFollowed]).toEqual([3, false]);
});
