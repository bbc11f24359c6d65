import type { FeedCardRow } from '@/components/interstitials/feedCardRows';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { buildHomeRows, createDealRows, getHomeRowKey, type HomeRowsInput } from './homeRows';

const deals = [{ asin: 'A', deal_hash: 'h1' }, { asin: 'B' }] as ProductDeal[];
const BAR = ['dealFilters', 'categoryFilters'];
const DEALS = ['listItem-A-h1', 'listItem-B'];
const cards = [0, 30].map(
  (position) => ({ _type: 'card', key: `tiktok-${position}`, position }) as FeedCardRow,
);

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
  ['cards follow their deal, if it is there', { cards }, [...BAR, 'listItem-A-h1', 'tiktok-0', 'listItem-B']],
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
