import { router } from 'expo-router';

import { navigateFromNotification } from './navigateFromNotification';

jest.mock('expo-router', () => ({
  router: { canDismiss: () => false, navigate: jest.fn(), push: jest.fn(), replace: jest.fn() },
}));
jest.mock('@/lib/supabase', () => ({}));
jest.mock('@/lib/platform/notifications', () => ({}));
jest.mock('@/lib/platform/notificationLaunch', () => ({}));

afterEach(jest.clearAllMocks);

test.each([
  ['/top', 'navigate'],
  ['/(tabs)/top', 'navigate'],
  ['/giveaway', 'push'],
  ['/collection?slug=top_50', 'replace'],
] as const)('a push to %s: the router is to %s', (url, move) => {
  navigateFromNotification(
    {
      actionIdentifier: '',
      notification: { date: 1, request: { identifier: url, content: { data: { url } } } },
    },
    {
      userId: undefined,
      analytics: { track: jest.fn(), getDistinctId: () => '' },
      routingId: 1,
      completeRouting() {},
      hasBaseScreen: true,
      isInTabs: true,
    },
  );
  const { navigate, push, replace } = router;
  const calls = Object.entries({ navigate, push, replace }).filter(
    ([, call]) => jest.mocked(call).mock.calls.length,
  );
  expect(calls.map(([name]) => name)).toEqual([move]);
});
