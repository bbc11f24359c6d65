import { act, renderHook, screen } from '@testing-library/react-native';

import { toCommunitySubforum } from '@/lib/community/forums';
import { useCommunitySubforumsStore } from '@/stores/community-subforums-store';
import { renderScreen } from '@/testing/renderScreen';
import { api } from '@korvanta/api';

import { CommunityForumScreen } from '../CommunityForumScreen';
import { unlockDateText } from './unlockDate';
import { useCommunityForumUnlocks } from './useCommunityForumUnlocks';

const mockDrawn = jest.fn(() => null);
const mockAnalytics = { track: jest.fn() };

jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useLocalSearchParams: () => ({ slug: 'old' }),
}));
jest.mock('expo-router/react-navigation', () => ({
  ...jest.requireActual('expo-router/react-navigation'),
  useIsFocused: () => true,
}));
jest.mock('@/hooks/useAnalytics', () => ({ useAnalytics: () => mockAnalytics }));
jest.mock('../CommunityFeed', () => ({ CommunityFeed: () => mockDrawn() }));
jest.mock('../page/CommunityPageHeader', () => ({ CommunityPageHeader: () => mockDrawn() }));

const MINUTE = 60_000;

/** The backend's clock is an hour behind the phone's. */
function answer(opensInMinutes: Record<string, number>) {
  const clockOffsetMs = -60 * MINUTE;
  const forums = Object.entries(opensInMinutes).map(([slug, minutes]) => {
    const time = new Date(Date.now() + clockOffsetMs + minutes * MINUTE).toISOString();
    return toCommunitySubforum({ slug, name: slug, emoji: '', theme: '', unlocks_at: time });
  });
  useCommunitySubforumsStore.setState({ forums, clockOffsetMs, fetchedAt: Date.now() });
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(api.community, 'listSubforums').mockReturnValue(new Promise(() => {}));
});
afterEach(() => jest.useRealTimers());

test("after a failed load and with a wrong clock, only a forum that really opens is news, until it's seen", () => {
  useCommunitySubforumsStore.setState({ forums: [] });
  const { result } = renderHook(() => useCommunityForumUnlocks(true));
  const pending = () => result.current.pending.map(({ slug }) => slug);

  act(() => answer({ old: -5, soon: 10 }));
  act(() => jest.advanceTimersByTime(10 * MINUTE));
  expect(pending()).toEqual([]);
  act(() => jest.advanceTimersByTime(500));
  expect(pending()).toEqual(['soon']);
  act(() => result.current.markSeen(['soon']));
  expect(pending()).toEqual([]);
});

test('the page of an open forum ticks without drawing header or feed again', () => {
  answer({ old: -5 });
  renderScreen(<CommunityForumScreen />);
  act(() => jest.advanceTimersByTime(3000));
  expect(mockDrawn).toHaveBeenCalledTimes(2);
  expect(screen.queryByTestId('community-forum-confetti')).toBeNull();
});

test.each([
  ['2026-11-19T00:00:30', 'en', 'Thursday, November 19'],
  ['2026-11-19T00:05:00', 'en', 'Thursday, November 19, 12:05 AM'],
  ['2026-11-19T17:00:00', 'es', 'jueves, 19 de noviembre, 17:00'],
])('the opening at %s reads in %s', (time, language, text) => {
  expect(unlockDateText(time, language)).toBe(text.replaceAll(' ', '\u00A0'));
});
