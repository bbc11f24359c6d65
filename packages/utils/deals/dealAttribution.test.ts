import { createDealVisibility } from './dealVisibility';
import { buildFeedSlateViewEvent } from '../feedSlateView';
import type { ProductDeal } from './productDeal';
import { buildSearchResultsPageEvent } from '../searchResultsPage';
import {
  clearSearchSession,
  getCurrentSearchId,
  getSearchClickAnalytics,
  getSearchResultPosition,
  getSearchSessionAnalytics,
  markSearchResultClick,
  startSearchSession,
} from '../searchSession';
import {
  buildSimilarResultsPageEvent,
  getSimilarSessionAnalytics,
  updateSimilarDisplayOrder,
} from '../similarSession';

const MINUTE = 60_000;
const deals = (count: number, signals = {}) =>
  Array.from({ length: count }, (_, index) => ({
    asin: `B${index}`,
    deal_hash: index ? `h${index}` : undefined,
    ranking_signals: signals,
  })) as unknown as ProductDeal[];

beforeEach(() => jest.useFakeTimers());

test('a click on a result is tied to its search for half an hour, and so is getting the deal', () => {
  const suggestionAttribution = { suggestion_session_id: 'g1', suggestion_served_rank: 2 };
  const searchId = startSearchSession({ query: ' Air FRYER ', searchVariant: 'ltr', suggestionAttribution });
  const click = { source: 'home', sourcePathBreakdown: ['search_grid'], resultPosition: 5, searchId };
  const search = {
    search_id: searchId,
    search_query: 'air fryer',
    search_variant: 'ltr',
    ...suggestionAttribution,
    search_result_position: 5,
  };

  jest.advanceTimersByTime(30 * MINUTE);
  expect(getSearchSessionAnalytics(click)).toEqual({ ...search, ms_since_search: 30 * MINUTE });
  expect(getSearchSessionAnalytics({ ...click, sourcePathBreakdown: ['home'] })).toEqual({});
  markSearchResultClick({ asin: 'B1', searchId, position: 5 });

  jest.advanceTimersByTime(MINUTE);
  expect(getSearchSessionAnalytics(click)).toEqual({});
  expect(getCurrentSearchId()).toBeNull();
  expect(getSearchClickAnalytics('B1')).toEqual({ ...search, ms_since_search_click: MINUTE });
  jest.advanceTimersByTime(30 * MINUTE);
  expect(getSearchClickAnalytics('B1')).toEqual({});
});

test('of many searches the latest are known; ending one leaves its results attributed', () => {
  const ids = Array.from({ length: 60 }, (_, index) => startSearchSession({ query: `q${index}` }));
  const known = (searchId?: string) =>
    'search_id' in getSearchSessionAnalytics({ source: 'search', searchId });
  clearSearchSession();
  expect([ids[8], ids[9], ids[59]].map(known)).toEqual([false, true, true]);
  expect(getCurrentSearchId()).toBeNull();
  expect([[1, 2, 3, 4], undefined].map(getSearchResultPosition)).toEqual([5, undefined]);
});

test('pages of results number their deals on, unless the backend has', () => {
  const ranks = ({ items }: { items: { served_rank: number }[] }) => [
    items[0]?.served_rank,
    items.at(-1)?.served_rank,
  ];
  const page = { page: 3, deals: deals(20) };
  expect(ranks(buildSearchResultsPageEvent({ searchId: 's', ...page }))).toEqual([41, 60]);
  expect(ranks(buildFeedSlateViewEvent({ slateId: 's', ...page }))).toEqual([41, 60]);
  expect(ranks(buildFeedSlateViewEvent({ slateId: 's', ...page, baseRank: 7 }))).toEqual([8, 27]);
  expect(
    buildFeedSlateViewEvent({
      slateId: 's',
      page: 1,
      deals: deals(1, { served_rank: 9, feed_randomized: 1 }),
    }),
  ).toEqual({
    slate_id: 's',
    page: 1,
    item_count: 1,
    randomized: true,
    items: [{ asin: 'B0', deal_hash: null, retailer: 'amazon', served_rank: 9 }],
  });
});

test('a click on a similar deal tells where it was ranked and where it was shown', () => {
  const page = { source: 'similar_page', platform: 'native', anchor: { title: ' Mug ' } };
  expect(buildSimilarResultsPageEvent({ ...page, deals: [] })).toMatchObject({ is_empty: true, page: 1 });
  buildSimilarResultsPageEvent({ ...page, deals: deals(3, { similar_id: 'x' }) });
  updateSimilarDisplayOrder('similar_page', ['B2', 'B0', 'unknown']);
  expect(getSimilarSessionAnalytics('similar_page', 'B2')).toEqual({
    similar_id: 'x',
    similar_source: 'similar_page',
    similar_served_rank: 3,
    similar_displayed_position: 1,
  });
  expect(getSimilarSessionAnalytics('similar_items', 'B2')).toEqual({});
  jest.advanceTimersByTime(31 * MINUTE);
  expect(getSimilarSessionAnalytics('similar_page', 'B2')).toEqual({});
});

test('how long a deal was on screen is told once', () => {
  const visibility = createDealVisibility();
  visibility.markVisible('B1');
  jest.advanceTimersByTime(4_200);
  visibility.markVisible('B1');
  expect([visibility.getDwellTime('B1'), visibility.getDwellTime('B1')]).toEqual([4_200, null]);
});

test('the table of seen deals forgets the oldest; a screen also forgets outdated ones when it is full', () => {
  const keys = Array.from({ length: 501 }, (_, index) => `B${index}`);
  const known = (lifeMs?: number) => {
    const visibility = createDealVisibility(lifeMs);
    visibility.markVisibleBatch(keys.slice(0, 10));
    jest.advanceTimersByTime(31 * MINUTE);
    visibility.markVisibleBatch(keys);
    return keys.filter((key) => visibility.getDwellTime(key) !== null).length;
  };
  expect([known(), known(30 * MINUTE)]).toEqual([500, 491]);
});
