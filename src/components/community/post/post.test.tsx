import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';

import { useDealComments } from '@/hooks/useDealComments';
import { subscribeCommunityPostUpdates } from '@/lib/community/postUpdates';
import { communityPost } from '@/testing/communityPost';
import { renderScreen, renderScreenHook } from '@/testing/renderScreen';
import { api, type CommentPage, type CommunityComment } from '@korvanta/api';
import { reply } from '@korvanta/api/testing/scriptedFetch';

import { useCommunityPostComments } from './postData';
import { CommunityPostScreen } from '../CommunityPostScreen';

const mockDrawn: string[] = [];
const mockAnalytics = { track: jest.fn() };

jest.mock('@/lib/logger', () => ({ ...jest.requireActual('@/lib/logger'), logger: { error: jest.fn() } }));
jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useLocalSearchParams: () => ({ id: 'p' }),
}));
jest.mock('expo-router/react-navigation', () => ({
  ...jest.requireActual('expo-router/react-navigation'),
  useIsFocused: () => true,
}));
jest.mock('@/hooks/useAuth', () => ({ useAuth: () => ({ user: { id: 'mia' } }) }));
jest.mock('@/hooks/useUserProfile', () => ({ useUserProfile: () => ({}) }));
jest.mock('@/hooks/useAnalytics', () => ({ useAnalytics: () => mockAnalytics }));
jest.mock('@/hooks/useFeatureFlag', () => ({ useFeatureFlag: () => true }));
jest.mock('../CommunityPostCard', () => ({ CommunityPostCard: () => void mockDrawn.push('post') }));
jest.mock('../comments/commentParts', () => ({
  ...jest.requireActual('../comments/commentParts'),
  CommentMeta: ({ comment }: { comment: CommunityComment }) => void mockDrawn.push(comment.id),
}));

const fire = (count: number, reacted: boolean) => [{ reaction: 'fire', count, reacted }];
const comments = Array.from({ length: 300 }, (_, index) => ({
  id: `c${index}`,
  user_id: 'theo',
  comment_text: 'Nice',
  created_at: '2026-01-01T10:00:00Z',
  reactions: fire(1, false),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('among 300 comments, typing draws none again, and a reaction one, with one request for two presses', async () => {
  jest.spyOn(api.community, 'getPost').mockResolvedValue({ post: communityPost('p') });
  jest.spyOn(api.community, 'listComments').mockResolvedValue({ comments, total: 300 });
  const react = jest.spyOn(api.community, 'reactToComment').mockResolvedValue({ reactions: fire(7, true) });
  renderScreen(<CommunityPostScreen />);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  const chip = screen.getAllByTestId('community-reaction-chip-fire')[1]!;

  mockDrawn.length = 0;
  fireEvent.changeText(screen.getByTestId('community-comment-input'), 'Hello');
  expect(mockDrawn).toEqual([]);

  fireEvent.press(chip);
  fireEvent.press(chip);
  expect(chip).toHaveTextContent('🔥2');
  await act(() => jest.advanceTimersByTimeAsync(0));
  expect(chip).toHaveTextContent('🔥7');
  expect(react).toHaveBeenCalledTimes(1);
  expect(new Set(mockDrawn.filter((id) => id !== 'post'))).toEqual(new Set(['c1']));
});

test('a visit tells the lists how the votes stand by now', async () => {
  jest.spyOn(api.community, 'getPost').mockResolvedValue({ post: { ...communityPost('p'), vote_score: 52 } });
  jest.spyOn(api.community, 'listComments').mockResolvedValue({ comments: comments.slice(0, 3), total: 3 });
  const told = jest.fn();
  const leave = subscribeCommunityPostUpdates(told);
  renderScreen(<CommunityPostScreen />);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  leave();
  expect(told.mock.calls.map(([{ patch }]) => patch)).toMatchObject([
    { vote_score: 52 },
    { comment_count: 3 },
  ]);
});

test('a late answer for one deal never shows below the next', async () => {
  let answer = (_: CommentPage) => {};
  const list = jest.spyOn(api.comments, 'list').mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const { result, rerender } = renderHook((asin: string) => useDealComments(asin), { initialProps: 'A' });
  expect(list).not.toHaveBeenCalled();
  act(() => result.current.loadInitial());
  rerender('B');
  await act(async () => answer({ comments, total: 300 }));
  expect(result.current).toMatchObject({ comments: [], total: 0, hasLoaded: false, isLoading: false });
});

test.each([
  ['deal', useDealComments, { cursor: 'next' }],
  ['post', useCommunityPostComments, { page: '2' }],
])(
  'a long thread below a %s goes on where it stopped, and a reply names its parent',
  async (_, useThread, place) => {
    const [comment] = comments;
    const { result, requests } = renderScreenHook(() => useThread('A'), {
      network: () => reply({ comments, comment, has_more: true, next_cursor: 'next' }),
    });
    const settleAfter = (step?: () => void) =>
      act(async () => {
        step?.();
        await jest.advanceTimersByTimeAsync(1000);
      });
    await settleAfter();
    await settleAfter(() => result.current.loadInitial());
    await settleAfter(() => void result.current.loadMore());
    await settleAfter(() => void result.current.submit('Mine too', 'c7'));
    const [, second, sent] = requests;
    expect(Object.fromEntries(new URL(second!.url).searchParams)).toEqual({ ...place, limit: '20' });
    expect(JSON.parse(sent!.body as string)).toMatchObject({ comment_text: 'Mine too', parent_id: 'c7' });
  },
);
