import { ALL_COMMUNITY_POSTS } from '@/lib/community/scope';
import { communityPost } from '@/testing/communityPost';
import type { CommunityFeedActivity, CommunityFeedPage, CommunityFeedRequest } from '@korvanta/api';

import { createFeed } from './createFeed';
import { displayedPosts } from './feedState';

jest.mock('@/lib/logger', () => ({ ...jest.requireActual('@/lib/logger'), logger: { error: jest.fn() } }));

const page = (...ids: string[]) => ({
  posts: ids.map((id) => communityPost(id)),
  has_more: true,
  next_cursor: ids.at(-1),
});

/** A feed that shows the featured post "b", then "a". */
async function openFeed() {
  const calls: { request: CommunityFeedRequest; settle: (page: Promise<CommunityFeedPage>) => void }[] = [];
  const feed = createFeed((request) => new Promise((settle) => calls.push({ request, settle })));
  async function answer(index: number, result: CommunityFeedPage | Error) {
    calls[index]!.settle(result instanceof Error ? Promise.reject(result) : Promise.resolve(result));
    await new Promise((resolve) => setImmediate(resolve));
  }
  const state = feed.store.getState;
  const shown = () =>
    displayedPosts(state().featured, state().posts)
      .map(({ id }) => id)
      .join('');
  void feed.loadFirstPage();
  await answer(0, { ...page('a', 'b'), featured: [communityPost('b')] });
  return { feed, calls, answer, state, shown };
}

test('a new choice gets no page of the former one, and asks for none by its cursor', async () => {
  const { feed, calls, answer, shown } = await openFeed();
  feed.reachEnd();
  feed.choose({ sort: 'top' });
  feed.reachEnd();
  expect(calls).toHaveLength(3);
  await answer(2, page('x'));
  await answer(1, page('c'));
  expect(shown()).toBe('x');
  feed.reachEnd();
  expect(calls[3]?.request).toMatchObject({ sort: 'top', cursor: 'x' });
});

test('failures keep the posts, and a failed next page waits to be asked for', async () => {
  const { feed, calls, answer, shown } = await openFeed();
  void feed.loadFirstPage('refreshing');
  await answer(1, new Error('offline'));
  feed.reachEnd();
  await answer(2, new Error('offline'));
  feed.reachEnd();
  expect([calls.length, shown()]).toEqual([3, 'ba']);
  void feed.loadNextPage();
  await answer(3, page('a', 'c'));
  expect(shown()).toBe('bac');
});

test('a new post stands on top and leads the activity until it is deleted', async () => {
  const { feed, state, shown } = await openFeed();
  const leader = () => state().activity?.recent_contributors[0]?.user_id;
  feed.showCreated(communityPost('n'));
  expect([shown(), leader()]).toEqual(['nba', 'author-n']);
  feed.takeUpdate({ type: 'deleted', postId: 'n' });
  expect([shown(), leader()]).toEqual(['ba', 'author-b']);
});

test('what changes while a page is on its way stays, whether or not the answer tells of it', async () => {
  const { feed, answer, state, shown } = await openFeed();
  void feed.loadFirstPage('refreshing');
  feed.showCreated(communityPost('n'));
  feed.takeUpdate({ type: 'patch', postId: 'a', patch: { my_vote: 1, vote_score: 8 } });
  feed.takeUpdate({ type: 'deleted', postId: 'b' });
  await answer(1, page('a', 'b'));
  expect([shown(), state().posts[1]]).toEqual(['na', expect.objectContaining({ my_vote: 1, vote_score: 8 })]);

  void feed.loadFirstPage('refreshing');
  feed.showCreated(communityPost('m'));
  await answer(2, page('m', 'n', 'a'));
  feed.reachEnd();
  feed.takeUpdate({ type: 'deleted', postId: 'c' });
  await answer(3, page('c', 'd'));
  expect(shown()).toBe('mnad');
});

test('a muted member leaves the feed without a skeleton', async () => {
  const { feed, answer, state, shown } = await openFeed();
  feed.takeUpdate({ type: 'related' });
  expect([state().firstPage, shown()]).toEqual(['silent', 'ba']);
  await answer(1, page('a'));
  expect(shown()).toBe('a');
});

test('the backend tells the activity, with or without the people', async () => {
  const { feed, answer, state } = await openFeed();
  void feed.loadFirstPage();
  await answer(1, { ...page('a'), activity: { last_post_at: '2026-02-01' } as CommunityFeedActivity });
  expect(state().activity).toEqual({ last_post_at: '2026-02-01', recent_contributors: [] });
});

test('search and scope follow an edit, and give way to a post outside them', async () => {
  const { feed, calls, state } = await openFeed();
  feed.choose({ query: 'wal', scope: { ...ALL_COMMUNITY_POSTS, category: 'books' } });
  feed.takeUpdate({ type: 'patch', postId: 'a', patch: { vote_score: 1 } });
  feed.takeUpdate({ type: 'patch', postId: 'a', patch: { title: 'New' } });
  expect(calls).toHaveLength(3);
  feed.showCreated(communityPost('n', { subforum: 'gifts' }));
  expect(state().choice).toMatchObject({ query: '', scope: { category: '', subforum: 'gifts' } });
});
