import { recordNotificationOpened } from '@/lib/badges/badgeMetrics';
import { appPreferencesMmkv, clearSessionStorage, mmkv } from '@/lib/storage';

import {
  confirmNotificationArrivalForRouting,
  notificationHrefTarget,
  reportNotificationRoute,
  setPendingNotificationArrival,
} from './arrival';
import { enqueueNotificationOpen, flushNotificationOpens } from './badgeReceipts';
import { getActiveFoodDealReminderHashes, scheduleFoodDealReminder } from './foodDealReminders';
import { NotificationActionsService } from './NotificationActionsService';
import { parseNotificationPayload, resolveNotificationTarget } from './payload';
import { normalizeNotificationPermissionStatus } from './permission';
import { registerForPushNotificationsAsync } from './pushToken';
import { takeTap } from './takenTaps';

const mockScheduled = new Map<string, { content: object; date: Date }>();
jest.mock('@/lib/platform/notifications', () => ({
  getNotificationPermission: async () => ({ status: 'granted' }),
  requestNotificationPermission: async () => ({ status: 'denied' }),
  scheduleNotification: async (content: object, { date }: { date: Date }) => {
    const id = String(Math.random());
    mockScheduled.set(id, { content, date });
    return id;
  },
  cancelScheduledNotification: async (id: string) => mockScheduled.delete(id),
  getScheduledNotifications: async () =>
    [...mockScheduled].map(([identifier, { content }]) => ({ identifier, content })),
}));
jest.mock('@/lib/platform/notificationLaunch', () => ({}));
jest.mock('@/lib/badges/badgeMetrics', () => ({ recordNotificationOpened: jest.fn() }));
jest.mock('@/lib/supabase', () => ({}));
jest.mock('@/lib/analytics/backendSession', () => ({ readBackendSession: async () => ({ userId: 'mia' }) }));

afterEach(() => jest.useRealTimers());

const deal = (params: object) => ({ kind: 'deal', params });

test.each([
  [null, undefined],
  [['dealHash'], undefined],
  [{ dealHash: 7 }, undefined],
  [{ dealHash: 'generic_morning' }, undefined],
  [{ screen: '/deal' }, undefined],
  [{ screen: '/top', asin: 'A' }, undefined],
  [{ url: '//elsewhere.example/deal/A' }, undefined],
  [{ url: '/admin/storage' }, undefined],
  [{ asin: '', dealHash: 'h' }, deal({ asin: '_', dealHash: 'h' })],
  [{ url: 'https://elsewhere.example', dealHash: 'h' }, deal({ asin: '_', dealHash: 'h' })],
  [{ url: 'korvanta://deal/_?dealHash=h' }, deal({ asin: '_', dealHash: 'h' })],
  [
    { url: '/deal/A?dealHash=r', dealHash: 'p', marketplace_id: 'ATVPDKIKX0DER' },
    deal({ asin: 'A', dealHash: 'p', marketplace: 'US' }),
  ],
  [
    { url: '/(tabs)/top?dealHash=h&state=x' },
    { kind: 'route', route: { pathname: '/(tabs)/top', params: { dealHash: 'h' } } },
  ],
])('the target of %j', (data, target) => {
  expect(resolveNotificationTarget(parseNotificationPayload(data))).toEqual(target);
});

test.each([
  [{ status: 'denied', ios: { status: 3 } }, 'ios', 'enabled'],
  [{ status: 'denied', ios: { status: 9 } }, 'ios', 'disabled'],
  [{ status: 'denied', granted: true }, 'android', 'enabled'],
  [{}, 'android', 'undetermined'],
])('the permission %j on %s is %s', (answer, platform, status) => {
  expect(normalizeNotificationPermissionStatus(answer, platform)).toBe(status);
});

test('on Android only who was asked can have refused, also after a sign-out', async () => {
  const readStatus = () =>
    normalizeNotificationPermissionStatus({ status: 'denied', canAskAgain: true }, 'android');
  expect(readStatus()).toBe('undetermined');
  await registerForPushNotificationsAsync();
  await clearSessionStorage();
  expect(readStatus()).toBe('disabled');
});

test('a tap that is told twice is taken once; a push that replaces another is a new one', () => {
  const tap = (date: number) => ({
    notification: { date, request: { identifier: 'deal of the day', content: {} } },
    actionIdentifier: '',
  });
  expect([1, 1, 2].map((date) => takeTap(tap(date)))).toEqual([true, false, true]);
});

test('an arrival counts once, at its own target, and within a minute', () => {
  jest.useFakeTimers();
  const track = jest.spyOn(NotificationActionsService, 'trackAction').mockResolvedValue();
  const push = (name: string) => ({ deal_hash: name, device_id: '' });
  const target = notificationHrefTarget({
    pathname: '/(tabs)/posts/[id]',
    params: { id: '42', from: 'push' },
  });

  setPendingNotificationArrival({ push: push('post'), target });
  reportNotificationRoute({ pathname: '/posts/42' });
  reportNotificationRoute({ pathname: '/posts/7', params: { from: 'push' } });
  expect(track).not.toHaveBeenCalled();
  reportNotificationRoute({ pathname: '/posts/42', params: { from: 'push', more: '1' } });
  setPendingNotificationArrival({ push: push('shown already'), target });

  setPendingNotificationArrival({ push: push('late'), routingId: 2 });
  confirmNotificationArrivalForRouting(1);
  jest.advanceTimersByTime(60_000);
  confirmNotificationArrivalForRouting(2);
  expect(track.mock.calls.map(([action]) => action.deal_hash)).toEqual(['post', 'shown already']);
});

test('a refused receipt does not keep the next one waiting', async () => {
  const record = jest.mocked(recordNotificationOpened);
  record.mockImplementation(async (receipt) => {
    if (receipt === 'refused') throw new Error('no');
  });
  for (const receipt of ['refused', 'good', 'good']) enqueueNotificationOpen('mia', receipt);
  enqueueNotificationOpen('theo', 'his');
  await flushNotificationOpens('mia');
  await flushNotificationOpens('mia');
  expect(record.mock.calls.map(([receipt]) => receipt)).toEqual(['refused', 'good', 'refused']);
});

test('a receipt that comes right after a flush of nothing is sent', async () => {
  const record = jest.mocked(recordNotificationOpened).mockReset();
  appPreferencesMmkv.clearAll();
  void flushNotificationOpens('mia');
  enqueueNotificationOpen('mia', 'at the start');
  await flushNotificationOpens('mia');
  expect(record.mock.calls).toEqual([['at the start', 'mia']]);
});

test('a food deal rings once at nine on its day, and a damaged record goes alone', async () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 26, 9) });
  const remind = (hash: string, date: string) =>
    scheduleFoodDealReminder({ deal_hash: hash, deal_date: date, title: 'Pizza' });
  expect([await remind('past', '2026-03-25'), await remind('today', '2026-03-26')]).toEqual([null, null]);
  await remind('pizza', '2026-03-27T00:00:00Z');
  await remind('pizza', '2026-03-27T00:00:00Z');
  // Signing out takes the record and leaves the notification.
  mmkv.remove('food_deal_reminder:pizza');
  await remind('pizza', '2026-03-27T00:00:00Z');
  expect([...mockScheduled.values()].map(({ date }) => date)).toEqual([new Date(2026, 2, 27, 9)]);

  mmkv.set('food_deal_reminder:damaged', '{');
  expect(await getActiveFoodDealReminderHashes(['damaged', 'pizza', 'today'])).toEqual(['pizza']);
  expect(mmkv.contains('food_deal_reminder:damaged')).toBe(false);
});
