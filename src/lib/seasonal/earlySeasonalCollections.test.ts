import { reply, scriptFetch } from '@korvanta/api/testing/scriptedFetch';
import { type Market, setSelectedMarket } from '@korvanta/marketplace';

import { tellNewStart } from '../newStart';
import {
  fetchSeasonalCollections,
  prefetchSeasonalCollections,
  useFirstGraphic,
} from './earlySeasonalCollections';
import { SEASONAL_COLLECTIONS_OPTIONS } from './seasonal-collections';

const EARLY = [{ slug: 'early', title: 'Early' }];
const NEW = [{ slug: 'new', title: 'New' }];

const settled = () => new Promise(setImmediate);

test.each([
  ['is taken over, once', 'US', 0, 200, EARLY],
  ['is of no use to another market', 'JP', 0, 200, []],
  ['is of no use after half a minute', 'US', 30_001, 200, NEW],
  ['has failed before the rail asks', 'US', 0, 404, NEW],
] as const)('the early request %s', async (_, marketplace, age, status, expected) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  scriptFetch((__, index) => (index === 0 ? reply(EARLY, status) : reply(NEW)));
  prefetchSeasonalCollections(Promise.resolve());
  await settled();
  const startedAt = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(startedAt + age);
  const options = { ...SEASONAL_COLLECTIONS_OPTIONS, marketplace };
  expect(await fetchSeasonalCollections(options)).toEqual(expected);
  expect(await fetchSeasonalCollections(options)).not.toEqual(EARLY);
});

const graphic = { imageURL: 'winter.webp', width: 300, height: 200 };

test.each<[Market, object]>([
  ['US', { market: 'US', graphic }],
  ['UK', {}],
])('asked beside the market, the first picture shows once that is %s', async (market, shown) => {
  scriptFetch(() => reply([{ ...EARLY[0], metadata: { graphic } }]));
  tellNewStart({});
  let choose = () => {};
  prefetchSeasonalCollections(new Promise((resolve) => (choose = resolve)));
  await settled();
  expect(useFirstGraphic.getState()).toEqual({});

  setSelectedMarket(market);
  choose();
  await settled();
  expect(useFirstGraphic.getState()).toEqual(shown);
  tellNewStart({});
  expect(useFirstGraphic.getState()).toEqual({});
});
