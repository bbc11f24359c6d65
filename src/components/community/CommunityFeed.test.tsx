/*
 * Tests the feed's voting, the caching of deal previews and the lookup of a linked product. The
 * feed is rendered with its list and post header replaced, and a wrapped product function notes
 * each card that draws. Spies on the API stand in for the server and decide when and how it
 * answers.
 */
import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';

import { communityPost } from '@/testing/communityPost';
import { renderScreen, renderScreenHook } from '@/testing/renderScreen';
import { api, ApiError, type CommunityPost } from '@korvanta/api';
import { reply } from '@korvanta/api/testing/scriptedFetch';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { CommunityFeed } from './CommunityFeed';
import { useLinkedProduct } from './composer/useLinkedProduct';
import { useCommunityDealPreview } from './usePreviews';

/**
 * Jest lifts the `jest.mock` calls above the imports and lets their factories refer only to outer
 * variables whose names start with `mock`.
 */
const mockDrawn: string[] = [];
/**
 * One object for all renders. A new `track` each time could change the callbacks passed to the
 * cards and redraw them all.
 */
const mockAnalytics = { track: jest.fn() };

jest.mock('@/lib/logger', () => ({ ...jest.requireActual('@/lib/logger'), logger: { error: jest.fn() } }));
jest.mock('expo-router/react-navigation', () => ({
  ...jest.requireActual('expo-router/react-navigation'),
  useIsFocused: () => true,
}));
jest.mock('@/hooks/useDevScrollRef', () => ({ useDevScrollRef: () => {} }));
jest.mock('@/hooks/useAuth', () => ({ useAuth: () => ({ user: { id: 'mia' } }) }));
jest.mock('@/hooks/useAnalytics', () => ({ useAnalytics: () => mockAnalytics }));
jest.mock('@/hooks/useFeatureFlag', () => ({ useFeatureFlag: () => true }));
// Draws every row each time, so only the cards themselves can avoid a needless render.
jest.mock('./feed/FeedList', () => ({
  FeedList: ({
    posts,
    renderPost,
  }: {
    posts: CommunityPost[];
    renderPost: (post: CommunityPost) => ReactElement;
  }) => posts.map((post) => jest.requireActual('react').cloneElement(renderPost(post), { key: post.id })),
}));
jest.mock('./card/PostHeader', () => ({ PostHeader: () => null }));
jest.mock('@korvanta/community-composer/products', () => {
  const products = jest.requireActual('@korvanta/community-composer/products');
  // Notes the post's id and then does the real work, so the log shows which cards were drawn
  // without changing them.
  function getCommunityPostProduct(post: CommunityPost) {
    mockDrawn.push(post.id);
    return products.getCommunityPostProduct(post);
  }
  return { ...products, getCommunityPostProduct };
});

afterEach(() => jest.restoreAllMocks());

test('a vote shows at once and redraws one card', async () => {
  jest
    .spyOn(api.community, 'listPosts')
    .mockResolvedValue({ posts: ['a', 'b', 'c'].map((id) => communityPost(id)) });
  // A placeholder until `votePost` is called and puts the resolver of its promise here.
  let answer = (_: { my_vote: 1; vote_score: number }) => {};
  jest.spyOn(api.community, 'votePost').mockReturnValue(new Promise((resolve) => (answer = resolve)));
  renderScreen(<CommunityFeed />, { network: () => reply({}) });
  const [, second] = await screen.findAllByTestId('community-post-upvote');
  const score = () => screen.getAllByTestId('community-post-score')[1];

  // Forgets the first drawing, so that only what the vote causes is counted. Emptying the array
  // keeps the one that the mock writes to.
  mockDrawn.length = 0;
  fireEvent.press(second!);
  // The score moves before the request is answered. The server's 14 then replaces it and is not
  // added to it.
  expect(score()).toHaveTextContent('11');
  await act(async () => answer({ my_vote: 1, vote_score: 14 }));
  expect(score()).toHaveTextContent('14');
  // A set, because the voted card may draw more than once; the other two must not draw at all.
  expect(new Set(mockDrawn)).toEqual(new Set(['b']));
});

// Both failures end as `missing`, so only the number of requests tells them apart: after a 500 the
// second hook asks again, after a 404 it relies on the first answer.
test.each([
  ['a lost request is made again', 500, 2],
  ['"there is none" is final', 404, 1],
])('deal previews: %s', async (_, status, requests) => {
  const getByHash = jest.spyOn(api.deals, 'getByHash').mockRejectedValue(new ApiError('no', status));
  const usePreview = () => useCommunityDealPreview({ platform: 'walmart', id: '12345' });
  const first = renderScreenHook(usePreview);
  await waitFor(() => expect(first.result.current?.status).toBe('missing'));
  const second = renderHook(usePreview);
  await waitFor(() => expect(second.result.current?.status).toBe('missing'));
  expect(getByHash).toHaveBeenCalledTimes(requests);
});

test('a post waits for a short link, but not for the details of a product that it knows', async () => {
  jest.spyOn(api.community, 'resolveDealLink').mockResolvedValue('https://korvanta.example/dp/B0XXXXXXXX');
  const deal = { title: 'Lamp' } as ProductDeal;
  jest.spyOn(api.deals, 'getByAsins').mockResolvedValue({ B0XXXXXXXX: deal });
  // Settles right after mounting, before any lookup has had time to finish.
  const settle = (link: string) =>
    renderScreenHook(() => useLinkedProduct(link, () => {})).result.current.settle();
  const product = { platform: 'amazon', id: 'B0XXXXXXXX' };
  // The id can be read from the text itself, so the answer comes without the deal. The short link
  // has to be resolved first, and by then the deal is there too.
  expect(await settle('B0XXXXXXXX')).toEqual({ product });
  expect(await settle('https://link.korvanta.example/a')).toEqual({ product, deal });
});
