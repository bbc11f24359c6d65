import { buildSourceFromSegments, resolveDealOriginSource, sourcesFromParam } from './analyticsSource';

test.each([
  [['(tabs)', 'hot'], 'todays_hot_deals'],
  [['(tabs)', 'top'], 'todays_hot_deals'],
  [['deal', '[asin]'], 'deal_detail_screen'],
  [['(tabs)', 'home', 'promo-codes'], 'home_promo_codes'],
  [['(tabs)', 'name-brand-deals'], 'name_brand'],
  [['(dev)', 'constructor'], '(dev)_constructor'],
  [[], ''],
])('%j is the source "%s"', (segments, source) => expect(buildSourceFromSegments(segments)).toBe(source));

test('the way here comes as a list, or as a text with commas', () => {
  expect([['a,b', 'c'], 'a,b', '', undefined].map(sourcesFromParam)).toEqual([
    ['a,b', 'c'],
    ['a', 'b'],
    [''],
    [],
  ]);
});

test.each([
  [['', 'search_grid', 'home'], false, 'search_grid'],
  [['deal_detail_screen', 'deal_detail_screen'], false, 'direct'],
  [['deal_detail_screen'], true, 'notification'],
])('a deal opened from %j, by a notification: %p', (candidates, isFromNotification, origin) =>
  expect(resolveDealOriginSource(candidates, 'deal_detail_screen', isFromNotification)).toBe(origin),
);
