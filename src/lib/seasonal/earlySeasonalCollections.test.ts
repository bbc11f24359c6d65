import { reply, scriptFetch } from '@korvanta/api/testing/scriptedFetch';

import { fetchSeasonalCollections, prefetchSeasonalCollections } from './earlySeasonalCollections';
import { SEASONAL_COLLECTIONS_OPTIONS } from './seasonal-collections';

const EARLY = [{ slug: 'early', title: 'Early' }];
const NEW = [{ slug: 'new', title: 'New' }];

test.each([
  ['is taken over, once', 'US', 0, 200, EARLY],
  ['is of no use to another market', 'JP', 0, 200, []],
  ['is of no use after half a minute', 'US', 30_001, 200, NEW],
  ['has failed before the rail asks', 'US', 0, 404, NEW],
] as const)('the early request %s', async (_, marketplace, age, status, expected) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  scriptFetch((__, index) => (index === 0 ? reply(EARLY, status) : reply(NEW)));
  prefetchSeasonalCollections();
  await new Promise(setImmediate);
  const startedAt = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(startedAt + age);
  const options = { ...SEASONAL_COLLECTIONS_OPTIONS, marketplace };
  expect(await fetchSeasonalCollections(options)).toEqual(expected);
  expect(await fetchSeasonalCollections(options)).not.toEqual(EARLY);
});
