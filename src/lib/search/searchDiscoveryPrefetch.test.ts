import { browsedCollectionsQuery } from '@/lib/collections/collectionsQuery';
import { queryClient } from '@/lib/queryClient';
import { reply, scriptFetch } from '@korvanta/api/testing/scriptedFetch';

import { drawTrendingSearches, prefetchSearchDiscovery, trendingQuery } from './searchDiscoveryPrefetch';

afterEach(() => queryClient.clear());

test('trending searches are asked for once, and again after a failure', async () => {
  const answers = [reply({}, 404), reply({ queries: ['tv', ' ', 7] })];
  const requests = scriptFetch(({ url }) => (url.includes('trending') ? answers.shift()! : reply([])));

  prefetchSearchDiscovery();
  await expect(queryClient.fetchQuery(trendingQuery('US'))).rejects.toThrow();

  prefetchSearchDiscovery();
  prefetchSearchDiscovery();
  expect(await queryClient.fetchQuery(trendingQuery('US'))).toEqual(['tv']);
  expect(await queryClient.fetchQuery(browsedCollectionsQuery('US'))).toEqual([]);
  expect(requests).toHaveLength(3);
});

test('the terms that stand in for them never repeat', () => {
  expect(new Set(drawTrendingSearches(200)).size).toBe(108);
});
