import type { NotificationContent, ScheduledNotification } from '@/lib/platform/notificationTypes';

import { getActiveBlogReminderSlugs, hasBlogReminder, scheduleBlogReminder } from './blogReminders';
import { clearBlogReminderStorage } from './blogReminderStorage';

let mockWaiting: ScheduledNotification[] = [];
let mockStatus = 'granted';
let mockCount = 0;

jest.mock('@/lib/platform/notifications', () => ({
  getNotificationPermission: async () => ({ status: mockStatus }),
  getScheduledNotifications: async () => mockWaiting,
  cancelScheduledNotification: async (id: string) => {
    mockWaiting = mockWaiting.filter(({ identifier }) => identifier !== id);
  },
  scheduleNotification: async (content: NotificationContent) => {
    mockWaiting = [...mockWaiting, { identifier: String(++mockCount), content }];
    return String(mockCount);
  },
}));

const post = { id: '1', slug: 'sale', title: 'Sale', deal_live_date: '2999-07-08T00:00:00Z' };

beforeEach(() => {
  mockWaiting = [];
  mockStatus = 'granted';
  clearBlogReminderStorage(post.slug);
});

test('quick presses and a lost record still leave one notification', async () => {
  await scheduleBlogReminder(post);
  clearBlogReminderStorage(post.slug);
  await Promise.all([scheduleBlogReminder(post), scheduleBlogReminder(post)]);
  expect(mockWaiting).toHaveLength(1);
  expect(await getActiveBlogReminderSlugs(['other', 'sale'])).toEqual(['sale']);

  mockWaiting = [];
  expect(await getActiveBlogReminderSlugs(['sale'])).toEqual([]);
  expect(hasBlogReminder('sale')).toBe(false);
});

test.each([
  ['without permission', 'denied', post.deal_live_date],
  ['after nine on the day', 'granted', '2020-07-08'],
])('nothing is scheduled %s', async (_, status, date) => {
  mockStatus = status;
  expect(await scheduleBlogReminder({ ...post, deal_live_date: date })).toBeNull();
  expect(mockWaiting).toEqual([]);
});
