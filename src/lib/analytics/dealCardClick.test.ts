import { dealVisibilityTracking } from '@korvanta/utils/deals/dealVisibility';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { getSearchClickAnalytics, startSearchSession } from '@korvanta/utils/searchSession';
import { buildSimilarResultsPageEvent } from '@korvanta/utils/similarSession';

import { buildDealCardClickEvent, resolveSearchClickAttribution } from './dealCardClick';

const deal = (ranking_signals: object) =>
  ({ asin: 'B01', deal_hash: 'h1', title: 'Kettle', ranking_signals }) as ProductDeal;

beforeEach(() => jest.useFakeTimers());

test('a click on a search result tells its search, its place, and not how long the deal stood on the Top tab', () => {
  const searchId = startSearchSession({ query: 'kettle', searchVariant: 'semantic' });
  const click = {
    deal: deal({ search_id: searchId }),
    analyticsSource: 'search_results',
    sourcePathBreakdown: ['home', 'search_results'],
    surroundingDeals: { surr_samples_before: ['x', 'y'], surr_samples_after: [] },
  };
  dealVisibilityTracking.markVisible('B01');
  jest.advanceTimersByTime(4_200);

  const searchAnalytics = resolveSearchClickAttribution(click);
  expect(buildDealCardClickEvent({ ...click, searchAnalytics })).toEqual({
    slate_id: searchId,
    deal: { asin: 'B01', deal_hash: 'h1', currency: 'USD' },
    source: 'search_results',
    source_path_breakdown: ['home', 'search_results'],
    dwell_time_ms: null,
    surr_samples_before: ['x', 'y'],
    surr_samples_after: [],
    search_id: searchId,
    search_query: 'kettle',
    search_variant: 'semantic',
    ms_since_search: 4_200,
    search_result_position: 3,
    searchVariant: 'semantic',
  });
  expect(getSearchClickAnalytics('B01')).toMatchObject({ search_id: searchId, search_result_position: 3 });
});

test('a click on a similar deal tells the list it was in, and nothing of a search', () => {
  const similar = deal({ similar_id: 's1' });
  const click = { deal: similar, analyticsSource: 'similar_items', sourcePathBreakdown: ['similar_items'] };
  buildSimilarResultsPageEvent({
    deals: [similar],
    source: 'similar_items',
    platform: 'native',
    anchor: { title: 'Mug' },
  });
  expect(resolveSearchClickAttribution(click)).toEqual({});
  expect(buildDealCardClickEvent(click)).toMatchObject({
    slate_id: 's1',
    similar_id: 's1',
    similar_displayed_position: 1,
    dwell_time_ms: null,
  });
});
