import { NavigationState } from '@/lib/navigation/navigation-state';

import { activateQuickAction, buildQuickActions } from './quickActions';

const mockChat = jest.fn();
jest.mock('@/lib/support-chat/openSupportChat', () => ({ openSupportChat: () => mockChat() }));

test('the launcher offers help, with an icon that it knows', () => {
  const icons = (platform: string) => buildQuickActions((key) => key, platform).map(({ icon }) => icon);
  expect(icons('android')).toEqual(['alert_triangle']);
  expect(icons('ios')).toEqual(['symbol:exclamationmark.triangle']);
});

test('the chat opens over the first screen', async () => {
  activateQuickAction({ id: 'something else' });
  activateQuickAction({ id: 'korvanta.support' });
  expect(mockChat).not.toHaveBeenCalled();
  NavigationState.markReady();
  await Promise.resolve();
  expect(mockChat).toHaveBeenCalledTimes(1);
});
