import { DEFAULT_INTERSTITIAL_CONFIG } from './defaultRules';
import { type ExploreFeedBooking, isLiveExploreFeedCard, trackExploreFeedImpression } from './exploreFeed';
import { type MembershipPlacement, membershipInterstitialConfig } from './membership';
import {
  candidatePositions,
  generatePlacementMap,
  grantPlacements,
  hashConfigs,
  type SessionCounts,
} from './placement';
import { analyzePlacements, configItemToRow, rowToConfigItem } from './ruleEditing';
import type { InterstitialConfigItem, InterstitialFrequency, SectionKey } from './rules';
import { formatCount, getActiveSocialPosts, placeholderStats } from './socialPosts';

jest.mock('@korvanta/constants/environment', () => ({
  environment: { NEXT_PUBLIC_MEDIA_URL: 'https://media.example' },
  pageOrigin: 'http://page.example',
}));

const [instagram, tiktok] = DEFAULT_INTERSTITIAL_CONFIG['mobile:explore'] as [
  InterstitialConfigItem,
  InterstitialConfigItem,
];

describe('places', () => {
  test.each<[string, SectionKey, SessionCounts, number[], string]>([
    ['home', 'mobile:explore', {}, [], '15i 20t 30i 40t 41g 45i 81g 122g 161g'],
    ['other lists', 'mobile:deals', {}, [], '20i 25t 30t 40i 41g 50t 60i 81g 122g 161g'],
    ['caps used up elsewhere', 'mobile:top50', { instagram: 3 }, [], '25t'],
    [
      'a seen card stays, the earliest gets what is left',
      'mobile:top50',
      { instagram: 2, trustpilot: 1 },
      [60],
      '15i 60i',
    ],
  ])('%s', (_, section, counts, seen, expected) => {
    const map = generatePlacementMap(DEFAULT_INTERSTITIAL_CONFIG[section]);
    const granted = grantPlacements(map, 500, counts, new Set(seen));
    expect(granted.map(([position, { type }]) => `${position}${type[0]}`).join(' ')).toBe(expected);
  });

  test.each<[InterstitialFrequency, number[]]>([
    [
      { strategy: 'range', min: 5, max: 15 },
      [14, 28, 42, 56, 70, 84, 98, 112, 126, 140, 147, 154, 161, 168, 175, 182, 189, 196],
    ],
    [{ strategy: 'range', min: 5, max: -1 }, []],
    [{ strategy: 'fixed', everyN: 0 }, []],
    [{ strategy: 'fixed', everyN: 199 }, [199]],
  ])('%j', (frequency, positions) => {
    const rule = { ...tiktok, frequency };
    expect(candidatePositions(rule, 200, hashConfigs([rule, instagram]))).toEqual(positions);
    expect(rowToConfigItem(configItemToRow(rule))).toEqual(rule);
  });

  test('an analysis names who loses a place', () => {
    expect(analyzePlacements(DEFAULT_INTERSTITIAL_CONFIG['mobile:explore'])).toMatchObject({
      conflicts: [{ position: 40, winner: 'tiktok', losers: ['giveaway'] }],
      typeCounts: { instagram: 3, tiktok: 2, giveaway: 1 },
    });
  });
});

test('social posts and their figures', () => {
  expect([999, 1500, 2000, 999_999, 1_000_000].map(formatCount)).toEqual([
    '999',
    '1.5K',
    '2K',
    '1000K',
    '1M',
  ]);
  expect(placeholderStats('abc')).toEqual({ views: '191K', likes: '1K', comments: '467' });
  const single = { platform: 'tiktok', imageUrl: 'picture', linkUrl: 'link' } as const;
  const [post] = getActiveSocialPosts({ ...single, posts: [] });
  expect(post?.id).toBe('single');
  expect(getActiveSocialPosts({ ...single, posts: [{ ...post!, isActive: false }] })).toEqual([]);
});

describe('a booking', () => {
  const start = Date.now() - 1000;
  const at = (offset: number) => new Date(start + offset).toISOString();
  const booking: ExploreFeedBooking = {
    id: 'b',
    market: 'US',
    brand: 'Brand',
    headline: 'Head',
    offer: 'Offer',
    image_url: 'https://media.example/a/b/c',
    destination_kind: 'asin',
    destination_value: 'B000000001',
    discount_pct: 30,
    every_n: 5,
    starts_at: at(0),
    ends_at: at(86_400_000),
  };

  test('is live from its start until just before its end', () => {
    expect(
      [-1, 0, 86_399_999, 86_400_000].map((offset) => isLiveExploreFeedCard(booking, start + offset)),
    ).toEqual([false, true, true, false]);
  });

  test.each<object>([
    { ends_at: at(86_399_999) },
    { starts_at: 'soon' },
    { market: 'UK' },
    { brand: null },
    { discount_pct: 29.9 },
    { every_n: 7.5 },
    { image_url: 'http://media.example/a/b/c' },
    { image_url: 'http://page.example/a/b/c' },
    { image_url: 'https://me@media.example/a/b/c' },
    { image_url: 'https://media.example/a/b' },
    { destination_value: 'b000000001' },
    { destination_kind: 'brand', destination_value: '../admin' },
  ])('does not exist with %j', (fault) =>
    expect(isLiveExploreFeedCard({ ...booking, ...fault })).toBe(false),
  );

  test('is reported once for each place', () => {
    const [seen, track] = [new Set<string>(), jest.fn()];
    for (const position of [5, 5, 10]) trackExploreFeedImpression(booking, position, 'native', seen, track);
    expect(track.mock.calls.map(([, { feed_position }]) => feed_position)).toEqual([5, 10]);
  });
});

const offer = { id: 'o', membership: 'amazon_prime', url: 'https://shop.example/join' } as const;

test.each<
  [string, Partial<MembershipPlacement>, { account?: string; dismissed?: string[]; now?: number }, boolean]
>([
  ['valid', {}, {}, true],
  ['expired', {}, { now: 100 }, false],
  ["somebody else's", {}, { account: 'theo' }, false],
  ['dismissed', {}, { dismissed: ['mia:o'] }, false],
  ['over http', { offer: { ...offer, url: 'http://shop.example' } }, {}, false],
  [
    'with a range that ends before it starts',
    { frequency: { strategy: 'range', min: 5, max: 3 } },
    {},
    false,
  ],
  ['with a cap of nought', { maxPerSession: 0 }, {}, false],
  ['without priority', { priority: undefined }, {}, false],
])('a membership offer that is %s', (_, change, { account = 'mia', dismissed = [], now = 99 }, hasRule) => {
  const placement: MembershipPlacement = {
    offer,
    frequency: { strategy: 'fixed', everyN: 9 },
    maxPerSession: -1,
    priority: 0,
    ...change,
  };
  const delivery = { accountId: 'mia', expiresAt: 100, interstitials: { 'mobile:deals': placement } };
  expect(membershipInterstitialConfig(delivery, account, 'mobile:deals', dismissed, now)?.deliveryKey).toBe(
    hasRule ? 'mia:o' : undefined,
  );
});
