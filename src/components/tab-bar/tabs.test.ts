import { getMarketplaceCapabilities, type MarketplaceFeatures } from '@korvanta/marketplace';

import { registerTapBurst } from './registerTapBurst';
import { buildTabItems, isClosedTabPath, type TabListInput } from './tabs';

const ALL = getMarketplaceCapabilities('US').features;
const without = (feature: keyof MarketplaceFeatures) => ({ ...ALL, [feature]: false });
const TITLE = { title: null, icon: null };
const NO_TITLES = { home: TITLE, hot: TITLE, 'name-brand-deals': TITLE, profile: TITLE };
const remote = (title: string) => ({ title, icon: null });

/** The keys stand in for the texts. */
const tabs = (input: Partial<TabListInput>) =>
  buildTabItems({
    features: ALL,
    remoteTitles: NO_TITLES,
    isDiscoverChanged: false,
    isCommunityOn: false,
    unreadTopDeals: 0,
    t: (key, values) => (values ? `${values.count} ${key}` : key),
    exploreLabel: 'explore',
    ...input,
  });

test.each<[string, Partial<TabListInput>, string]>([
  ['as built', {}, 'discover dealNews hot nameBrand profile'],
  ['with the discover flag', { isDiscoverChanged: true }, 'home dealNews hot discover profile'],
  ['with the community flag', { isCommunityOn: true }, 'discover community hot nameBrand profile'],
  [
    'with titles from afar',
    { remoteTitles: { ...NO_TITLES, home: remote('Start'), blog: remote('Talk'), hot: remote('Hot') } },
    'Start dealNews Hot nameBrand profile',
  ],
  [
    'without curated collections',
    {
      features: without('curated_collections'),
      remoteTitles: { ...NO_TITLES, home: remote('Start'), hot: remote('Hot') },
    },
    'explore dealNews Hot nameBrand profile',
  ],
  ['without top deals', { features: without('top_deals') }, 'discover dealNews nameBrand profile'],
  ['in Canada', { features: getMarketplaceCapabilities('CA').features }, 'discover hot nameBrand profile'],
  ['in France', { features: getMarketplaceCapabilities('FR').features }, 'explore nameBrand profile'],
])('the tabs %s', (_, input, expected) => {
  expect(
    tabs(input)
      .map((tab) => tab.label)
      .join(' '),
  ).toBe(expected);
});

test('unread top deals are spoken with their tab', () => {
  const spoken = (unreadTopDeals: number) =>
    tabs({ unreadTopDeals }).flatMap((tab) => tab.accessibilityLabel ?? []);
  expect(spoken(3)).toEqual(['hot, 3 topDealsBadgeA11y']);
  expect(spoken(0)).toEqual([]);
});

test.each([
  ['/blog/authors', 'collections', true],
  ['/home/collections', 'curated_collections', true],
  ['/top', 'top_deals', true],
  ['/top/more', 'top_deals', false],
  ['/home/promo-codes', 'promo_codes', true],
  ['/home', 'promo_codes', false],
  ['/home', 'explore', true],
  ['/home/promo-codes', 'explore', false],
  ['/name-brand-deals', 'name_brand', true],
] as const)('%s in a market without %s is closed: %p', (path, feature, closed) => {
  expect(isClosedTabPath(path, without(feature))).toBe(closed);
  expect(isClosedTabPath(path, ALL)).toBe(false);
});

test.each([
  [[1000, 1300, 1600], [false, false, true], 0],
  [[1000, 1301], [false, false], 1],
])('taps at %j: bursts %j', (times, bursts, left) => {
  const taps = { count: 0, lastAt: 0 };
  expect(times.map((now) => registerTapBurst(taps, now, 3, 300))).toEqual(bursts);
  expect(taps.count).toBe(left);
});
