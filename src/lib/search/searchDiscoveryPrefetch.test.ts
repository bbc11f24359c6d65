import { queryClient } from '@/lib/queryClient';
import { reply, scriptFetch } from '@korvanta/api/testing/scriptedFetch';

import {
  getPrefetchedCollections,
  getPrefetchedTrending,
  prefetchSearchDiscovery,
} from './searchDiscoveryPrefetch';

afterEach(() => queryClient.clear());

test('trending searches are asked for once, and again after a failure', async () => {
  const answers = [reply({}, 404), reply({ queries: ['tv', ' ', 7] })];
  const requests = scriptFetch(({ url }) => (url.includes('trending') ? answers.shift()! : reply([])));
  expect(getPrefetchedTrending()).toBeNull();

  prefetchSearchDiscovery();
  expect(await getPrefetchedTrending()).toEqual([]);
  expect(getPrefetchedTrending()).toBeNull();

  prefetchSearchDiscovery();
  prefetchSearchDiscovery();
  expect(await getPrefetchedTrending()).toEqual(['tv']);
  expect(await getPrefetchedCollections()).toEqual([]);
  expect(requests).toHaveLength(3);
});
