import { BADGE_CONFIGS } from '@korvanta/constants/badges';
import { logger } from '@korvanta/utils/logger';

import { resolveProductBadgePlan, type BadgePlanInput } from './badgePlan';
import { getApplicableDealTypeBadges, type DealTypeBadgeInput } from './dealTypeBadges';
import { getApplicableQualityBadges, type QualityBadgeInput } from './qualityBadges';
import { resolveSeasonalTagIcon, resolveSeasonalTagIconColor } from './seasonalTags';

const quality = (input: Partial<QualityBadgeInput>): QualityBadgeInput => ({
  isAmazonsChoice: false,
  isBestSeller: false,
  lowestPrice3Months: false,
  isNameBrand: false,
  hideTopDealsPosition: false,
  ...input,
});

test.each<[string, Partial<QualityBadgeInput>, string]>([
  ["Amazon's choice outdoes the bestseller", { isAmazonsChoice: true, isBestSeller: true }, 'amazons_choice'],
  ['one badge for two of its labels', { qualityBadges: ['bestseller', 'best_selling'] }, 'best_seller'],
  [
    'an overall pick is no bestseller too',
    { qualityBadges: ['overall_pick'], isBestSeller: true },
    'overall_pick',
  ],
  [
    'by priority',
    { qualityBadges: ['highly_rated', 'trending', 'toString'], boughtPastMonth: 500 },
    'bought_past_month,trending,top_rated',
  ],
  [
    'the position among others',
    { qualityBadges: ['clearance', 'flash_deal'], todayTopDealsPosition: 3 },
    'flash_deal,top_deals_position,clearance',
  ],
  [
    'the position comes last in the top 50',
    { qualityBadges: ['clearance'], todayTopDealsPosition: 3, collectionSlug: 'top_50' },
    'clearance,top_deals_position',
  ],
  ['a hidden position', { todayTopDealsPosition: 3, hideTopDealsPosition: true }, ''],
])('quality badges: %s', (_, input, badges) =>
  expect(getApplicableQualityBadges(quality(input)).join()).toBe(badges),
);

test.each<[string, Partial<DealTypeBadgeInput>, string]>([
  [
    'a coupon says enough about the price',
    { discounts: ['coupon', 'manual_promo'], listPriceSavingsPercentage: 30 },
    'promo_code,coupon',
  ],
  ['one price drop', { discounts: ['price_drop'], priceDropPercentage: 12 }, 'price_drop'],
  ['a code alone', { codes: ['SAVE20'] }, 'promo_code'],
  [
    'by priority',
    { isSubscribeAndSave: true, isBrandDeal: true, priceDropPercentage: 5 },
    'brand_deal,subscribe_and_save,price_drop',
  ],
])('deal-type badges: %s', (_, input, badges) =>
  expect(
    getApplicableDealTypeBadges({ isBrandDeal: false, isSubscribeAndSave: false, ...input }).join(),
  ).toBe(badges),
);

test('an unknown kind of discount is reported and left out', () => {
  const warn = jest.spyOn(logger, 'warn').mockImplementation(() => undefined);
  const input = { discounts: ['raffle', ''], isBrandDeal: false, isSubscribeAndSave: false };
  expect(getApplicableDealTypeBadges(input)).toEqual([]);
  expect(warn.mock.calls.map((call) => call.at(-1))).toEqual([
    expect.stringMatching(/Unknown discount type: raffle\n {2}Available mappings: lightning_deal, coupon, /),
  ]);
});

describe('the plan', () => {
  const plan = (input: Partial<BadgePlanInput>) => {
    const { visible, hidden, overflowCount, showSponsored } = resolveProductBadgePlan({
      surface: 'list',
      quality: quality({}),
      hasCountdown: false,
      isDeal: true,
      showSponsored: true,
      isSponsored: false,
      ...input,
    });
    expect(overflowCount).toBe(hidden.length);
    expect(showSponsored).toBe(false);
    return [visible, hidden].map((entries) => entries.map((entry) => entry.key).join()).join(' | ');
  };
  const trending = quality({ qualityBadges: ['trending'] });

  test.each<[string, Partial<BadgePlanInput>, string]>([
    ['nothing to say', { seasonalBadgeIds: [] }, ' | '],
    [
      'a countdown stands alone on a card',
      { surface: 'card', hasCountdown: true, quality: trending },
      'countdown | ',
    ],
    [
      'a countdown leads on a list',
      { hasCountdown: true, quality: trending },
      'countdown | quality-trending',
    ],
    [
      'Walmart Cash leads everywhere',
      {
        surface: 'card',
        hasCountdown: true,
        quality: quality({ qualityBadges: ['trending', 'walmart_cash'] }),
      },
      'quality-walmart_cash | countdown,quality-trending',
    ],
    [
      'seasonal tags in their order, all of them on the detail page',
      { surface: 'detail', seasonalBadgeIds: ['xmas', 'gift'], quality: trending },
      'seasonal-xmas,seasonal-gift,quality-trending | ',
    ],
    ['seasonal tags are for deals only', { isDeal: false, seasonalBadgeIds: ['xmas'] }, ' | '],
    [
      "Wayfair's own labels",
      {
        surface: 'editorial',
        quality: quality({
          platform: 'wayfair',
          qualityBadges: ['Sale', ' Sale', 'trending', 'name_brand', ' '],
        }),
      },
      'retailer-Sale,quality-trending | ',
    ],
  ])('%s', (_, input, expected) => expect(plan(input)).toBe(expected));
});

test('every badge has a look', () => {
  expect(BADGE_CONFIGS.trending.colors).toEqual({
    background: '#FEF2F2',
    border: '#FEE2E2',
    text: '#B91C1C',
    icon: '#DC2626',
  });
  expect(BADGE_CONFIGS.coupon.colors).toEqual({ background: '#EFF6FF', text: '#2563EB', icon: '#2563EB' });
  expect(Object.keys(BADGE_CONFIGS)).toHaveLength(30);
});

test('the icon of a seasonal tag', () => {
  const names = [' Party-Popper ', 'NONE', undefined, 'balloon'];
  expect(names.map(resolveSeasonalTagIcon)).toEqual(['party', undefined, undefined, 'sparkles']);
  expect(resolveSeasonalTagIconColor({ textColor: ' #000 ' })).toBe('#000');
  expect(resolveSeasonalTagIconColor({ backgroundColors: ['#000'], textColor: ' ' })).toBe('#2563EB');
});
