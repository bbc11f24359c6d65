import {
  alignSourcePathBreakdown,
  appendUniqueDealVariants,
  calculateCountdownProgress,
  calculateDiscountPercentage,
  dedupeDealsByKey,
  generateDealAnalytics,
  getDealKey,
  getDealSavingsAmount,
  getDealTypeBadge,
  getDiscountedPrice,
  getRemainingTime,
  getRetailerIconColor,
  getRetailerName,
  getRetailPrice,
  hasActiveDiscount,
  isDealExpired,
  isWalmartDeal,
  NO_EXPIRY_SENTINEL,
  shouldShowCrossedOffPrice,
} from './dealUtils';
import { getManualPromoVerificationState, isManualDealBitwise } from './manualPromo';

const NOW = Date.parse('2026-11-05T10:00:00Z');
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

describe('prices', () => {
  test.each([
    [
      'Subscribe & Save is cheaper',
      { new_price: 20, list_price: 40, sns_base_price: 18 },
      { price: 18, reference: 40, percent: expect.closeTo(55), saved: 22, crossedOff: true },
    ],
    [
      'a list price of 0 counts as none',
      { new_price: 20, list_price: 0, retail_price: 30, price: 25 },
      { price: 20, reference: 30, percent: expect.closeTo(33.33), saved: 10, crossedOff: true },
    ],
    [
      'a stated percentage without a reference',
      { discounted_price: 20, percentage: 15 },
      { price: 20, reference: 0, percent: 15, saved: 0, crossedOff: false },
    ],
    [
      'cents are rounded',
      { new_price: 0, list_price: 12.3456 },
      { price: 0, reference: 12.3456, percent: 100, saved: 12.35, crossedOff: true },
    ],
    ['nothing known', {}, { price: 0, reference: 0, percent: 0, saved: 0, crossedOff: false }],
  ])('%s', (_, deal, expected) =>
    expect({
      price: getDiscountedPrice(deal),
      reference: getRetailPrice(deal),
      percent: calculateDiscountPercentage(deal),
      saved: getDealSavingsAmount(deal),
      crossedOff: shouldShowCrossedOffPrice(deal),
    }).toEqual(expected),
  );

  test('any sign of a discount counts', () => {
    const signs = [
      { codes: ['A'] },
      { is_lightning: true },
      { price_drop_percentage: 1 },
      { sns_base_discount: '5%' },
    ];
    expect(signs.map(hasActiveDiscount)).toEqual([true, true, true, true]);
    expect(hasActiveDiscount({ new_price: 5, list_price: 5, discounts: [], sns_coupon_value: '' })).toBe(
      false,
    );
  });

  test('one headline for the discount', () => {
    expect(getDealTypeBadge({ discounts: ['page_promo', 'coupon'] })?.id).toBe('coupon');
    expect(getDealTypeBadge({ sns_coupon_value: '5%' })?.id).toBe('subscribe');
    expect(getDealTypeBadge({ discounts: ['price_drop'] })).toBeNull();
  });
});

describe('the end of a deal', () => {
  const ahead = (milliseconds: number) => new Date(NOW + milliseconds).toISOString();

  test.each([
    [ahead(2.5 * HOUR), 'en', '2h 30m'],
    [ahead(2.5 * HOUR), 'es', '2h 30min'],
    [ahead(2.5 * HOUR), 'de', '2h 30m'],
    [ahead(45 * MINUTE), 'en', '45m'],
    [ahead(3 * HOUR), 'en', '3h'],
    [ahead(13 * HOUR), 'en', null],
    [ahead(40_000), 'en', '1m'],
    [ahead(20_000), 'en', null],
    [ahead(-HOUR), 'en', null],
    [new Date(NOW + HOUR), 'en', '1h'],
    ['2026-11-05T11:00:00', 'en', '1h'],
    ['2026-11-05 11:00:00.123456', 'en', '1h'],
    ['2026-11-05T13:00:00+02:00', 'en', '1h'],
    ['2026-11-05T06:00:00-05:00', 'en', '1h'],
    ['2026-11-05 13:00+02', 'en', '1h'],
    [NO_EXPIRY_SENTINEL, 'en', null],
    ['soon', 'en', null],
    [null, 'en', null],
  ])('remaining time until %s in %s: %s', (expiry, language, text) =>
    expect(getRemainingTime(expiry, language)).toBe(text),
  );

  test.each([
    [ahead(-1), true],
    [ahead(1), false],
    ['2026-11-05T05:30:00-05:00', false],
    ['2026-11-05T09:59:00', true],
    ['1970-01-01T00:00:00', false],
    ['soon', false],
    [undefined, false],
  ])('%s has passed: %p', (expiry, expired) => expect(isDealExpired(expiry)).toBe(expired));

  test.each([
    [ahead(6 * HOUR), '6h', 50],
    [ahead(20 * MINUTE), '20m', 8],
    [ahead(20 * HOUR), '20h', 100],
    ['2026-11-05T08:00:00-05:00', '3h', 25],
    [ahead(-HOUR), '1m', 0],
    [ahead(6 * HOUR), null, 0],
    ['soon', '6h', 0],
  ])('the countdown bar until %s (%s): %d', (expiry, text, fill) =>
    expect(calculateCountdownProgress(expiry, text)).toBe(fill),
  );
});

describe('keys', () => {
  test('the first identifier there is', () => {
    expect(getDealKey({ id: '', asin: 'A', deal_hash: 'h' })).toBe('A');
    expect(getDealKey({ deal_hash: 'h' }, 4)).toBe('h');
    expect([getDealKey({}, 4), getDealKey({})]).toEqual(['deal-4', '']);
  });

  test('repeated keys are dropped and reported, deals without one stay', () => {
    const onDuplicate = jest.fn();
    const [first, again, nameless] = [{ id: 'A' }, { id: 'A', asin: 'B' }, {}];
    expect(dedupeDealsByKey([first!, nameless!, again!, nameless!], { onDuplicate })).toEqual([
      first,
      nameless,
      nameless,
    ]);
    expect(onDuplicate.mock.calls).toEqual([[again, 'A']]);
  });

  test.each([
    ['another variant', [{ asin: 'A', deal_hash: '1' }], { asin: 'A', deal_hash: '2' }, true],
    ['the same variant', [{ asin: 'A', deal_hash: '1' }], { asin: 'A', deal_hash: '1' }, false],
    ['no hash', [{ asin: 'A', deal_hash: '1' }], { asin: 'A' }, false],
    ['a hash beside one without', [{ asin: 'A' }], { asin: 'A', deal_hash: '1' }, false],
    ['only a hash', [{ deal_hash: '1' }], { deal_hash: '1' }, false],
    ['nothing to tell it by', [{}], {}, true],
  ])('appending %s', (_, existing, incoming, isNew) => {
    expect(appendUniqueDealVariants(existing, [incoming])).toHaveLength(isNew ? 2 : 1);
    expect(appendUniqueDealVariants([], [...existing, incoming])).toHaveLength(isNew ? 2 : 1);
  });
});

test.each([
  [null, 'Amazon'],
  [{ platform: ' BestBuy ' }, 'Best Buy'],
  [{ platform: 'costco' }, 'Amazon'],
  [{ is_custom: true, platform: "lowe's" }, "Lowe's"],
  [{ platform: 'custom', product_url: 'https://www.macys.com/x' }, "Macy's"],
  [{ platform: 'custom', merchant_name: ' Costco ' }, 'Costco'],
  [{ is_custom: true, platform: 'REI', merchant_name: 'x' }, 'REI'],
  [{ is_custom: true }, 'Custom'],
])('the shop of %p is %s', (deal, name) => expect(getRetailerName(deal)).toBe(name));

test('shops by colour and kind', () => {
  expect(['Best Buy Marketplace', 'Amazon Fresh', 'eBay'].map(getRetailerIconColor)).toEqual([
    '#0046BE',
    '#FF9900',
    '#111827',
  ]);
  const custom = { is_custom: true, product_url: 'https://www.walmart.com/ip/1' };
  expect([{ platform: 'Walmart' }, custom, { ...custom, is_custom: false }, null].map(isWalmartDeal)).toEqual(
    [true, true, false, false],
  );
});

test('what events say of a deal', () => {
  expect(alignSourcePathBreakdown('deal', ['home', 'shelf'])).toEqual(['home', 'deal']);
  expect(alignSourcePathBreakdown('deal', null)).toEqual(['deal']);
  const signals = { retailer_mix_variant: 'amazon_only', slate_id: 's1' };
  expect(
    generateDealAnalytics({ asin: 'A', new_price: 5, currency: 'EUR', ranking_signals: signals }, 'home', [
      'home',
    ]),
  ).toMatchObject({
    deal: { asin: 'A', master_asin: '', price: 5, currency: 'EUR' },
    source_path_breakdown: ['home'],
    retailer_mix_variant: 'amazon_only',
    feed_slate_id: 's1',
  });
  const other = generateDealAnalytics({ ranking_signals: { retailer_mix_variant: 'half' } }, 'home');
  expect(other).not.toHaveProperty('retailer_mix_variant');
});

test('a promo code entered by hand is verified for two hours', () => {
  const verified = (minutesAgo: number) => new Date(NOW - minutesAgo * MINUTE).toISOString();
  expect(
    [verified(119), verified(120), verified(-5), ' ', null].map(getManualPromoVerificationState),
  ).toEqual(['temp_verified', 'expired', 'temp_verified', 'expired', 'expired']);
  expect([2048 + 1, 1, undefined].map(isManualDealBitwise)).toEqual([true, false, false]);
});
