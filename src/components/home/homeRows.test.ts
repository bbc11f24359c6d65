import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import {
  buildHomeRows,
  createDealRows,
  getHomeRowKey,
  type HomeCardRow,
  type HomeRowsInput,
} from './homeRows';

const deals = [{ asin: 'A', deal_hash: 'h1' }, { asin: 'B' }] as ProductDeal[];
const BAR = ['dealFilters', 'categoryFilters'];
const DEALS = ['listItem-A-h1', 'listItem-B'];
const cards = new Map<number, HomeCardRow[]>([
  [
    0,
    [
      { _type: 'socialInterstitials', platform: 'tiktok', position: 0 },
      { _type: 'giveawayInterstitials', position: 0 },
    ],
  ],
  [30, [{ _type: 'hotdealsInterstitials', position: 30 }]],
]);

test.each<[string, Partial<HomeRowsInput>, string[]]>([
  ['the first load', { dealRows: [], loading: true }, [...BAR, 'loading']],
  ['nothing found', { dealRows: [] }, [...BAR, 'emptyState']],
  ['a pull on an empty feed', { dealRows: [], isRefreshing: true }, BAR],
  ['a reload keeps the deals', { loading: true }, [...BAR, ...DEALS]],
  ['a failure hides them', { hasError: true }, [...BAR, 'error']],
  [
    'sections come first',
    { homeContentSectionKeys: ['rail'] },
    ['homeContent-rail', 'sectionHeading', ...BAR, ...DEALS],
  ],
  [
    'cards follow their deal, if it is there',
    { interstitialsByPosition: cards },
    [...BAR, 'listItem-A-h1', 'socialInterstitials-tiktok-0', 'giveawayInterstitials-0', 'listItem-B'],
  ],
])('%s', (_, input, keys) => {
  const idle = { hasError: false, loading: false, isRefreshing: false, isLoadingMore: false };
  const rows = buildHomeRows({
    ...idle,
    dealRows: createDealRows(deals),
    homeContentSectionKeys: [],
    ...input,
  });
  expect(rows.map(getHomeRowKey)).toEqual(keys);
});

test('a row stays the same record until its deal moves', () => {
  const [first] = createDealRows(deals.slice(0, 1));
  expect(createDealRows(deals)[0]).toBe(first);
  expect(createDealRows(deals.slice(1))).toMatchObject([{ dealIndex: 0, item: deals[1] }]);
});
