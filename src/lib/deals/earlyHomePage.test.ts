import { mmkv } from '@/lib/storage';
import { defaultFilters } from '@korvanta/utils/deals/filterState';

import { prefetchHomePage, takeEarlyHomePage } from './earlyHomePage';
import { fetchDealsPageFromCatalog } from './fetchDealsPage';
import { resolveFeedRanking } from './loader/feedRanking';
import { buildPageQuery } from './loader/listPages';

jest.mock('@/lib/analytics/connectAnalytics', () => ({ connectAnalytics: () => {} }));
jest.mock('./fetchDealsPage', () => ({ fetchDealsPageFromCatalog: jest.fn(async () => []) }));

const PLAIN = buildPageQuery(defaultFilters, 1, {});
const USUAL = { ranking: resolveFeedRanking(undefined, undefined, undefined), blockedStores: [] };
const OTHER_ARM = { ...USUAL, ranking: resolveFeedRanking(undefined, 'lgbm_b', undefined) };

beforeEach(() => mmkv.clearAll());

test.each([
  ['the same question', PLAIN, USUAL, true],
  ['other filters', buildPageQuery({ ...defaultFilters, store: 'walmart' }, 1, {}), USUAL, false],
  ['another ranking', PLAIN, OTHER_ARM, false],
  ['a blocked store', PLAIN, { ...USUAL, blockedStores: ['walmart'] }, false],
])('the early page is taken at most once: %s', (_, query, habits, isTaken) => {
  prefetchHomePage();
  expect(takeEarlyHomePage(query, habits) !== null).toBe(isTaken);
  expect(takeEarlyHomePage(PLAIN, USUAL)).toBeNull();
});

test('the next start asks as the home tab last did', async () => {
  void takeEarlyHomePage(PLAIN, OTHER_ARM);
  prefetchHomePage();
  await expect(takeEarlyHomePage(PLAIN, OTHER_ARM)).resolves.toEqual([]);
  expect(jest.mocked(fetchDealsPageFromCatalog).mock.lastCall?.[1]).toBe('lgbm_b');
});
